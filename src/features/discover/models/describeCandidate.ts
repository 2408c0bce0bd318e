import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { getLastPlayedText, SourceType, type UserModel } from '@/features/players';
import { suggestionReasons } from './suggestionReasons';
import '../texts/discoverTexts';

const reasons: Partial<Record<SourceType, string>> = {
  [SourceType.Secondary]: 'discover_friend_of_friend',
  [SourceType.NewFriends]: 'discover_new_to_lorimo',
  [SourceType.ReactFriends]: 'discover_friend',
  [SourceType.PlayingNow]: 'discover_online_now',
  ...suggestionReasons,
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
