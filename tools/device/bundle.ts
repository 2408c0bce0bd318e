/** Builds what the app's native part loads: `node tools/device/bundle.ts android` makes a bundle and its bytecode. */
import { execFileSync } from 'node:child_process';
import { mkdirSync, statSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { outputOf, type Platform } from './outputs.ts';

const require = createRequire(import.meta.url);
const Metro = require('metro');
const root = join(import.meta.dirname, '../..');
const hermesFolder = { linux: 'linux64-bin', darwin: 'osx-bin', win32: 'win64-bin' }[process.platform as 'linux'];
const hermesc = join(root, 'node_modules/hermes-compiler/hermesc', hermesFolder, 'hermesc');
const kilobytes = (file: string) => `${Math.round(statSync(file).size / 1024)} KB`;

const platform = process.argv[2] as Platform;
const { folder, script, bytecode } = outputOf(platform);
mkdirSync(folder, { recursive: true });
const config = await Metro.loadConfig({ config: join(root, 'metro.config.cjs') });
await Metro.runBuild(config, { entry: 'index.js', platform, dev: false, minify: true, out: script });
execFileSync(hermesc, ['-O', '-emit-binary', '-w', '-out', bytecode, script], { stdio: 'inherit' });
console.log(`${platform}: bundle ${kilobytes(script)}, bytecode ${kilobytes(bytecode)}`);
