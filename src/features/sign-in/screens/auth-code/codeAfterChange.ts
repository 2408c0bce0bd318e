export const kCodeLength = 6;

/**
 * The code once the field at `index` holds `text`. New digits go to the end of the code, whichever field they came
 * into; a whole code, from the clipboard or from the system, replaces all.
 */
export function codeAfterChange(code: string, index: number, text: string): string {
  const digits = text.replaceAll(/\D/g, '');
  if (digits.length === kCodeLength) return digits;
  const held = code[index] ?? '';
  const isLast = index === code.length - 1;
  if (digits === '') return isLast ? code.slice(0, -1) : code;
  const added = digits.startsWith(held) ? digits.slice(held.length) : digits.replace(held, '');
  return (code + added).slice(0, kCodeLength);
}
