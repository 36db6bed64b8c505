/** The microphone, which a browser hands over only after a while, or never. */

let tellOfQuestion = (_takesKeys: boolean) => {};

/**
 * Calls back while the browser asks the player, and says whether its question takes his keys: after a second, then
 * every five seconds, until he has them.
 */
export function onMicrophoneQuestion(tell: (takesKeys: boolean) => void): void {
  tellOfQuestion = tell;
}

/**
 * Answers how to close it again. `opened` isn't called when there is none, when the player says no, or when it was
 * closed while he was still being asked.
 */
export function openMicrophone(opened: (stream: MediaStream) => void): () => void {
  let isWanted = true;
  let stream: MediaStream | undefined;

  function close(): void {
    isWanted = false;
    for (const track of stream?.getTracks() ?? []) track.stop();
  }

  // Pages that aren't trusted have no devices at all.
  if (!navigator.mediaDevices) return close;

  let look = setTimeout(async function tell() {
    if (!document.hasFocus()) {
      tellOfQuestion(true);
      look = setTimeout(tell, 5000);
    } else if (await isAsking()) tellOfQuestion(false);
  }, 1000);

  navigator.mediaDevices
    .getUserMedia({ audio: true })
    .then((given) => {
      stream = given;
      if (isWanted) opened(given);
      else close();
    })
    .catch(close)
    .finally(() => clearTimeout(look));
  return close;
}

/** False where nobody knows: some browsers don't tell. */
async function isAsking(): Promise<boolean> {
  try {
    return (await navigator.permissions.query({ name: 'microphone' })).state === 'prompt';
  } catch {
    return false;
  }
}
