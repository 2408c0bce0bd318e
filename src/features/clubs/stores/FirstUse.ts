import { runInAction } from 'mobx';
import { DomainStoreTypes, inject } from '@/core/container';
import { areDevicesKnown } from '@/core/remote-storage/areDevicesKnown';
import { kDayInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { GuildRole } from '../models/guildNames';
import { type ClubMark, marksOfMembership } from './ClubMarks';
import type { GuildsUIStore } from './GuildsUIStore';

/** What the player has been in a club, as far as they were told. */
export interface KnownRole {
  readonly guildId: string;
  readonly role: GuildRole;
}

const { Leader, Member, Officer } = GuildRole;
const ranks: readonly GuildRole[] = [Member, Officer, Leader];
const isBelow = (one: GuildRole, other: GuildRole) => ranks.indexOf(one) < ranks.indexOf(other);

/** Players who joined longer ago get no welcome, even if this device has never shown one. */
const kWelcomeTime = kDayInMillis;

/** What is still to be celebrated or explained in the player's club. Observable. */
export class FirstUse {
  constructor(
    private readonly store: GuildsUIStore,
    private readonly guildsStore = inject(DomainStoreTypes.Guilds),
  ) {}

  private readonly conditions: Partial<Record<ClubMark, () => boolean>> = {
    hasSeenCreateCelebration: () => this.hasJustJoined && this.isFounder,
    hasSeenJoinWelcomeOverlay: () => this.hasJustJoined && !this.isFounder,
    hasSeenOfficerPromotion: () => this.hasRisenTo(Officer),
    hasSeenPromotionCelebration: () => this.hasRisenTo(Leader),
  };

  readonly isDue = (mark: ClubMark): boolean =>
    this.isClubKnown && this.isNews(mark) && (this.conditions[mark]?.() ?? true);

  /** Also to players without a club. */
  readonly isNews = (mark: ClubMark): boolean =>
    this.store.initialized && areDevicesKnown() && !this.store.marks.has(mark);

  private get isClubKnown(): boolean {
    return this.guildsStore.currentUserGuildFetched && this.guildsStore.hasCurrentGuild;
  }

  private get hasJustJoined(): boolean {
    const joined = (this.guildsStore.currentPlayerJoinDate ?? 0) * kSecondInMillis;
    return joined > TimeUtils.serverTime - kWelcomeTime;
  }
  private get isFounder(): boolean {
    return this.guildsStore.currentGuild?.guildCreator?.playerId === this.guildsStore.accountId;
  }

  get role(): KnownRole | undefined {
    const { accountId, currentGuild, currentUserGuildFetched, getPlayerRole } = this.guildsStore;
    if (!currentGuild?.members || !currentUserGuildFetched) return undefined;
    return { guildId: currentGuild.guildId, role: getPlayerRole(accountId, currentGuild) };
  }

  private hasRisenTo(role: GuildRole): boolean {
    const { knownRole } = this.store;
    const now = this.role;
    return now?.role === role && knownRole?.guildId === now.guildId && isBelow(knownRole.role, role);
  }

  /** The player has been told of the role that they have now. */
  readonly noteRole = (): void => {
    runInAction(() => (this.store.knownRole = this.role ?? null));
  };

  /** A role that the player had before, or came with, is no news. */
  readonly compareRole = (): void => {
    const [now, before] = [this.role, this.store.knownRole];
    if (!now) return;
    if (before?.guildId !== now.guildId) return this.noteRole();
    if (!isBelow(now.role, before.role)) return;
    this.noteRole();
    this.store.reset('hasSeenPromotionCelebration');
    if (now.role !== Officer) this.store.reset('hasSeenOfficerPromotion');
  };

  readonly endMembership = (): void => {
    runInAction(() => {
      this.store.knownRole = null;
      for (const mark of marksOfMembership) this.store.reset(mark);
    });
  };
}
