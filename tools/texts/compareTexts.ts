import { type TextLanguage, textLanguages } from '../../src/core/text/LocaleCode.ts';

/** One `texts/` folder: a table a language. */
export type TextFolder = {
  readonly path: string;
  readonly tables: Partial<Record<TextLanguage, Readonly<Record<string, string>>>>;
};

/** What callers fill or replace in a text, with its position: `%s`, `%1$s`, `%{name}`, `<b>`, `<icon>`. */
function placeholders(text: string): string {
  let next = 1;
  const found = [...text.matchAll(/%(?:(\d+)\$)?(?:0\d+)?([sd])|%\{\w+\}|<\/?\w+>/g)].map(([whole, position, kind]) =>
    kind ? `%${position ?? next++}$${kind}` : whole,
  );
  return found.sort().join(' ');
}

const isSentence = (text: string) => (text.match(/\p{L}{3,}/gu)?.length ?? 0) >= 4;

/** Problems of one folder: every language needs the same keys with the same placeholders, and words of its own. */
function compareFolder({ path, tables }: TextFolder): string[] {
  const problems: string[] = [];
  const english = tables.en ?? {};
  for (const key of Object.keys(english)) {
    const singular = key.replace(/_plural$/, '');
    if (singular !== key && !(singular in english) && !(`${singular}_singular` in english))
      problems.push(`${path}/en.ts: ${key} has no singular`);
  }
  for (const language of textLanguages) {
    const table = tables[language];
    const report = (key: string, problem: string) => problems.push(`${path}/${language}.ts: ${key} ${problem}`);
    if (!table) problems.push(`${path}/${language}.ts is missing`);
    if (!table || language === 'en') continue;
    for (const key of Object.keys(table)) if (!(key in english)) report(key, 'is not in English');
    for (const [key, original] of Object.entries(english)) {
      const text = table[key];
      if (text == null) report(key, 'is missing');
      else if (placeholders(text) !== placeholders(original))
        report(key, `has the placeholders "${placeholders(text)}", in English "${placeholders(original)}"`);
      else if (text === original && isSentence(text)) report(key, 'is still English');
    }
  }
  return problems;
}

/** Problems of all folders, and keys that two of them define: the later one would win. */
export function compareTexts(folders: readonly TextFolder[]): string[] {
  const problems = folders.flatMap(compareFolder);
  const owners = new Map<string, string>();
  for (const { path, tables } of folders) {
    for (const key of Object.keys(tables.en ?? {})) {
      const owner = owners.get(key);
      if (owner) problems.push(`${path}/en.ts: ${key} is defined in ${owner} too`);
      owners.set(key, path);
    }
  }
  return problems;
}
