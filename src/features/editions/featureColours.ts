import { editions } from '@/ui/theme/tokens';

/** The overlay that blocks the retired `lrm2` edition. */
export const Lrm2SunsetColors = {
  kGradientBegin: editions.lrm2.accent,
  kGradientEnd: '#35124A',
} as const;

/** The way from an older edition to the current one. */
export const MigrationColors = { rainbow: ['#32C5FF', '#B620E0', '#F7B500'], soon: '#A34A00' } as const;
