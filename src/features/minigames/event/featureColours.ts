import { AccentColors } from '@/ui/theme/tokens';

/** The page of an event. Its own colours come with the event. */
export const EventPageColors = {
  /** On dark and on light ground. */
  panelOnDark: '#032129A8',
  panelOnLight: '#FFFFFFC7',
  panelEdge: '#FFFFFF29',
  highlightOnDark: '#FFD45E',
  highlightOnLight: AccentColors.merlot,
  clock: '#180C3C9E',
  /** Around the flips on the play button, and around none of them. */
  amount: '#0C4A5526',
} as const;

/** Frames of the track: white cannot be read on the green of finished stages, nor on the gold of the current one. */
export const StageColors = {
  doneText: '#26390A',
  currentFrame: ['#FFE28A', '#FFB42C'],
  currentBack: '#B5650C',
  currentText: '#5A2A06',
  currentGlow: '#FFD66E47',
  doneBack: '#56751A',
} as const;
