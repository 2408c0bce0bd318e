/*
 * Builds the notices about clubs and hands them to the store of inline notifications: an
 * invitation, a promotion to officer and the daily goal for members. The promotion checks its own
 * conditions when a message about the club comes in. The goal is split in two: `isGoalDue` only
 * reads, while `showGoal` sets the mark and shows the notice without asking those conditions
 * again, so callers have to ask first.
 */
import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { staysFor } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import type { UserModel } from '@/features/players';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import type { InlineNotificationOptions } from '@/ui/notices/InlineNotificationOptions';
import '../hub/texts/hubTexts';
import type { GuildMessage } from '../models/guildAnswers';
import type { GuildModel } from '../models/GuildModel';
import { GuildAction, GuildRole } from '../models/guildNames';
import { GuildsMainTab } from '../models/GuildsMainTab';
import { buildGuildInviteInlineNotification } from '../notices/buildGuildInviteInlineNotification';
import { GuildOfficerPromotionInlineNotification } from '../notices/GuildOfficerPromotionInlineNotification';
import { linkToClubs } from '../notices/linkToClubs';
import type { GuildsUIStore } from './GuildsUIStore';

/** What clubs tell players who are somewhere else in the app. */
export class ClubNotices {
  constructor(
    private readonly store: GuildsUIStore,
    private readonly guildsStore = inject(DomainStoreTypes.Guilds),
  ) {}

  private show(notice: InlineNotificationOptions): void {
    DependencyContainer.get(ScreenStoreTypes.InlineNotification).showInlineNotification(notice);
  }
  private get route(): NavigationRouteName | undefined {
    return DependencyContainer.get(ServiceTypes.Navigation).currentRoute;
  }

  readonly showInvitation = ({ guild, inviter }: { readonly guild: GuildModel; readonly inviter?: UserModel }): void =>
    this.show(buildGuildInviteInlineNotification(guild, inviter));

  /** Players who look at the chat are told there. */
  readonly tryShowOfficerPromotionInline = ({ action, memberData }: GuildMessage): void => {
    const { accountId, currentGuild } = this.guildsStore;
    // Role messages can concern any member and any role, so the new roles are checked here and the
    // player's id below.
    const isNews = action === GuildAction.Role && memberData?.roles?.includes(GuildRole.Officer);
    // The route and the tab must both match: with the chat selected but another screen open, the
    // notice is still shown.
    const isInChat = this.route === NavigationRouteName.Guilds && this.store.selectedTab === GuildsMainTab.Chat;
    // `accountId` is text, so the id from the message is turned into text too. If it is missing,
    // it becomes 'undefined' and the message is dropped.
    if (!currentGuild || !isNews || String(memberData?.playerId) !== accountId || isInChat) return;
    // A leader who steps back has chosen that.
    if (this.store.knownRole?.role !== GuildRole.Member) return;
    this.show({
      kind: 'news',
      uniqueIdentifier: 'GuildOfficerPromotionInlineNotification',
      callToAction: loc('guilds_officer_promotion_inline_cta'),
      onPress: linkToClubs(DeepLinkScreen.Guilds, { qv_tab: GuildsMainTab.Chat }),
      showClose: true,
      renderContent: () => <GuildOfficerPromotionInlineNotification guildName={currentGuild.name} />,
    });
  };

  /** Home tells once in each club that there is a goal for its members. Observable. */
  readonly isGoalDue = (): boolean =>
    this.route === NavigationRouteName.GameList &&
    DependencyContainer.find(ScreenStoreTypes.Popup)?.hearsEvents !== false &&
    DependencyContainer.get(ScreenStoreTypes.InlineNotification).isNewsWelcome &&
    !DependencyContainer.find(DomainStoreTypes.GuildsSharedGoals)?.isEnabled &&
    this.store.guildsSeasonPassCurrentDailyGoalDefinition !== undefined &&
    this.store.isDue('hasSeenGuildsDailyGoalInlineNotif');

  readonly showGoal = async (): Promise<void> => {
    const definition = this.store.guildsSeasonPassCurrentDailyGoalDefinition;
    const goal = definition?.personalGoalModel;
    const notices = DependencyContainer.find(ScreenStoreTypes.PersonalGoalsInline);
    const description = goal && DependencyContainer.find(ScreenStoreTypes.PersonalGoals)?.getDescriptionForGoal(goal);
    // Leaving before the mark is set keeps the notice for another time, when the goal and its
    // store are there.
    if (!goal || !notices) return;
    // Set before the wait, since `isGoalDue` asks for the same mark and could otherwise still hold
    // while the notice loads. It stays set even if the next line gives up.
    this.store.see('hasSeenGuildsDailyGoalInlineNotif');
    if (!(await staysFor(notices.loadNotice()))) return;
    const title = loc('guilds_daily_goal_inline_notification_title');
    // Without a description the button gets the title instead, while the notice itself is still
    // passed undefined.
    const button = notices.renderNoticeButton({ description: description ?? title, goal: definition });
    const { index, type } = goal;
    this.show(
      notices.createGoalNotif(title, description, ChallengeType.PersonalDailyGoal, type, index, undefined, button),
    );
  };
}
