/** Reads the manifest and settles what each picture is: from its entry, or from the words in its name. */
import { readFileSync, readdirSync } from 'node:fs';
import { METALS } from './draw/colour.ts';
import { families } from './families/index.ts';
import type { Entry, FamilyName, Look } from './look.ts';
import { scenes } from './scenes/index.ts';

interface Rules {
  /** The first pattern that a name fits gives its family. */
  families: [pattern: string, family: FamilyName][];
  glyphs: Record<string, string>;
  colours: Record<string, string>;
}

const rules: Rules = JSON.parse(readFileSync(new URL('rules.json', import.meta.url), 'utf8'));
const manifests = new URL('manifest/', import.meta.url);

/**
 * The last word of the name that the table knows decides: in icon_chat_mute_off that is "mute". Of two that begin at the
 * same place the longer one counts.
 */
function byWords(name: string, table: Record<string, string>): string | undefined {
  const found = Object.entries(table).map(([words, value]) => {
    const pattern = new RegExp(`_${words}${words.endsWith('_') ? '' : 's?(?=_|\\d|$)'}`, 'g');
    const last = [...`_${name.toLowerCase()}`.matchAll(pattern)].at(-1);
    return { value, rank: last ? last.index * 100 + words.length : -1 };
  });
  const best = found.reduce((a, b) => (b.rank > a.rank ? b : a));
  return best.rank < 0 ? undefined : best.value;
}

const familyOf = (name: string) => rules.families.find(([pattern]) => new RegExp(pattern).test(name))?.[1] ?? 'chip';

const metalOf = (name: string) => Object.keys(METALS).find(metal => name.includes(metal));

export function lookOf(name: string, entry: Entry): Look {
  const family = entry.family ?? (entry.scene ? 'scene' : entry.portrait ? 'player' : familyOf(name));
  if (!(family in families)) throw new Error(`${name}: there is no family "${family}"`);
  if (entry.scene && !(entry.scene in scenes)) throw new Error(`${name}: there is no scene "${entry.scene}"`);
  const { defaults } = families[family];
  return {
    density: 3,
    glyph: byWords(name, rules.glyphs) ?? rules.glyphs.default!,
    colour: metalOf(name) ?? byWords(name, rules.colours) ?? rules.colours.default!,
    ...defaults,
    ...(entry.scene && { size: scenes[entry.scene]!.size }),
    ...entry,
    name,
    family,
  };
}

/** Every picture of the manifests, in alphabetical order. Each feature keeps a file of its own there. */
export function readCatalogue(): Look[] {
  const looks = new Map<string, Look>();
  for (const file of readdirSync(manifests).filter(name => name.endsWith('.json'))) {
    const entries: Record<string, Entry> = JSON.parse(readFileSync(new URL(file, manifests), 'utf8'));
    for (const [name, entry] of Object.entries(entries)) {
      if (looks.has(name)) throw new Error(`${file} lists ${name}, which another manifest has already`);
      looks.set(name, lookOf(name, entry));
    }
  }
  return [...looks.values()].toSorted((a, b) => (a.name < b.name ? -1 : 1));
}
