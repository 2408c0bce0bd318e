import { loc } from '@/core/text/loc';
import { spokenLabel } from '@/core/text/spokenLabel';
import { sprintf } from '@/core/text/sprintf';
import '../texts/playerTexts';

/** A flame and its number for those who hear them. */
export const spokenStreak = (days: number, isExpiring: boolean): string =>
  spokenLabel(sprintf(loc('streaks_days_in_a_row'), days), isExpiring && loc('streaks_expiring'));
