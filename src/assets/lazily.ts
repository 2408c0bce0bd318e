/**
 * An object whose fields are worked out when first read, and keep their value: some hundred pictures cost nothing at
 * start-up. A field stays as it is defined here, since to change one of so many takes longer than to draw its picture.
 */
export function lazily<T>(makers: { [K in keyof T]: () => T[K] }): Readonly<T> {
  const made = {} as T;
  for (const name in makers) {
    let value: T[typeof name] | undefined;
    Object.defineProperty(made, name, { enumerable: true, get: () => (value ??= makers[name]()) });
  }
  return made;
}
