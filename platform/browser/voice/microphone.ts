/** The microphone, which a browser hands over only after a while, or never. */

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
  navigator.mediaDevices
    ?.getUserMedia({ audio: true })
    .then((given) => {
      stream = given;
      if (isWanted) opened(given);
      else close();
    })
    .catch(close);
  return close;
}
