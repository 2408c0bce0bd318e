const languages = ['en', 'es', 'fr', 'de', 'it', 'pt'] as const;

/** What a product is called in each language: "Hello|Hola|Salut|Hallo|Ciao|Olá". */
export function localised(names: string): Readonly<Record<string, string>> {
  const each = names.split('|');
  return Object.fromEntries(languages.map((language, index) => [language, each[index] ?? each[0]!]));
}
