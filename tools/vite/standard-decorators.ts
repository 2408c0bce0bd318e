import { transformAsync } from '@babel/core';
import type { Plugin } from 'vite';

const SOURCE = /\/(src|simulator|tools)\/.*\.tsx?$/;
const DECORATOR = /^\s*@[a-z]|\baccessor\s/im;

/**
 * Compiles standard decorators, which no browser runs yet and Vite leaves as they are; JSX stays.
 * Babel does it on devices too. It keeps `accessor` fields in real private fields: with esbuild's weak maps a record
 * takes fifty times as long to build.
 */
async function compileDecorators(code: string, path: string) {
  if (!SOURCE.test(path) || path.includes('/node_modules/') || !DECORATOR.test(code)) return null;
  const isTSX = path.endsWith('x');
  const result = await transformAsync(code, {
    filename: path,
    configFile: false,
    babelrc: false,
    sourceMaps: true,
    plugins: [
      // First, or a constructor that assigns its own parameters loses its place for them behind `super()`.
      ['@babel/plugin-transform-typescript', { onlyRemoveTypeImports: true, allowDeclareFields: true, isTSX }],
      ['@babel/plugin-proposal-decorators', { version: '2023-11' }],
      // One copy of the decorators' helper, as devices have it, instead of one in each file.
      ['@babel/plugin-transform-runtime', { version: '7.29.0' }],
    ],
  });
  return result?.code == null ? null : { code: result.code, map: result.map };
}

export const standardDecorators = (): Plugin => ({
  name: 'standard-decorators',
  enforce: 'pre',
  // The dev server does not see it in the sources.
  config: () => ({ optimizeDeps: { include: ['@babel/runtime/helpers/applyDecs2311'] } }),
  transform: (code, id) => compileDecorators(code, id.split('?')[0] ?? id),
});
