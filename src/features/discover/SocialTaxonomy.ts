import type { CountRecord } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { SourceType } from '@/features/players';

type Words = Pick<CountRecord, 'family' | 'genus'>;

const wordsOf: Partial<Record<SourceType, Words>> = {
  [SourceType.Secondary]: { family: 'secondary', genus: 'mutual_friend' },
  [SourceType.NewFriends]: { family: 'new', genus: 'new_to_lorimo' },
  [SourceType.ReactFriends]: { family: 'react', genus: 'friend' },
  [SourceType.PlayingNow]: { family: 'playing_now', genus: 'online_now' },
  [SourceType.ActiveFriends]: { family: 'actively_playing', genus: 'active_friend' },
  [SourceType.Beginner]: { genus: 'beginner' },
  [SourceType.Intermediate]: { genus: 'intermediate' },
  [SourceType.Advanced]: { genus: 'advanced' },
  [SourceType.PlaysBackQuickly]: { genus: 'plays_quickly' },
  [SourceType.SimilarSkill]: { genus: 'similar_skill' },
  [SourceType.AcceptsChallenges]: { genus: 'accepts_challenges' },
  [SourceType.SimilarVocabulary]: { genus: 'similar_vocabulary' },
  [SourceType.GreatMatch]: { genus: 'great_match' },
  [SourceType.Rival]: { genus: 'rival' },
  [SourceType.FacebookConnect]: { genus: 'facebook_connect' },
  [SourceType.PickMyMatch]: { genus: 'pick_my_match' },
};

const count = (record: Omit<CountRecord, 'counter'>): void =>
  DependencyContainer.get(DomainStoreTypes.Analytics).count({ counter: Taxonomy.flows, ...record });

/** What players do with the opponents whom the app suggests. */
export class SocialTaxonomy {
  static trackDiscoverView = (screen: string, candidates: number) =>
    count({ kingdom: 'discover', phylum: screen, class: Taxonomy.viewed, value: candidates });

  static trackDiscoverSwiped = (screen: string) => count({ kingdom: 'discover', phylum: screen, class: 'swiped' });

  /** `value` is the player's id, 0 for a cell without one; `attribute` the cell's place. */
  static trackDiscoverCellClicked = (
    screen: string,
    source: SourceType | undefined,
    value: number,
    isCallToAction: boolean,
    attribute: string,
  ) =>
    count({
      kingdom: 'discover',
      phylum: screen,
      class: isCallToAction ? 'cta_button_click' : 'profile_photo_click',
      ...((source && wordsOf[source]) ?? { genus: Taxonomy.default }),
      value,
      attribute,
    });

  /** Whether the player lets the app suggest opponents, and them to others. */
  static trackPlaySomeoneNewSetting = (isOptedIn: boolean) =>
    count({ kingdom: 'settings', phylum: 'play_someone_new', class: isOptedIn ? Taxonomy.on : Taxonomy.off });
}
