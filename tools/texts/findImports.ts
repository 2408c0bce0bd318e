import { type ESTree, Visitor } from 'vite';

/** The modules that one file names. Devices run a module no earlier than something of it is used. */
export type FoundImports = {
  /** They run with the file. */
  readonly atOnce: ReadonlySet<string>;
  /** They run after it, if ever. */
  readonly used: ReadonlySet<string>;
  /** The file fetches them when it needs them. */
  readonly fetched: ReadonlySet<string>;
};

const isCalledAtLaunch = (name = '') => name.startsWith('register');
const isFunction = (type: string) => /Function/.test(type);
const isType = (type: string) => /^TS(?!(As|Satisfies|NonNull)Expression)/.test(type);

type Part = {
  readonly type?: string;
  readonly name?: string;
  readonly id?: { readonly name?: string } | null;
  readonly static?: boolean;
};

/** Adds the names that are read while the module itself runs. The launch calls register functions: they are a part of it. */
function addNamesRead(part: unknown, names: Set<string>): void {
  if (typeof part !== 'object' || part === null) return;
  const { type = '', name, id, static: isStatic = true } = part as Part;
  if (type === 'ImportDeclaration' || isType(type) || (isFunction(type) && !isCalledAtLaunch(id?.name))) return;
  if (name && /^(JSX)?Identifier$/.test(type)) names.add(name);
  for (const [field, value] of Object.entries(part)) if (isStatic || field !== 'value') addNamesRead(value, names);
}

export function findImports(program: ESTree.Program): FoundImports {
  const [atOnce, used, fetched] = [new Set<string>(), new Set<string>(), new Set<string>()];
  const origins = new Map<string, string>();
  new Visitor({
    ImportDeclaration({ importKind, source: { value }, specifiers }) {
      if (importKind === 'type') return;
      (specifiers.length ? used : atOnce).add(value);
      for (const { local } of specifiers) origins.set(local.name, value);
    },
    ExportAllDeclaration({ exportKind, source: { value } }) {
      if (exportKind !== 'type') atOnce.add(value);
    },
    ExportNamedDeclaration({ exportKind, source, specifiers }) {
      if (!source || exportKind === 'type') return;
      const isRegister = specifiers.some(({ local }) => local.type === 'Identifier' && isCalledAtLaunch(local.name));
      (isRegister ? atOnce : used).add(source.value);
    },
    ImportExpression({ source }) {
      if (source.type === 'Literal') fetched.add(String(source.value));
    },
  }).visit(program);
  const read = new Set<string>();
  addNamesRead(program, read);
  for (const [name, origin] of origins) if (read.has(name)) atOnce.add(origin);
  return { atOnce, used, fetched };
}
