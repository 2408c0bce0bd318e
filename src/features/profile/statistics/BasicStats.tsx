/*
 * Shows the player's languages and hands a press on them back to the caller; it keeps no state of
 * its own.
 */
import type { UserModel } from '@/features/players';
import { LanguageSection } from '../controls/LanguageSection';

interface BasicStatsProps {
  user: UserModel;
  onLanguagesPress: () => void;
}

/** What is always known of the player. */
export const BasicStats = ({ user, onLanguagesPress }: BasicStatsProps) => (
  <LanguageSection user={user} onLanguagesPress={onLanguagesPress} />
);
