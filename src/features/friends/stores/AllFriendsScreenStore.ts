/*
 * Feeds the screen that lists all friends: a text search, and sections made of offers followed by
 * friends grouped by initial. The search is left to `FriendSearch`, which reads the same user
 * store. Groups and sections are computed, so MobX works them out anew when the stores they read
 * change.
 */
import { computed } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes } from '@/core/container';
import type { UserModel } from '@/features/players';
import { SocialSectionModel } from '../models/SocialSectionModel';
import { SocialSectionType } from '../models/SocialSectionType';
import { FriendSearch } from './FriendSearch';

/** For names that begin with anything but a plain letter. */
export const kOtherInitials = '#';

/**
 * Expects a name in lower case: "anna" gives "a", while "émile", "7up", "Anna" and an empty name
 * all give "#".
 */
const initialOf = (name: string): string => (/^[a-z]/.test(name) ? name[0]! : kOtherInitials);

/** All friends by the first letter of their names. */
export class AllFriendsScreenStore extends InjectableBase {
  private readonly search: FriendSearch;

  constructor(
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly incentivizedFbConnectUIStore = inject(ScreenStoreTypes.IncentivizedFbConnect),
    private readonly tieredReferralsStore = inject(DomainStoreTypes.TieredReferrals),
    private readonly referralScreenStore = inject(ScreenStoreTypes.Referral),
  ) {
    super(ScreenStoreTypes.AllFriends);
    this.search = new FriendSearch(userStore);
    this.awaitDependenciesAndInit();
  }

  override forgetPlayer(): void {
    // Empties the search, so that one player's text does not await the next.
    this.onChangeText('');
  }

  get searchText(): string {
    return this.search.text;
  }

  /** Nothing while there is no text. */
  get searchResults(): readonly UserModel[] | undefined {
    return this.search.results;
  }

  /**
   * An arrow property, so it can be handed to a text field as it is and still find its store.
   */
  readonly onChangeText = (text: string): void => this.search.change(text);

  /** By initial, in the order in which they come: the list puts them in its own. */
  @computed get sortedFriends(): ReadonlyMap<string, readonly UserModel[]> {
    return Map.groupBy(this.userStore.friends, friend => initialOf(friend.unsafeDisplayNameLowerCase));
  }

  @computed get sections(): readonly SocialSectionModel[] {
    const { FacebookConnect, Friends, IncentivizedFbConnect, Referrals, TieredReferrals } = SocialSectionType;
    // At most one Facebook section appears: the incentive replaces the plain offer, and both go
    // once Facebook is connected.
    const offer = this.incentivizedFbConnectUIStore.shouldShow ? IncentivizedFbConnect : FacebookConnect;
    // The order here is the order of the sections. Without friends the map is empty and only the
    // offers remain.
    return [
      ...(this.tieredReferralsStore.shouldShowTieredReferrals ? [new SocialSectionModel(TieredReferrals)] : []),
      ...(this.referralScreenStore.shouldShowReferrals ? [new SocialSectionModel(Referrals)] : []),
      ...(this.loginStore.isLoggedInToFacebook ? [] : [new SocialSectionModel(offer)]),
      ...[...this.sortedFriends].map(([initial, friends]) => new SocialSectionModel(Friends, friends, initial)),
    ];
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    AllFriendsScreenStore: AllFriendsScreenStore;
  }
}
