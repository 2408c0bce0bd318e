/*
 * Type-checks the code samples of ARCHITECTURE.md as if they belonged to the app. Each goes under
 * its own path into a folder named after the process, beside a config that extends the app's. The
 * test passes when the compiler prints nothing, and the folder is removed either way.
 */
import { execFile } from 'node:child_process';
import { mkdir, readFile, rm, writeFile } from 'node:fs/promises';
import { dirname, join, resolve } from 'node:path';
import { promisify } from 'node:util';
import { expect, it } from 'vitest';

const root = resolve(import.meta.dirname, '..');
const kSample = /```tsx?\n(\/\/ (src\/\S+)\n[\s\S]*?)```/g;

it('ARCHITECTURE.md shows code that compiles', async () => {
  const folder = join(root, 'dist', `samples-${process.pid}`);
  const page = await readFile(join(root, 'ARCHITECTURE.md'), 'utf8');
  const samples = [...page.matchAll(kSample)];
  // A sample without the path comment would not match kSample and would go unchecked; comparing
  // with the count of all opening fences catches it.
  expect(samples, 'each begins with the path of its file').toHaveLength(page.match(/```tsx?\n/g)!.length);
  try {
    for (const [, text, name] of samples) {
      const path = join(folder, name!);
      await mkdir(dirname(path), { recursive: true });
      await writeFile(path, text!);
    }
    const config = {
      extends: '../../tsconfig.json',
      compilerOptions: { paths: { '@/*': ['../../src/*'], '@simulator/*': ['../../simulator/*'] } },
      // The whole app: its classes say what the tokens resolve to.
      include: ['../../src', 'src'],
    };
    await writeFile(join(folder, 'tsconfig.json'), JSON.stringify(config));
    const compiler = join(root, 'node_modules/.bin/tsc');
    // tsc prints its errors to stdout and exits with a nonzero code, which rejects the promise;
    // the text is kept for the assertion to show.
    const problems = await promisify(execFile)(compiler, ['-p', folder]).then(
      () => '',
      ({ stdout }: { stdout: string }) => stdout,
    );
    expect(problems).toBe('');
  } finally {
    await rm(folder, { recursive: true, force: true });
  }
});
