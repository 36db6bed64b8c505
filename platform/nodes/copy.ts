/** Copies every accessor that the classes between the object's own and `base` declare, and no plain field. */
export function copySettings<T extends object>(from: T, to: T, base: { prototype: object }): void {
  for (let type = Object.getPrototypeOf(from); type !== base.prototype; type = Object.getPrototypeOf(type)) {
    for (const [name, { set }] of Object.entries(Object.getOwnPropertyDescriptors(type))) {
      if (set) Reflect.set(to, name, Reflect.get(from, name));
    }
  }
}
