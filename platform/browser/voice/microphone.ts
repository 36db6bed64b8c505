/** The microphone, which a browser hands over only after a while, or never. */

let tellOfQuestion = () => {};

/** Calls back while the browser's question to the player has the keys: after a second, then every five seconds. */
export function onMicrophoneQuestion(tell: () => void): void {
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

  let look = setTimeout(function tellWhoHasNoKeys() {
    if (document.hasFocus()) return;
    tellOfQuestion();
    look = setTimeout(tellWhoHasNoKeys, 5000);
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
