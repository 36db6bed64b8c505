/** Whether a battle that keeps hours is open now, and until when it stays so. */
import { day } from '../config/numbers';
import { mainDataModel } from '../main/mainDataModel';
import { heartbeatHandler } from '../net/heartbeatHandler';

export const Activity = { hegemony: 1, worldBoss: 3 } as const;

export interface OpenStatus {
  isOpen: boolean;
  /** When it closes or opens, in seconds of the server's clock. None without hours, and in that very second. */
  countDownTime?: number;
}

export function getHegemonyGameOpenStatus(activity: number): OpenStatus {
  const now = heartbeatHandler._stime;
  const hours = [...(mainDataModel.getOpenTimeByID(activity) ?? [])].sort(
    (a, b) => a.startTime - b.startTime,
  );
  const running = hours.find(({ startTime, endTime }) => startTime < now && now < endTime);
  if (running) return { isOpen: true, countDownTime: running.endTime };
  const isTurning = hours.some(({ startTime, endTime }) => startTime === now || endTime === now);
  if (isTurning || hours.length === 0) return { isOpen: false };
  const announced = hours.find(({ startTime }) => startTime > now)?.startTime;
  // After the last known hours, the same are expected every day.
  const repeated = hours.map(({ startTime }) => now + day - ((now - startTime) % day));
  return { isOpen: false, countDownTime: announced ?? Math.min(...repeated) };
}
