/*
 * Sends the analytics counts about clubs. A method takes what its caller knows, adds the player's
 * own club or the game on the board where the count wants it, and passes the fields to `count`,
 * either directly or through one of the four helpers below the class. Those helpers are constants
 * declared after their users, which works because the arrow functions read them only when called,
 * once the module has loaded. The own club is read from the store at the moment of the call, so a
 * count sent after the store has changed describes the new state.
 */
import { count } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { InviteStatus } from '../models/guildNames';
import type { JoinCooldownType } from '../models/joinRequests';
import { GuildsFeatureTaxonomy as words, type JoinSource } from './words';

export { JoinSource } from './words';

/**
 * The two counters, 'clubs' and 'clubs_dialog'. trackGuildSession alone uses `clubs` as a kingdom,
 * under the counter for sessions.
 */
const { clubs, clubsDialog } = words;
/**
 * Looked up anew at each call and not kept, so this module holds no store of its own. Its users
 * read the result with `?.`, so a count still goes out when there is no store or no current club.
 */
const store = () => DependencyContainer.find(DomainStoreTypes.Guilds);
/** The player's own club. */
const ownId = (): string | undefined => store()?.currentGuild?.guildId;
/**
 * Undefined while no game is attached. The count then goes out with an undefined `attribute` and
 * its other fields as usual.
 */
const gameOnBoard = (): string | undefined =>
  DependencyContainer.find(ScreenStoreTypes.Gameboard)?.attachedGame?.id.toString();
