import { type ESTree, Visitor } from 'vite';

/** A key that code asks `loc` for. `key` is a pattern where a part of it is only known at run time. */
type AskedKey = {
  readonly key: string | RegExp;
  readonly place: string;
  readonly counted: boolean;
  readonly hasDefault: boolean;
};

/** What one file says about keys: those it asks for, and every text or pattern in it that may name one. */
export type FoundKeys = { readonly asked: AskedKey[]; readonly mentioned: Set<string>; readonly patterns: RegExp[] };

const ANYTHING = '.*';
const escape = (text: string) => text.replace(/[$()*+.?[\\\]^{|}]/g, '\\$&');

/** The regular expression behind a text put together at run time. */
function source(node: ESTree.Node): string {
  if (node.type === 'Literal' && typeof node.value === 'string') return escape(node.value);
  if (node.type === 'BinaryExpression' && node.operator === '+') return source(node.left) + source(node.right);
  if (node.type !== 'TemplateLiteral') return ANYTHING;
  return node.quasis.map(({ value }) => escape(value.cooked ?? '')).join(ANYTHING);
}

/** The keys an expression can come to: both arms of a condition, and nothing for a variable. */
function keysOf(node: ESTree.Node): (string | RegExp)[] {
  switch (node.type) {
    case 'Literal':
      return typeof node.value === 'string' ? [node.value] : [];
    case 'ConditionalExpression':
      return [...keysOf(node.consequent), ...keysOf(node.alternate)];
    case 'LogicalExpression':
      return [...keysOf(node.left), ...keysOf(node.right)];
    case 'TemplateLiteral':
    case 'BinaryExpression':
      return [new RegExp(`^${source(node)}$`)];
    default:
      return [];
  }
}

const has = (options: ESTree.Node | undefined, name: string) =>
  options?.type === 'ObjectExpression' &&
  options.properties.some(
    property => property.type === 'Property' && property.key.type === 'Identifier' && property.key.name === name,
  );

export function findKeys(path: string, code: string, program: ESTree.Program): FoundKeys {
  const found: FoundKeys = { asked: [], mentioned: new Set(), patterns: [] };
  const pattern = (node: ESTree.Node) => {
    const text = source(node);
    if (text.replaceAll(ANYTHING, '').length > 3) found.patterns.push(new RegExp(`^${text}$`));
  };
  new Visitor({
    Literal({ value }) {
      if (typeof value === 'string') found.mentioned.add(value);
    },
    TemplateLiteral: pattern,
    BinaryExpression: pattern,
    CallExpression({ callee, arguments: [key, options], start }) {
      if (callee.type !== 'Identifier' || callee.name !== 'loc' || !key) return;
      const place = `${path}:${code.slice(0, start).split('\n').length}`;
      const asked = { place, counted: has(options, 'count'), hasDefault: has(options, 'defaultValue') };
      found.asked.push(...keysOf(key).map(name => ({ key: name, ...asked })));
    },
  }).visit(program);
  return found;
}
