import { count } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { InviteStatus } from '../models/guildNames';
import type { JoinCooldownType } from '../models/joinRequests';
import { GuildsFeatureTaxonomy as words, type JoinSource } from './words';

export { JoinSource } from './words';

const { clubs, clubsDialog } = words;
const store = () => DependencyContainer.find(DomainStoreTypes.Guilds);
/** The player's own club. */
const ownId = (): string | undefined => store()?.currentGuild?.guildId;
const reward = (isOffered: boolean) => (isOffered ? words.withReward : words.withoutReward);

/** What players do with clubs. */
export class GuildsTaxonomy {
  // Looking for one

  static trackDiscoverScreenViewed = (fetched: number, open: number, ids = '') =>
    count({
      counter: clubs,
      kingdom: words.openDiscoverPage,
      phylum: ownId() ? words.inClub : words.notInClub,
      class: String(open),
      family: String(fetched),
      genus: ids,
      value: ownId() ?? '',
    });
  static trackOnSearch = (guildId: string | undefined) =>
    count({ counter: clubs, kingdom: words.search, phylum: Taxonomy.click, value: guildId ?? '' });
  static trackDiscoverGuildClick = (guildId: string, currentGuildId: string | undefined) =>
    count({
      counter: clubs,
      kingdom: Taxonomy.click,
      phylum: words.openClub,
      class: guildId,
      value: currentGuildId ?? '',
    });
  static trackMoreRecommendationClick = () =>
    count({ counter: clubs, kingdom: Taxonomy.click, phylum: words.moreClubs, value: ownId() ?? '' });
  static trackGuildsDiscoverBannerViewed = (isRewardOffered: boolean) =>
    count({ counter: clubs, kingdom: Taxonomy.view, phylum: words.valuePropBanner, class: reward(isRewardOffered) });
  static trackGuildsDiscoverBannerClicked = (isRewardOffered: boolean) =>
    count({ counter: clubs, kingdom: Taxonomy.click, phylum: words.valuePropBanner, class: reward(isRewardOffered) });
  static trackQuickJoinCardView = (guildId: string) =>
    count({ counter: clubs, kingdom: Taxonomy.view, phylum: words.quickJoinCard, value: guildId });
  static trackQuickJoinCardClick = (guildId: string) =>
    count({ counter: clubs, kingdom: Taxonomy.click, phylum: words.quickJoinCard, value: guildId });
  /** After a move. */
  static trackEOGQuickJoinClick = (family: string, genus?: string) =>
    count({
      counter: clubs,
      kingdom: Taxonomy.click,
      phylum: words.quickJoinCard,
      class: words.eogScreen,
      family,
      genus,
      value: DependencyContainer.find(ScreenStoreTypes.Gameboard)?.attachedGame?.id,
    });
  static trackProfileClubCardClicked = () =>
    count({
      counter: clubs,
      kingdom: Taxonomy.click,
      phylum: words.profile,
      class: words.clubCard,
      value: ownId() ?? '',
    });

  // Joining and leaving

  static trackOpenGuildJoin = (guildId: string, friends: number, source: JoinSource | undefined) =>
    count({
      counter: clubs,
      kingdom: words.join,
      phylum: words.open,
      class: source,
      family: String(friends),
      value: guildId,
    });
  static trackErrorJoin = (cooldown: JoinCooldownType | undefined, guildId: string, isFull: boolean) =>
    count({
      counter: clubsDialog,
      kingdom: words.errorJoin,
      phylum: words.actor,
      class: isFull ? words.guildFull : cooldown,
      value: guildId,
    });
  static trackLeaveDialogViewed = (ownScore?: number, guildScore?: number) =>
    count({
      counter: clubsDialog,
      kingdom: Taxonomy.view,
      phylum: words.leaveClubs,
      family: ownScore === undefined ? undefined : String(ownScore),
      genus: guildScore === undefined ? undefined : String(guildScore),
      value: ownId(),
    });
  static trackLeaveDialogLeaveClick = () =>
    count({
      counter: clubsDialog,
      kingdom: Taxonomy.click,
      phylum: words.leaveClubs,
      class: words.leave,
      value: ownId(),
    });
  static trackLeaveDialogDismissClick = () =>
    count({
      counter: clubsDialog,
      kingdom: Taxonomy.click,
      phylum: words.leaveClubs,
      class: Taxonomy.dismiss,
      value: ownId(),
    });

  // The player's own

  static trackGuildCreate(guildId: string, region: string, iconId: string, status: InviteStatus, isEdit = false): void {
    const type = status === InviteStatus.Open ? words.open : words.closed;
    const facts = [
      [words.region, region],
      [words.iconId, iconId],
      [words.type, type],
    ] as const;
    const kingdom = isEdit ? words.update : words.create;
    for (const [fact, genus] of facts) count({ counter: clubs, kingdom, class: fact, genus, value: guildId });
  }
  static trackGuildSession = () =>
    count({
      counter: Taxonomy.sessionStats,
      kingdom: clubs,
      phylum: store()?.currentGuild?.name,
      class: String(store()?.isCurrentGuildLeader ?? false),
      family: store()?.currentGuild?.inviteStatus,
      value: ownId(),
    });
}
