/*
 * Sets the lint rules and enforces the layering of the folders below `src/`. `roomRule` turns each
 * name in `rooms` into an override for that folder, so the order of the list decides who may
 * import whom. The override for tests comes after these, so that it can lift their import limits
 * again.
 */
import { defineConfig, type OxlintOverride } from 'oxlint';

/** From the top of the house down: a room imports at run time only itself and the rooms before it. */
const rooms = ['core', 'net', 'ui', 'shell', 'debug', 'features', 'app'];

const message = (allowed: string[]) =>
  `At run time this room imports only ${allowed.join(', ')}. Reach what lies lower through the container, with \`import type\`.`;

/** What the files of one room may not import: lower rooms, another feature's inside, and rooms by a relative path. */
function roomRule(room: string): OxlintOverride {
  // The room itself counts as allowed: `net` gets `core` and `net`, which leaves `ui` to `app` as
  // lower rooms.
  const allowed = rooms.slice(0, rooms.indexOf(room) + 1);
  const lower = rooms.filter(other => !allowed.includes(other));
  // The patterns for features and lower rooms let type imports pass; those for relative paths and
  // the simulator do not. So `../../net/x` is refused even for a type. `app` has no lower rooms,
  // and its last pattern is left out rather than built from an empty list.
  const patterns = [
    { regex: `^(\\.\\./)+(${rooms.join('|')})/`, message: 'Between rooms the path begins with `@/`.' },
    { regex: '^@?(\\.\\./)*simulator/', message: 'The app knows nothing of its simulator.' },
    {
      group: ['@/features/*/**', '!@/features/*/later'],
      allowTypeImports: true,
      message: 'A feature is entered through its index.ts, or its later.ts for what the first screen does not need.',
    },
    ...(lower.length ? [{ regex: `^@/(${lower.join('|')})/`, allowTypeImports: true, message: message(allowed) }] : []),
  ];
  return { files: [`src/${room}/**`], rules: { 'typescript/no-restricted-imports': ['error', { patterns }] } };
}

export default defineConfig({
  plugins: ['typescript', 'import', 'react', 'unicorn', 'oxc', 'promise'],
  options: { typeAware: true },
  ignorePatterns: ['dist/**', 'node_modules/**'],
  categories: { correctness: 'error', suspicious: 'off' },
  rules: {
    'import/no-cycle': ['error', { ignoreTypes: true }],
    'typescript/no-floating-promises': 'error',
    'typescript/no-misused-promises': ['error', { checksVoidReturn: false }],
    'typescript/no-base-to-string': 'off',
    'typescript/no-explicit-any': 'error',
    'typescript/consistent-type-imports': 'error',
    'react/rules-of-hooks': 'error',
    'react/exhaustive-deps': 'error',
    'max-lines-per-function': ['error', { max: 100, skipBlankLines: true, skipComments: true }],
    eqeqeq: ['error', 'always', { null: 'ignore' }],
  },
  overrides: [
    ...rooms.map(roomRule),
    {
      files: ['**/*.test.{ts,tsx}'],
      rules: {
        'typescript/no-restricted-imports': 'off',
        'typescript/unbound-method': 'off',
        'max-lines-per-function': 'off',
      },
    },
  ],
});
