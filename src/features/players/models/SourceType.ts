/** Why the server suggests a player. Some stand for cells that hold none. */
export const SourceType = {
  GreatMatch: 'GreatMatch',
  SimilarVocabulary: 'SimilarVocabulary',
  Beginner: 'Beginner',
  Intermediate: 'Intermediate',
  Advanced: 'Advanced',
  SimilarSkill: 'SimilarSkill',
  FacebookConnect: 'FacebookConnect',
  PickMyMatch: 'PickMyMatch',
  AcceptsChallenges: 'AcceptsChallenges',
  PlaysBackQuickly: 'PlaysBackQuickly',
  PlayingNow: 'PlayingNow',
  ActiveFriends: 'ActiveFriends',
  Rival: 'Rival',
  NewFriends: 'NewFriends',
  ReactFriends: 'ReactFriends',
  Secondary: 'Secondary',
  NonDiscover: 'NonDiscover',
  IncentivizedFbConnect: 'IncentivizedFbConnect',
  Party: 'Party',
} as const;

/**
 * The union of the values above, under the same name, so that one import serves as both type and
 * value. It is derived: a new entry joins by itself. Without `as const` it would widen to string.
 */
export type SourceType = (typeof SourceType)[keyof typeof SourceType];
