/** Safari does some things only during a press. Comes with the next press or release, or when the player leaves the page. */
export function nextPress(): Promise<unknown> {
  return new Promise((come) => {
    for (const kind of ['keydown', 'keyup', 'pointerup', 'blur'])
      addEventListener(kind, come, { once: true });
  });
}
