import { existsSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';

const icons = dirname(
  dirname(createRequire(import.meta.url).resolve('@phosphor-icons/core/assets/fill/star-fill.svg')),
);

/** Signs made of lines have no filled form of their own: they come from the bold weight. */
const LINES = /^(plus|minus|x|check|list|shuffle|circle-notch|arrow-.*|caret-.*)$/;

/** The outline of an icon, in a box of 256. */
export function glyphOutline(name: string): string {
  const weight = LINES.test(name) ? 'bold' : 'fill';
  const file = join(icons, weight, `${name}-${weight}.svg`);
  if (!existsSync(file)) throw new Error(`There is no glyph "${name}"`);
  return [...readFileSync(file, 'utf8').matchAll(/ d="([^"]+)"/g)].map(([, outline]) => outline).join('');
}
