/** What the device keeps, and the services of its own. */

/** Short texts that are still there when the game starts the next time. */
export interface Storage {
  get(key: string): string | null;
  set(key: string, text: string): void;
  remove(key: string): void;
}

/** The device's files. The first folder of the search paths that holds a file wins over the build. */
export interface Files {
  writableFolder: string;
  searchPaths: string[];
  exists(path: string): boolean;
  read(path: string): Promise<Uint8Array | null>;
}

export type HostValue = string | number | boolean;

/** The device's own services. A call returns its value at once; later answers come as reports. */
export interface NativeHost {
  call(owner: string, method: string, ...given: HostValue[]): HostValue | undefined;
  /** What the host calls in the game. */
  reports: Record<string, (...given: HostValue[]) => void>;
}
