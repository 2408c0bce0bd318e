type Value = string | number | null | undefined;

/**
 * Fills the placeholders of a text: `%s` and `%d` in order, `%1$s` by position, `%02d` with leading zeros, `%%` for the sign itself.
 * Never fails, for formats also come from servers: what is no placeholder or has no value stays as it is.
 */
export function sprintf(format: string, ...values: readonly Value[]): string {
  let next = 0;
  return format.replace(
    /%(?:%|(?:(\d+)\$)?(0\d+)?([sd]))/g,
    (placeholder: string, position: string | undefined, width?: string, kind?: string, at = 0) => {
      if (!kind) return '%';
      const value = values[position ? Number(position) - 1 : next++];
      if (value == null) return placeholder;
      const text = kind === 'd' && typeof value === 'number' ? String(Math.trunc(value)) : String(value);
      if (width) return text.padStart(Number(width), '0');
      // "Anna K." at the end of a sentence brings its full stop along.
      return /^\.(?!\.)/.test(format.slice(at + placeholder.length)) ? text.replace(/(?<!\.)\.$/, '') : text;
    },
  );
}
