import { AccentColors, editions } from '@/ui/theme/tokens';

/** The header of the Events tab, from left to right. */
export const InGameEventsColors = {
  lrm1: [editions.lrm1.MainColors.headerBackground, editions.lrm1.MainColors.headerBackground],
  lrm2: ['#D96175', '#993DAD'],
  lrm3: ['#4E46A1', '#786CA8'],
} as const;

/** The ground on which an event's picture stands, from top to bottom. */
export const EventPlateColors = {
  ladder: ['#8A4FC0', '#55287C'],
  weekly: ['#F3B0CD', '#C9578F'],
  doober: ['#A9D8F4', '#4A93CC'],
} as const;

export const EventColors = {
  /** The capsule with the time that is left. */
  time: '#180C3CC7',
  timeIsShort: AccentColors.scarlet,
  /** The track of its progress bar, on its own colours. */
  track: '#1E0A3C73',
} as const;

/** For flash events that bring no colours of their own. */
export const FlashEventGradient = [AccentColors.aubergine, AccentColors.azure, AccentColors.navy] as const;
