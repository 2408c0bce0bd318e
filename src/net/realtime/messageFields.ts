/** The text up to the first blank, and what follows it. */
export function splitAtBlank(text: string): readonly [first: string, rest: string] {
  const blank = text.indexOf(' ');
  return blank < 0 ? [text, ''] : [text.slice(0, blank), text.slice(blank + 1)];
}

/**
 * The fields of a line: `key:value`, with single blanks between them. The value of the tail key runs to the end of the
 * line. Reading ends at the first field that has no key or no value.
 */
export function extractResponseFromMessage(text: string, tailKey: string): ReadonlyMap<string, string> {
  const fields = new Map<string, string>();
  let rest = text;
  for (let field = nextKeyAndValue(rest, tailKey); field; field = nextKeyAndValue(rest, tailKey)) {
    const [key, value] = field;
    fields.set(key, value);
    rest = rest.slice(key.length + value.length + 2);
  }
  return fields;
}

function nextKeyAndValue(text: string, tailKey: string): readonly [key: string, value: string] | undefined {
  const colon = text.indexOf(':');
  const key = text.slice(0, Math.max(colon, 0));
  const rest = text.slice(colon + 1);
  const value = key === tailKey ? rest : splitAtBlank(rest)[0];
  return key && value ? [key, value] : undefined;
}
