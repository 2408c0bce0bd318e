import { countFlow } from '@/core/analytics/count';
import type { CountRecord } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import type { FacebookReconnectionType, SocialEntry, SocialSectionType } from '@/features/friends';
import { SourceType, type UserModel } from '@/features/players';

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

const sectionWords: Partial<Record<SocialSectionType, { readonly clicked: string; readonly viewed: string }>> = {
  NewAndReact: { clicked: 'new_and_returned', viewed: 'new_and_returned' },
  OnlineFriends: { clicked: Taxonomy.online, viewed: 'online_now' },
  ActiveFriends: { clicked: 'actively_playing', viewed: 'actively_playing' },
};

/** Where a friend's row stands. */
export interface FriendPlace {
  readonly fromScreen: string;
  readonly isSearchResult?: boolean;
  readonly section?: SocialSectionType;
  /** The friend's place in the section. */
  readonly sectionIndex?: number;
}

const countOnScreen = (phylum: string, what: string, value?: number) =>
  countFlow({ kingdom: Taxonomy.social, phylum, class: what, value });

const countReconnect = (step: string, connectType: FacebookReconnectionType, pageIndex: number) =>
  countFlow({
    kingdom: 'fb_connect',
    phylum: Taxonomy.dialog,
    class: connectType,
    family: step,
    genus: String(pageIndex + 1),
  });

const countRenewal = (outcome: string) =>
  countFlow({ kingdom: 'fb_connect', phylum: 'reauthorization', class: outcome });

/** What players do with their friends, and with the opponents whom the app suggests. */
export class SocialTaxonomy {
  static trackDiscoverView = (screen: string, candidates: number) =>
    countFlow({ kingdom: 'discover', phylum: screen, class: Taxonomy.viewed, value: candidates });

  static trackDiscoverSwiped = (screen: string) => countFlow({ kingdom: 'discover', phylum: screen, class: 'swiped' });

  /** `value` is the player's id, 0 for a cell without one; `attribute` the cell's place. */
  static trackDiscoverCellClicked = (
    screen: string,
    source: SourceType | undefined,
    value: number,
    isCallToAction: boolean,
    attribute: string,
  ) =>
    countFlow({
      kingdom: 'discover',
      phylum: screen,
      class: isCallToAction ? 'cta_button_click' : 'profile_photo_click',
      ...((source && wordsOf[source]) ?? { genus: Taxonomy.default }),
      value,
      attribute,
    });

  /** Whether the player lets the app suggest opponents, and them to others. */
  static trackPlaySomeoneNewSetting = (isOptedIn: boolean) =>
    countFlow({ kingdom: 'settings', phylum: 'play_someone_new', class: isOptedIn ? Taxonomy.on : Taxonomy.off });

  static trackFriendCellClick = (user: UserModel, place: FriendPlace, isOnline: boolean, entry: SocialEntry) => {
    const { fromScreen, isSearchResult = false, section, sectionIndex } = place;
    const foundBy = user.isFacebookFriend ? 'alpha' : Taxonomy.username;
    countFlow({
      kingdom: fromScreen,
      phylum: isSearchResult ? foundBy : section && entry,
      class: Taxonomy.clicked,
      family: isSearchResult ? 'search_result' : ((section && sectionWords[section]?.clicked) ?? 'alpha'),
      genus: isOnline ? Taxonomy.online : Taxonomy.notOnline,
      value: section && !isSearchResult ? sectionIndex : undefined,
      attribute: String(user.id),
    });
  };

  static trackSocialSectionViewed = (section: { type: SocialSectionType; data: readonly unknown[] }, phylum: string) =>
    countFlow({
      kingdom: Taxonomy.social,
      phylum,
      class: Taxonomy.viewed,
      family: sectionWords[section.type]?.viewed,
      value: section.data.length,
    });

  static trackSearchBarClicked = (screen: string) =>
    countFlow({ kingdom: screen, phylum: 'search_bar', class: Taxonomy.clicked });

  static trackAllFriendsClicked = (friends: number) => countOnScreen('all_friends', Taxonomy.clicked, friends);
  static trackCreateGameCellClicked = () => countOnScreen('create_game', Taxonomy.clicked);
  static trackInviteButtonClicked = () => countOnScreen(Taxonomy.invite, Taxonomy.clicked);
  static trackInviteButtonViewed = () => countOnScreen(Taxonomy.invite, Taxonomy.viewed);
  static trackSmartMatchCellClick = (searches: number) =>
    countOnScreen(Taxonomy.smartMatch, Taxonomy.clicked, searches);

  static trackFacebookReconnectViewed = (connectType: FacebookReconnectionType, pageIndex: number) =>
    countReconnect(Taxonomy.viewed, connectType, pageIndex);
  static trackFacebookReconnectClicked = (connectType: FacebookReconnectionType, pageIndex: number) =>
    countReconnect(Taxonomy.clicked, connectType, pageIndex);
  static trackFacebookReconnectCancel = (connectType: FacebookReconnectionType, pageIndex: number) =>
    countReconnect(Taxonomy.cancel, connectType, pageIndex);

  static trackFacebookReauthSuccess = () => countRenewal(Taxonomy.success);
  static trackFacebookReauthFail = () => countRenewal(Taxonomy.fail);
  static trackFacebookReauthError = () => countRenewal(Taxonomy.error);
}