/**
 * For the banner's pair of counts: true gives 'with_reward', false gives 'without_reward'.
 */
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
  /**
   * The pressed club stands in `class` and the player's current one, as the caller gives it, in
   * `value`. The quick join cards below do it the other way: there `value` is the club on the
   * card.
   */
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
  /**
   * Differs from the click below only in its kingdom. Keep the other fields alike, or views and
   * clicks of the same banner can no longer be set against each other.
   */
  static trackGuildsDiscoverBannerViewed = (isRewardOffered: boolean) =>
    count({ counter: clubs, kingdom: Taxonomy.view, phylum: words.valuePropBanner, class: reward(isRewardOffered) });
  static trackGuildsDiscoverBannerClicked = (isRewardOffered: boolean) =>
    count({ counter: clubs, kingdom: Taxonomy.click, phylum: words.valuePropBanner, class: reward(isRewardOffered) });
  /**
   * `value` is the club that the card offers, not the player's own.
   */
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
      attribute: gameOnBoard(),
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
  /**
   * A full club outweighs a cooldown: with `isFull` true and a cooldown given, `class` is
   * 'guild_full'. With neither, `class` is undefined.
   */
  static trackErrorJoin = (cooldown: JoinCooldownType | undefined, guildId: string, isFull: boolean) =>
    count({
      counter: clubsDialog,
      kingdom: words.errorJoin,
      phylum: words.actor,
      class: isFull ? words.guildFull : cooldown,
      value: guildId,
    });
  /**
   * The scores are compared with undefined and not tested for truth, so a score of 0 goes out as
   * '0' and only a missing one stays undefined.
   */
  static trackLeaveDialogViewed = (ownScore?: number, guildScore?: number) =>
    count({
      counter: clubsDialog,
      kingdom: Taxonomy.view,
      phylum: words.leaveClubs,
      family: ownScore === undefined ? undefined : String(ownScore),
      genus: guildScore === undefined ? undefined : String(guildScore),
      value: ownId(),
    });
  /**
   * Has to be sent while the store still holds the club. Once `currentGuild` is gone, `value` is
   * undefined and the count no longer tells which club was left.
   */
  static trackLeaveDialogLeaveClick = () =>
    count({
      counter: clubsDialog,
      kingdom: Taxonomy.click,
      phylum: words.leaveClubs,
      class: words.leave,
      value: ownId(),
    });
  /**
   * Also a click by its kingdom. Only `class` separates it from the click that leaves.
   */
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
    // Two types are told apart: Open gives 'open', and whatever other status there is gives
    // 'closed'.
    const type = status === InviteStatus.Open ? words.open : words.closed;
    // Each pair becomes a count of its own, with the fact's word as `class` and its value as
    // `genus`. An open club with the icon '7' thus gives 'icon_id' with '7' and 'type' with
    // 'open', besides its region. `as const` keeps the pairs as tuples, so the loop can take them
    // apart with their types intact.
    const facts = [
      [words.region, region],
      [words.iconId, iconId],
      [words.type, type],
    ] as const;
    // An edit sends the same three facts, changed or not, under 'update' in place of 'create'.
    const kingdom = isEdit ? words.update : words.create;
    // The shared `guildId` in `value` is what ties the three counts together.
    for (const [fact, genus] of facts) count({ counter: clubs, kingdom, class: fact, genus, value: guildId });
  }
  /**
   * One picture of the player's club for the session. Without a club the name, status and id are
   * undefined, while the leader's field still reads 'false', since the fallback comes before the
   * conversion to text.
   */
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
  /**
   * `guildId` comes from the caller and may be undefined; the store is not asked in its place.
   */
  static trackSelectTab = (tab: string, guildId: string | undefined) =>
    count({ counter: clubs, kingdom: words.selectTab, phylum: Taxonomy.click, class: tab, value: guildId });
  static trackGuildInfoWidgetClicked = () => countFirstUse(words.infoWidget, words.chatScreen, Taxonomy.click);

  /**
   * Goes to the dialogs' counter under 'join', the kingdom that trackOpenGuildJoin and
   * trackJoinFromInvite use on the clubs' counter. The counter has to stay different to keep them
   * apart.
   */
  static trackWelcomeTooltipViewed = () =>
    count({
      counter: clubsDialog,
      kingdom: words.join,
      phylum: words.actor,
      class: words.welcome,
      value: ownId(),
    });
  /**
   * From here to the pair about friends, kingdom and phylum name the step and `class` says what
   * happened there. The two halves of a pair must share the first two words.
   */
  static trackJoinWelcomeViewed = () => countFirstUse(words.joinFtue, words.congratsNextButton, Taxonomy.view);
  static trackJoinWelcomeClicked = () => countFirstUse(words.joinFtue, words.congratsNextButton, Taxonomy.click);
  static trackJoinCoinRewardViewed = () => countFirstUse(words.joinFtue, words.rewardNextButton, Taxonomy.view);
  static trackJoinCoinRewardClicked = () => countFirstUse(words.joinFtue, words.rewardNextButton, Taxonomy.click);
  static trackCreateSuccessClicked = () => countFirstUse(words.createFTUE, words.overlay, Taxonomy.click);
  static trackPromotionViewed = () => countFirstUse(words.leaderFtue, words.congratsNextButton, Taxonomy.view);
  static trackPromotionClicked = () => countFirstUse(words.leaderFtue, words.congratsNextButton, Taxonomy.click);
  /**
   * `ofClass` is passed on unchanged, so the caller decides which event on the screen is counted.
   */
  static trackOfficerPromotionScreen = (ofClass: string) =>
    countFirstUse(words.newOfficerFtue, words.youAreNewOfficer, ofClass);
  /** `panel` from 1. */
  static trackMultiPanelOfficerFTUE = (panel: number, ofClass: string) =>
    countFirstUse(words.officerFtue, words.introducingClubOfficers, ofClass, String(panel));
  /**
   * The two ways out of the rules share their kingdom and phylum; `class` tells which one was
   * taken.
   */
  static trackChatRulesContinue = () => countFirstUse(words.chatRules, words.chatScreen, Taxonomy.continue);
  static trackChatRulesDismiss = () => countFirstUse(words.chatRules, words.chatScreen, Taxonomy.dismiss);
  static trackFTUEInfoViewed = () => countFirstUse(words.clubFtue, words.clubInfoScreen, Taxonomy.view);
  static trackFTUEInfoClicked = () => countFirstUse(words.clubFtue, words.clubInfoScreen, Taxonomy.click);
  static trackFriendsRelocationFTUEViewed = () => countFirstUse(words.clubFtue, words.friends, Taxonomy.view);
  static trackFriendsRelocationFTUEClicked = () => countFirstUse(words.clubFtue, words.friends, Taxonomy.click);

  // Running it

  /** `code`: why the server has refused it. */
  static trackCreateError = (code: string | undefined) =>
    count({ counter: clubs, kingdom: words.create, phylum: Taxonomy.error, class: code });
  static trackFTUEEditViewed = () => countFirstUse(words.clubFtue, words.edit, Taxonomy.view);
  static trackFTUEEditClicked = () => countFirstUse(words.clubFtue, words.edit, Taxonomy.click);
  static trackContextMenuFTUEViewed = () => countFirstUse(words.clubFtue, words.memberContext, Taxonomy.view);
  static trackContextMenuFTUEClicked = () => countFirstUse(words.clubFtue, words.memberContext, Taxonomy.click);
  /**
   * Takes the club from the store, unlike trackAcceptJoinRequest, whose caller names it. The
   * answer is therefore filed under the club that is current when this runs.
   */
  static trackRejectJoinRequest = (playerId: string) =>
    count({ counter: clubs, kingdom: words.rejectRequest, phylum: Taxonomy.click, class: playerId, value: ownId() });

  /**
   * Here the action comes first, as the kingdom, and the button last, as the class. The
   * introductions above have the action last, so the arguments of countFirstUse can't be copied
   * from one group to the other.
   */
  static trackGuildInfoInviteButtonClicked = () =>
    countFirstUse(Taxonomy.click, words.clubInfoScreen, words.inviteButtonScreen);
  /**
   * The size of the club goes along as text in `attribute`; without a current club it is '0'.
   */
  static trackGuildHubInviteButtonClicked = () =>
    count({
      counter: clubs,
      kingdom: Taxonomy.invite,
      phylum: words.chatScreen,
      value: ownId(),
      attribute: String(store()?.currentGuild?.memberCount ?? 0),
    });
  static trackSendInviteInfoButtonClicked = () => countFirstUse(Taxonomy.click, words.inviteScreen, words.infoButton);
  static trackSendInviteInfoTooltipViewed = () => countFirstUse(Taxonomy.view, words.inviteScreen, words.infoTooltip);
  /**
   * `genus` is the number of players as text, so three invited at once make one count with '3',
   * not three counts.
   */
  static trackSendInviteButtonClicked = (family: string, players: number) =>
    count({
      counter: clubs,
      kingdom: Taxonomy.click,
      phylum: words.inviteSentSource,
      class: words.sendButton,
      family,
      genus: String(players),
      value: ownId(),
    });
  static trackInviteSentDialogContinueClicked = () => countInviteSent(Taxonomy.continue);
  static trackInviteSentDialogDismissClicked = () => countInviteSent(Taxonomy.dismiss);
  static trackSingleInviteCapLimitTooltip = () =>
    count({
      counter: clubs,
      kingdom: Taxonomy.click,
      phylum: words.plusButton,
      class: words.singleInviteCapLimitTooltip,
      genus: String(store()?.guildInvites.maxGuildInvites),
      value: ownId() ?? '',
    });
  static trackSearchPlayerNotFoundViewed = (searchText: string) =>
    count({
      counter: clubs,
      kingdom: Taxonomy.view,
      phylum: words.searchPlayer,
      class: words.inviteScreen,
      family: words.notFound,
      genus: searchText,
      value: ownId(),
    });
  /**
   * `value` is the club of the invitation. 'join' with the invite phylum separates this from joins
   * counted by trackOpenGuildJoin, which have 'open' there.
   */
  static trackJoinFromInvite = (guildId: string) =>
    count({ counter: clubs, kingdom: words.join, phylum: Taxonomy.invite, value: guildId });

  // One of its members. Ids are those of accounts.

  static trackOpenContextMenu = (memberId: number) =>
    count({
      counter: clubs,
      kingdom: words.openContextMenu,
      phylum: words.memberRosterScreen,
      family: String(memberId),
      value: ownId(),
    });
  /**
   * The helper wants the member before the club, the reverse of this method's own parameters. Both
   * are strings, so the type checker would not notice a swap.
   */
  static trackViewProfileButtonClick = (guildId: string, memberId: string) =>
    countMenuClick(words.viewProfile, memberId, guildId);
  static trackReportButtonClick = (guildId: string, memberId: string) =>
    countMenuClick(words.report, memberId, guildId);
  static trackBlockButtonClick = (guildId: string, memberId: string) => countMenuClick(words.block, memberId, guildId);
  static trackUnblockButtonClick = (guildId: string, memberId: string) =>
    countMenuClick(words.unblock, memberId, guildId);
  /**
   * Leaves out the helper's third argument, so the player's own club is filled in. The id arrives
   * as a number and is turned into text for `family`.
   */
  static trackPromoteToOfficerClick = (memberId: number) => countMenuClick(words.promoteToOfficer, String(memberId));
  static trackDemoteOfficerClick = (memberId: number) => countMenuClick(words.demoteOfficer, String(memberId));
  /** `ofClass` of these: seen, pressed or closed. */
  static trackPromoteToOfficerSuccessScreen = (memberId: number, ofClass: string) =>
    countRoleScreen(words.officerPromoted, memberId, ofClass);
  /**
   * `ofClass` ends up as the kingdom here, not as the class; see countRoleScreen.
   */
  static trackOfficerDemotionConfirmation = (memberId: number, ofClass: string) =>
    countRoleScreen(words.demotionConfirmation, memberId, ofClass);
  static trackDemoteOfficerSuccessScreen = (memberId: number, ofClass: string) =>
    countRoleScreen(words.officerDemoted, memberId, ofClass);

  /**
   * The parameter hides the imported `count` within this method. Going through countFirstUse
   * avoids the clash, as that function still sees the import.
   */
  static trackTrophySummaryOverlayView = (count: string) =>
    countFirstUse(Taxonomy.view, words.trophySummaryOverlay, count);
  /**
   * A missing `isByButton` counts as a dismissal, so only the button's own handler needs to pass
   * true.
   */
  static trackTrophySummaryOverlayDismiss = (isByButton?: boolean) =>
    countFirstUse(isByButton ? Taxonomy.click : Taxonomy.dismiss, words.trophySummaryOverlay);
  static trackTrophySummaryOverlayHowToEarnClick = () =>
    count({
      counter: clubs,
      kingdom: Taxonomy.click,
      phylum: words.trophySummaryOverlay,
      class: words.howToEarnTrophy,
      family: words.trophySourceScreen,
    });

  static trackSelectNewLeaderDialogViewed = () => countFirstUse(Taxonomy.view, words.selectLeader);
  static trackSelectNewLeaderDialogDismiss = () => countFirstUse(Taxonomy.dismiss, words.selectLeader);
  /**
   * `class` is the leader who steps back and `family` the one chosen to follow, as the caller
   * orders them. `value` is the club.
   */
  static trackSelectNewLeaderDialogClicked = (leaderId: string, nextId: string) =>
    count({
      counter: clubs,
      kingdom: Taxonomy.click,
      phylum: words.selectLeader,
      class: leaderId,
      family: nextId,
      value: ownId(),
    });
}

