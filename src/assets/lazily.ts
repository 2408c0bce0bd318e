/** An object whose fields are worked out when first read, and keep their value: some hundred pictures cost nothing at start-up. */
export function lazily<T>(makers: { [K in keyof T]: () => T[K] }): Readonly<T> {
  const made = {} as T;
  for (const name in makers) {
    Object.defineProperty(made, name, {
      configurable: true,
      enumerable: true,
      get() {
        const value = makers[name]();
        Object.defineProperty(made, name, { value, enumerable: true });
        return value;
      },
    });
  }
  return made;
}
