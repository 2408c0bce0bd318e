import { sanitizeColor } from '@/core/utils/colours';
import { DialogTheme } from '@/ui/dialog/standard/DialogTheme';

const kTag = 'SeasonTheme';

/** Whether texts on a season's ground are light or dark ink: "dark" is a dark ground. */
export const SeasonPassTheme = { Dark: 'dark', Light: 'light' } as const;
export type SeasonPassTheme = (typeof SeasonPassTheme)[keyof typeof SeasonPassTheme];

/** From top to bottom, or from left to right. */
export interface SeasonGradient {
  readonly start: string;
  readonly middle?: string;
  readonly end: string;
}

const colours = [
  'pglSolidColor',
  'pglRadialProgressFillColor',
  'rewardTooltipBackground',
  'freeGradientLockDropShadowColor',
  'progressContainerColor',
  'vipDialogBorderColor',
  'columnFreeBannerTextColor',
] as const;

const gradients = [
  'pglGameboardGradient',
  'pglBorderGradient',
  'pglBackgroundGradient',
  'progressGradientColor',
  'freeGradientColor',
  'freeGradientLockColor',
  'rewardPanelColor',
  'rewardsCurrentGradientColor',
  'rewardsUnlockedGradientColor',
  'rewardsLockedGradientColor',
  'bonusGradientColor',
] as const;

/** How a season wants to look. What it does not say stays as it is without a season. */
export type SeasonThemeConfig = {
  readonly theme: SeasonPassTheme;
  readonly dialogTheme: DialogTheme;
  readonly dividerGradientColor: SeasonGradient;
} & Readonly<Partial<Record<(typeof colours)[number], string> & Record<(typeof gradients)[number], SeasonGradient>>>;

type Given = Readonly<Record<string, unknown>>;

const colourOf = (value: unknown): string | undefined =>
  typeof value === 'string' ? sanitizeColor(value, undefined, kTag) : undefined;

function gradientOf(value: unknown): SeasonGradient | undefined {
  const given = Object(value) as Given;
  const [start, middle, end] = [colourOf(given['start']), colourOf(given['middle']), colourOf(given['end'])];
  return start && end ? { start, end, ...(middle && { middle }) } : undefined;
}

const chosen = <Value>(keys: readonly string[], given: Given, read: (value: unknown) => Value | undefined) =>
  Object.fromEntries(keys.map(key => [key, read(given[key])]).filter(([, value]) => value !== undefined));

export const getThemeFromStyle = (style: unknown): SeasonPassTheme =>
  style === SeasonPassTheme.Light ? SeasonPassTheme.Light : SeasonPassTheme.Dark;

/** Only colours that the app can draw get through. */
export function seasonThemeFrom(settings: unknown): SeasonThemeConfig {
  const given = Object(settings) as Given;
  const theme = getThemeFromStyle(given['theme']);
  return {
    ...chosen(colours, given, colourOf),
    ...chosen(gradients, given, gradientOf),
    theme,
    dialogTheme: theme === SeasonPassTheme.Light ? DialogTheme.Light : DialogTheme.Dark,
    dividerGradientColor: gradientOf(given['dividerGradientColor']) ?? { start: '#FFFFFF80', end: '#FFFFFF00' },
  };
}
