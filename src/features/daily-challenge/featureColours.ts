import { AccentColors } from '@/ui/theme/tokens';

/** The way to the goal, on the card after a move. */
export const DailyChallengeColors = { cardTrack: '#032052', cardFill: [AccentColors.powder, '#337DCC'] } as const;
