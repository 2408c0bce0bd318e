import { join } from 'node:path';
import { build } from 'esbuild';

/** One of this folder's scripts, as any engine can run it. */
export async function compile(file: string): Promise<string> {
  const entryPoints = [join(import.meta.dirname, file)];
  const { outputFiles } = await build({ entryPoints, bundle: true, write: false, format: 'iife', target: 'es2020' });
  return outputFiles[0]!.text;
}
