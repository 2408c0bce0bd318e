import { compareShallow, computed, observable, observableRef, reaction, runInAction } from 'mobx';
import { DomainStoreTypes, follow, inject, ScreenStoreTypes } from '@/core/container';
import { insist } from '@/core/life-cycle/insist';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { UserGroup, type UserModel } from '@/features/players';
import { InviteFailure } from '../../stores/GuildInvites';
import { GuildsTaxonomy } from '../../taxonomy/GuildsTaxonomy';

/** How long the player has to stop typing before the server is asked for a name, in milliseconds. */
const kPause = 300;

export type InviteSectionKey = 'sent_invites' | 'users';

interface InviteSection {
  readonly key: InviteSectionKey;
  readonly users: readonly UserModel[];
}

const byName = (one: UserModel, other: UserModel) => one.displayName.localeCompare(other.displayName);

/** The players whom the player can invite, and those chosen so far. It lasts as long as the screen. */
export class InviteSelection {
  /** Account ids. */
  readonly selectedUsers = observable.set<number>();
  /** Those of them whom only a search has found: they stay in the list. */
  readonly selectedSearchUsers = observable.set<number>();
  /** The player whose user name is the search text. */
  @observableRef accessor searchedUser: UserModel | null = null;
  /** What the server has said of that name. It is asked until it answers. */
  @observable accessor nameSearch: 'asked' | 'failed' | 'answered' = 'answered';
  @observable accessor isSending = false;
  private readonly stops: (() => void)[] = [];

  constructor(
    private readonly guildsStore = inject(DomainStoreTypes.Guilds),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly socialScreenStore = inject(ScreenStoreTypes.Social),
  ) {}

  /** The search text is that of the friends' page, too. */
  begin(): void {
    this.socialScreenStore.clearSearchText();
    const { guildInvites } = this.guildsStore;
    void guildInvites.refresh();
    let timer: ReturnType<typeof setTimeout> | undefined;
    const look = (text: string) => {
      clearTimeout(timer);
      runInAction(() => {
        this.searchedUser = null;
        this.nameSearch = text ? 'asked' : 'answered';
      });
      if (text) timer = setTimeout(() => void this.insistOn(text), kPause);
    };
    const invited = () => [...this.guildsStore.currentPlayerInvitedPlids];
    this.stops.push(
      reaction(() => this.searchText, look, { name: 'GuildsInvite.searchText' }),
      () => clearTimeout(timer),
      follow('GuildsInvite.invited', invited, this.fetchPlayers, { equals: compareShallow }),
    );
  }

  end(): void {
    for (const stop of this.stops.splice(0)) stop();
    this.socialScreenStore.clearSearchText();
  }

  get searchText(): string {
    return this.socialScreenStore.searchText.trim();
  }

  private insistOn(text: string): Promise<void> {
    const isWanted = () => text === this.searchText;
    const onFailure = () => runInAction(() => isWanted() && (this.nameSearch = 'failed'));
    return insist(() => this.lookUp(text), { isWanted, onFailure });
  }

  private async lookUp(text: string): Promise<void> {
    const user = await this.userStore.findUserByUsername(text);
    if (text !== this.searchText) return;
    runInAction(() => {
      this.nameSearch = 'answered';
      if (user && !user.isCurrentUser && !this.isMember(user)) this.searchedUser = user;
    });
  }

  private readonly fetchPlayers = (plids: readonly number[]): void => {
    const unknown = plids.filter(plid => !this.userStore.getUserByPlid(plid));
    if (unknown.length > 0) void this.userStore.fetchUsersAndProfilesByPlids(unknown, UserGroup.Miscellaneous);
  };

  private readonly isMember = ({ vantrel_account_id: plid }: UserModel): boolean =>
    this.guildsStore.isPlayerInGuild(plid);
  readonly isInvited = ({ vantrel_account_id: plid }: UserModel): boolean =>
    this.guildsStore.currentPlayerInvitedPlids.has(plid);

  // Who can be chosen

  private playersOf(plids: Iterable<number>): readonly UserModel[] {
    return [...plids].flatMap(plid => this.userStore.getUserByPlid(plid) ?? []).toSorted(byName);
  }

  @computed private get searchResultUsers(): readonly UserModel[] {
    const { searchedUser, socialScreenStore } = this;
    const friends = socialScreenStore.searchResults?.filter(friend => friend !== searchedUser) ?? [];
    return [...(searchedUser ? [searchedUser] : []), ...friends].filter(user => !this.isMember(user));
  }

  /** Players who were found by name come first. */
  @computed private get uninvitedUsers(): readonly UserModel[] {
    const found = this.playersOf(this.selectedSearchUsers);
    const others = this.userStore.friends.filter(friend => !found.includes(friend));
    return [...found, ...others].filter(user => !this.isInvited(user) && !this.isMember(user));
  }

  @computed private get invitedUsers(): readonly UserModel[] {
    return this.playersOf(this.guildsStore.currentPlayerInvitedPlids).filter(user => !this.isMember(user));
  }

  @computed get sections(): readonly InviteSection[] {
    const users = this.searchText ? this.searchResultUsers : this.uninvitedUsers;
    const sent = this.searchText ? [] : this.invitedUsers;
    return [{ key: 'users', users }, ...(sent.length > 0 ? [{ key: 'sent_invites' as const, users: sent }] : [])];
  }

  /** The search has come to nothing. */
  get hasFoundNobody(): boolean {
    return this.searchText !== '' && this.nameSearch === 'answered' && this.searchResultUsers.length === 0;
  }

  // Choosing

  get maxGuildInvites(): number {
    return this.guildsStore.guildInvites.maxGuildInvites;
  }
  get isAtMaxInvites(): boolean {
    return this.selectedUsers.size >= this.maxGuildInvites;
  }

  /** Answers whether there was room. */
  toggle(user: UserModel): boolean {
    const { vantrel_account_id: plid } = user;
    if (!this.selectedUsers.has(plid) && this.isAtMaxInvites) return false;
    runInAction(() => {
      if (this.selectedUsers.delete(plid)) return;
      this.selectedUsers.add(plid);
      if (!this.userStore.friends.includes(user)) this.selectedSearchUsers.add(plid);
    });
    return true;
  }

  /** Answers who could not be invited. They can be chosen again. */
  async send(): Promise<readonly UserModel[]> {
    const plids = [...this.selectedUsers];
    if (this.isSending || plids.length === 0) return [];
    const isSamePlayer = samePlayer();
    GuildsTaxonomy.trackSendInviteButtonClicked('invite_screen', plids.length);
    runInAction(() => (this.isSending = true));
    try {
      await this.guildsStore.guildInvites.invitePlayersToGuild(plids);
      return [];
    } catch (error) {
      // The player may have left the club meanwhile, or the app.
      if (!isSamePlayer() || !this.guildsStore.hasCurrentGuild) return [];
      return this.playersOf(error instanceof InviteFailure ? error.plids : plids);
    } finally {
      runInAction(() => {
        this.selectedUsers.clear();
        this.isSending = false;
      });
    }
  }
}
