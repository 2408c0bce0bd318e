/**
 * On Linux the engine's `Intl` groups no digits and gives no parts of dates; on phones the system does that work. These
 * stand-ins serve the app's own languages, so that what fails is the app.
 */
type Options = Pick<Intl.NumberFormatOptions, 'style' | 'minimumFractionDigits' | 'maximumFractionDigits'>;

const marks: Readonly<Record<string, string>> = { de: '.,', es: '.,', it: '.,', pt: '.,', fr: '\u202F,' };
/** They write 1204, but 12.040. */
const groupsLate: ReadonlySet<string> = new Set(['es', 'it']);

function textOf(value: number, locale: unknown, options: Options = {}): string {
  const { style, minimumFractionDigits: fewest = 0 } = options;
  const isPercent = style === 'percent';
  const { maximumFractionDigits: most = isPercent ? 0 : Math.max(3, fewest) } = options;
  const language = String(locale ?? 'en').slice(0, 2);
  const [group, point] = marks[language] ?? ',.';
  let [whole = '', rest = ''] = Math.abs(isPercent ? value * 100 : value)
    .toFixed(most)
    .split('.');
  while (rest.length > fewest && rest.endsWith('0')) rest = rest.slice(0, -1);
  if (whole.length > (groupsLate.has(language) ? 4 : 3)) whole = whole.replace(/\B(?=(\d{3})+$)/g, group!);
  return (value < 0 ? '-' : '') + whole + (rest && point + rest) + (isPercent ? '%' : '');
}

const kParts = ['month', 'day', 'year', 'hour', 'minute', 'second'] as const;

/** Numeric dates in American English, the only ones that the app takes apart. */
function partsOf(this: Intl.DateTimeFormat, time?: Date | number): Intl.DateTimeFormatPart[] {
  const types = [...kParts];
  const pieces = this.format(time).split(/(\d+)/).filter(Boolean);
  return pieces.map(value => ({ type: /\d/.test(value) ? types.shift()! : 'literal', value }));
}

Object.assign(String.prototype, {
  toLocaleUpperCase(this: string) {
    return this.toUpperCase();
  },
  toLocaleLowerCase(this: string) {
    return this.toLowerCase();
  },
});
Number.prototype.toLocaleString = function (locale, options) {
  return textOf(Number(this), locale, options as Options);
};
Object.assign(Intl, {
  NumberFormat: function NumberFormat(locale: unknown, options: Options) {
    return { format: (value: number) => textOf(value, locale, options), resolvedOptions: () => ({ locale }) };
  },
});
Intl.DateTimeFormat.prototype.formatToParts = partsOf as typeof Intl.DateTimeFormat.prototype.formatToParts;

export {};
