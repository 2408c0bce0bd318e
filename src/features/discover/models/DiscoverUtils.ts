import { GameCreateType } from '@/core/bridge/GameCreateType';
import { SourceType } from '@/features/players';

const createTypes: Partial<Record<SourceType, GameCreateType>> = {
  [SourceType.ActiveFriends]: GameCreateType.DiscoverProfileCardAlpha,
  [SourceType.Secondary]: GameCreateType.DiscoverProfileCardSecondary,
  [SourceType.NewFriends]: GameCreateType.DiscoverProfileCardNew,
  [SourceType.ReactFriends]: GameCreateType.DiscoverProfileCardReturned,
  [SourceType.PlayingNow]: GameCreateType.DiscoverPlayingNow,
  [SourceType.Beginner]: GameCreateType.DiscoverBeginner,
  [SourceType.Intermediate]: GameCreateType.DiscoverIntermediate,
  [SourceType.Advanced]: GameCreateType.DiscoverAdvanced,
  [SourceType.PlaysBackQuickly]: GameCreateType.DiscoverPlaysBackQuickly,
  [SourceType.SimilarSkill]: GameCreateType.DiscoverSimilarSkill,
  [SourceType.AcceptsChallenges]: GameCreateType.DiscoverAcceptsChallenges,
  [SourceType.SimilarVocabulary]: GameCreateType.DiscoverSimilarVocabulary,
  [SourceType.GreatMatch]: GameCreateType.DiscoverGreatMatch,
  [SourceType.Rival]: GameCreateType.DiscoverRival,
};

export class DiscoverUtils {
  /** How a game with a player begins who was suggested for this reason. */
  static getDiscoverBaseCreateType = (source: SourceType | undefined): GameCreateType =>
    (source && createTypes[source]) ?? GameCreateType.DiscoverProfileCard;
}
