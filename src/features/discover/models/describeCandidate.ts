import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { getLastPlayedText, SourceType, type UserModel } from '@/features/players';
import '../texts/discoverTexts';

const reasons: Partial<Record<SourceType, string>> = {
  [SourceType.Secondary]: 'discover_friend_of_friend',
  [SourceType.NewFriends]: 'discover_new_to_lorimo',
  [SourceType.ReactFriends]: 'discover_friend',
  [SourceType.PlayingNow]: 'discover_online_now',
  [SourceType.Beginner]: 'discover_beginner',
  [SourceType.Intermediate]: 'discover_intermediate',
  [SourceType.Advanced]: 'discover_advanced',
  [SourceType.PlaysBackQuickly]: 'discover_plays_back_quickly',
  [SourceType.SimilarSkill]: 'discover_similar_skill',
  [SourceType.AcceptsChallenges]: 'discover_accepts_challenges',
  [SourceType.SimilarVocabulary]: 'discover_similar_vocabulary',
  [SourceType.GreatMatch]: 'discover_great_match',
  [SourceType.Rival]: 'discover_rival',
};

/** Why the player is suggested; of those who play now or lately how well they do, where that `showsAverage`. */
export function describeCandidate(user: UserModel, showsAverage: boolean): string {
  const { id, source_set: source } = user;
  if (source === SourceType.PlayingNow || source === SourceType.ActiveFriends) {
    const stats = showsAverage ? DependencyContainer.get(DomainStoreTypes.Stats).getStatsModel(id) : undefined;
    const average = stats?.moveScoreGraphLastMonthValue ?? 0;
    if (average > 0) return sprintf(loc('discover_avg_word'), Math.round(average));
  }
  if (source === SourceType.ActiveFriends) {
    const presenceStore = DependencyContainer.get(DomainStoreTypes.Presence);
    return getLastPlayedText(presenceStore.isOnline(id), true, presenceStore.getLastOnlineTime(id));
  }
  return loc((source && reasons[source]) ?? 'user_presence_online_now');
}
