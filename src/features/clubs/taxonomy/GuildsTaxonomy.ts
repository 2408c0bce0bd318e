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

  // Life in it

  static trackAcceptJoinRequest = (guildId: string | undefined, playerId: string) =>
    count({ counter: clubs, kingdom: words.acceptRequest, phylum: Taxonomy.click, class: playerId, value: guildId });
  static trackGameRequested = (guildId: string) =>
    count({ counter: clubs, kingdom: words.requestGame, phylum: Taxonomy.click, value: guildId });
  static trackSelectTab = (tab: string, guildId: string | undefined) =>
    count({ counter: clubs, kingdom: words.selectTab, phylum: Taxonomy.click, class: tab, value: guildId });
  static trackGuildInfoWidgetClicked = () => countFirstUse(words.infoWidget, words.chatScreen, Taxonomy.click);

  static trackWelcomeTooltipViewed = () =>
    count({
      counter: clubsDialog,
      kingdom: words.join,
      phylum: words.actor,
      class: words.welcome,
      value: ownId(),
    });
  static trackJoinWelcomeViewed = () => countFirstUse(words.joinFtue, words.congratsNextButton, Taxonomy.view);
  static trackJoinWelcomeClicked = () => countFirstUse(words.joinFtue, words.congratsNextButton, Taxonomy.click);
  static trackJoinCoinRewardViewed = () => countFirstUse(words.joinFtue, words.rewardNextButton, Taxonomy.view);
  static trackJoinCoinRewardClicked = () => countFirstUse(words.joinFtue, words.rewardNextButton, Taxonomy.click);
  static trackCreateSuccessClicked = () => countFirstUse(words.createFTUE, words.overlay, Taxonomy.click);
  static trackPromotionViewed = () => countFirstUse(words.leaderFtue, words.congratsNextButton, Taxonomy.view);
  static trackPromotionClicked = () => countFirstUse(words.leaderFtue, words.congratsNextButton, Taxonomy.click);
  static trackOfficerPromotionScreen = (ofClass: string) =>
    countFirstUse(words.newOfficerFtue, words.youAreNewOfficer, ofClass);
  static trackMultiPanelOfficerFTUE = (ofClass: string) =>
    countFirstUse(words.officerFtue, words.introducingClubOfficers, ofClass);
  static trackChatRulesContinue = () => countFirstUse(words.chatRules, words.chatScreen, Taxonomy.continue);
  static trackChatRulesDismiss = () => countFirstUse(words.chatRules, words.chatScreen, Taxonomy.dismiss);
  static trackFTUEInfoViewed = () => countFirstUse(words.clubFtue, words.clubInfoScreen, Taxonomy.view);
  static trackFTUEInfoClicked = () => countFirstUse(words.clubFtue, words.clubInfoScreen, Taxonomy.click);
  static trackFriendsRelocationFTUEViewed = () => countFirstUse(words.clubFtue, words.friends, Taxonomy.view);
  static trackFriendsRelocationFTUEClicked = () => countFirstUse(words.clubFtue, words.friends, Taxonomy.click);
}

const countFirstUse = (kingdom: string, phylum: string, ofClass: string) =>
  count({ counter: clubs, kingdom, phylum, class: ofClass, value: ownId() });
