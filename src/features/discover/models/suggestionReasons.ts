import { SourceType } from '@/features/players';

/** Why a player is suggested, where rows and cards say the same. */
export const suggestionReasons: Partial<Record<SourceType, string>> = {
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
