import { AccentColors } from '@/ui/theme/tokens';

/** Stickers that players send with a move. */
export const StickersColors = { tooltipFtue: AccentColors.leaf, tooltipInvalid: '#CC4C0D', bubble: '#F3F1ED' } as const;
