/** Builds what the app's native part loads: one JavaScript bundle a platform, and its bytecode. */
import { execFileSync } from 'node:child_process';
import { mkdirSync, statSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';

const require = createRequire(import.meta.url);
const Metro = require('metro');
const root = join(import.meta.dirname, '../..');
const out = join(root, 'dist/device');
const hermesFolder = { linux: 'linux64-bin', darwin: 'osx-bin', win32: 'win64-bin' }[process.platform as 'linux'];
const hermesc = join(root, 'node_modules/hermes-compiler/hermesc', hermesFolder, 'hermesc');
const kilobytes = (file: string) => `${Math.round(statSync(file).size / 1024)} KB`;

async function bundle(platform: 'android' | 'ios') {
  const file = join(out, `${platform}.bundle.js`);
  const bytecode = join(out, `${platform}.bundle.hbc`);
  const config = await Metro.loadConfig({ config: join(root, 'metro.config.cjs') });
  await Metro.runBuild(config, { entry: 'index.js', platform, dev: false, minify: true, out: file });
  execFileSync(hermesc, ['-O', '-emit-binary', '-w', '-out', bytecode, file], { stdio: 'inherit' });
  console.log(`${platform}: bundle ${kilobytes(file)}, bytecode ${kilobytes(bytecode)}`);
}

mkdirSync(out, { recursive: true });
await bundle('android');
await bundle('ios');
