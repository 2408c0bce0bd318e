import { transform } from 'esbuild';
import type { Plugin } from 'vite';

const SOURCE = /\/(src|simulator)\/.*\.tsx?$/;
const DECORATOR = /^\s*@[a-z]|\baccessor\s/im;

/** Vite's own compiler leaves standard decorators as they are, and no browser runs them yet. */
export function standardDecorators(): Plugin {
  return {
    name: 'standard-decorators',
    enforce: 'pre',
    async transform(code, id) {
      const [path = id] = id.split('?');
      if (!SOURCE.test(path) || path.includes('/node_modules/') || !DECORATOR.test(code)) return null;
      const result = await transform(code, {
        loader: path.endsWith('x') ? 'tsx' : 'ts',
        jsx: 'automatic',
        sourcemap: true,
        sourcefile: path,
        target: 'es2022',
        tsconfigRaw: { compilerOptions: { verbatimModuleSyntax: true, useDefineForClassFields: true } },
      });
      return { code: result.code, map: result.map };
    },
  };
}
