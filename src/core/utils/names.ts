type Names<Name extends string> = { readonly [Each in Name]: Each };

/** A table of names that are their own values: `names('Win', 'Loss')` is `{ Win: 'Win', Loss: 'Loss' }`. */
export const names = <Name extends string>(...all: readonly Name[]): Names<Name> =>
  Object.fromEntries(all.map(name => [name, name])) as Names<Name>;
