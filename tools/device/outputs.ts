import { join } from 'node:path';

export type Platform = 'android' | 'ios';

const folder = join(import.meta.dirname, '../../dist/device');

/** What the app's native part loads on a platform. */
export const outputOf = (platform: Platform) => ({
  folder,
  script: join(folder, `${platform}.bundle.js`),
  bytecode: join(folder, `${platform}.bundle.hbc`),
});