/**
 * Both answers to the dialog are clicks by their kingdom; the caller's `ofClass` says whether the
 * player went on or closed it.
 */
const countInviteSent = (ofClass: string) =>
  count({ counter: clubsDialog, kingdom: Taxonomy.click, phylum: words.inviteSent, class: ofClass, value: ownId() });
/**
 * The default is worked out at each call, not once at loading, so it follows the store. It also
 * steps in when a caller passes undefined explicitly.
 */
const countMenuClick = (kingdom: string, memberId: string, value = ownId()) =>
  count({ counter: clubs, kingdom, phylum: words.contextMenu, class: Taxonomy.click, family: memberId, value });
/**
 * Puts what happened into the kingdom and the screen into the phylum, and leaves `class` unset.
 * This is the reverse of countMenuClick, where the kingdom is the menu's entry.
 */
const countRoleScreen = (phylum: string, memberId: number, ofClass: string) =>
  count({ counter: clubsDialog, kingdom: ofClass, phylum, family: String(memberId), value: ownId() });
/**
 * Keeps no record of earlier calls: each call is counted, so a caller that wants a single count
 * must see to that itself. `family` is added only when there is one, such as '2' for the second
 * panel; otherwise the key is absent altogether, while a missing `class` stays as an undefined
 * key.
 */
const countFirstUse = (kingdom: string, phylum: string, ofClass?: string, family?: string) =>
  count({ counter: clubs, kingdom, phylum, class: ofClass, ...(family && { family }), value: ownId() });
