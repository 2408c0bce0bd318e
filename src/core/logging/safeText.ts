const kMask = '•••';

/**
 * Names of fields, headers and query values that hold what nobody else may read. `ref` is the PIN of an account that waits
 * to be deleted.
 */
const secretName =
  /token|passw|secret|credential|authori[sz]ation|cookie|ruvid|api[-_]?key|(auth|login|pin|verification)[-_]?code|^(pin|ref)$/i;
/** Sign-in codes travel as a plain "code" of digits; codes of errors are words. */
const isSecret = (name: string, value: unknown): boolean =>
  typeof value !== 'boolean' && (secretName.test(name) || (name === 'code' && /^"?\d{4,}"?$/.test(String(value))));

/** Writes anything for a log or a developer's eyes: text as it is, the rest as JSON, without secrets at any depth. */
export function safeText(value: unknown): string {
  const safe = withoutSecrets(value, []);
  return typeof safe === 'string' ? safe : (JSON.stringify(safe) ?? String(safe));
}

function withoutSecrets(value: unknown, ancestors: readonly object[]): unknown {
  if (typeof value === 'string') return safeString(value);
  if (typeof value === 'bigint') return String(value);
  if (typeof value !== 'object' || value === null) return value;
  if (ancestors.includes(value)) return '[circular]';
  try {
    return safeObject(value, [...ancestors, value]);
  } catch {
    return '[unreadable]';
  }
}

function safeObject(value: object, ancestors: readonly object[]): unknown {
  if ('toJSON' in value && typeof value.toJSON === 'function') return withoutSecrets(value.toJSON(), ancestors);
  if (Array.isArray(value)) return value.map(item => withoutSecrets(item, ancestors));
  const fields = Object.entries(value).map(([name, field]) => [
    name,
    field != null && isSecret(name, field) ? kMask : withoutSecrets(field, ancestors),
  ]);
  // The name and the message of an error are no fields of their own.
  return fields.length === 0 && value instanceof Error ? safeString(String(value)) : Object.fromEntries(fields);
}

/** In a query, a fragment or a form; and in JSON that other words surround. */
const namedValues = [/((?:^|[?&#\s])([^=?&#\s]+)=)([^&#\s]+)/g, /("([^"]+)"\s*:\s*)("(?:[^"\\]|\\.)*"|\d+)/g];

/** A text may be a body in JSON, or hold an address, a header or a body. */
function safeString(text: string): string {
  if (/^\s*[[{]/.test(text)) {
    try {
      return JSON.stringify(withoutSecrets(JSON.parse(text), []));
    } catch {
      // It only began like JSON.
    }
  }
  const mask = (whole: string, start: string, name: string, content: string) =>
    isSecret(name, content) ? start + kMask : whole;
  return namedValues
    .reduce((safe, pattern) => safe.replace(pattern, mask), text)
    .replace(/\b(Bearer|Basic) [\w.~+/=-]+/g, `$1 ${kMask}`);
}
