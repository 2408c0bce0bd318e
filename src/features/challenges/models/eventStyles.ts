import { sanitizeColor } from '@/core/utils/colours';

const kTag = 'EventStyles';
const kLargestMeasure = 60;

const textStyles = ['title', 'message', 'time_remaining', 'action_button_text', 'action_button_bonus_text'] as const;
const viewStyles = [
  'progress_bar_container',
  'progress_bar_fill',
  'progress_bar_fill_right',
  'action_button_fill',
  'action_button_bonus_fill',
] as const;

const colours = ['color', 'backgroundColor', 'borderColor', 'textShadowColor'] as const;
const measures = ['fontSize', 'lineHeight', 'letterSpacing', 'borderRadius', 'borderWidth'] as const;

type AnyRecord = Readonly<Record<string, unknown>>;
type CheckedStyle = Partial<Record<(typeof colours)[number], string> & Record<(typeof measures)[number], number>>;

/** How an event wants to look. */
export type EventStyles = Readonly<
  Partial<Record<(typeof textStyles)[number] | (typeof viewStyles)[number], CheckedStyle>>
> & { readonly background_gradient?: readonly string[] };

const colourOf = (value: unknown) => (typeof value === 'string' ? sanitizeColor(value, undefined, kTag) : undefined);

const isMeasure = (value: unknown) => typeof value === 'number' && value >= 0 && value <= kLargestMeasure;

function checkedStyle(style: unknown): CheckedStyle {
  const given = Object(style) as AnyRecord;
  const checked = [
    ...colours.map(key => [key, colourOf(given[key])]),
    ...measures.map(key => [key, isMeasure(given[key]) ? given[key] : undefined]),
  ];
  return Object.fromEntries(checked.filter(([, value]) => value !== undefined));
}

/** Whole style objects come with an event's settings. Only colours and measures that the app knows get through. */
export function eventStylesFrom(styles: unknown): EventStyles {
  const given = Object(styles) as AnyRecord;
  const known = [...textStyles, ...viewStyles].filter(key => given[key]);
  const gradient = Array.isArray(given.background_gradient) ? given.background_gradient.map(colourOf) : [];
  const isGradient = gradient.length > 1 && gradient.every(Boolean);
  return {
    ...Object.fromEntries(known.map(key => [key, checkedStyle(given[key])])),
    ...(isGradient && { background_gradient: gradient as string[] }),
  };
}
