/** Copies all that can be set from outside, as far as the class and those between it and `base` declare it. */
export function copySettings<T extends object>(from: T, to: T, base: { prototype: T }): void {
  const end = Object.getPrototypeOf(base.prototype);
  const types: object[] = [];
  for (let type = Object.getPrototypeOf(from); type !== end; type = Object.getPrototypeOf(type))
    types.push(type);
  for (const type of types) {
    for (const [name, { set }] of Object.entries(Object.getOwnPropertyDescriptors(type))) {
      if (set) Reflect.set(to, name, Reflect.get(from, name));
    }
  }
}
