import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import type { GuildAnswer } from '../models/guildAnswers';
import { InviteStatus } from '../models/guildNames';
import { GuildsUtils, kDefaultGuildIcon } from '../models/GuildsUtils';
import type { ClubMark } from '../stores/ClubMarks';
import { showDebugConfirmDialog, showDebugIdSelector, showDebugTextsSelector } from './debugDialogs';
import { findLeagueScreens, findSharedGoals, findTrophyScreens } from './debugNeighbours';

const firstUse: readonly ClubMark[] = [
  'hasSeenGuildsIntroMainFTUE',
  'hasSeenGuildsIntroSlidesFTUE',
  'hasSeenPromotionCelebration',
  'hasSeenOfficerPromotion',
  'hasSeenJoinWelcomeOverlay',
  'hasSeenChatTooltip',
  'hasSeenCommunityGuidelineFTUE',
  'hasSeenInfoTooltip',
  'hasSeenContextMenuFTUE',
  'hasSeenCreateCelebration',
  'hasSeenEditTooltip',
  'hasSeenLeaderOfficerFTUE',
];

const store = () => DependencyContainer.get(DomainStoreTypes.Guilds);
const service = () => DependencyContainer.get(ServiceTypes.Guilds);
const playerId = () => DependencyContainer.get(DomainStoreTypes.Login).currentUserPlid;

/** Says what the server has answered. The app then looks where the player is. */
async function tell(answer: Promise<GuildAnswer | undefined>): Promise<void> {
  const { code } = (await answer.catch(() => undefined)) ?? {};
  if (code !== undefined) showDebugConfirmDialog(code);
  await store().setupCurrentUserGuild();
}

/** Changes clubs on the server, and forgets what the player has been shown of them. */
export class DebugMenuSectionGuilds {
  static createSection(): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Guilds');
    const add = (title: string, onPress: () => unknown) => section.addCellModel({ title, onPress });
    const addForMembers = (title: string, act: (guildId: string) => unknown) =>
      add(title, () => {
        const { currentGuild } = store();
        return currentGuild ? act(currentGuild.guildId) : undefined;
      });
    add('Create Guild', () => playerId() && showDebugTextsSelector(this.create, 'Create Guild:'));
    add('Reset Guild FTUEs', () => {
      const screens = DependencyContainer.get(ScreenStoreTypes.Guilds);
      for (const mark of firstUse) screens.reset(mark);
    });
    add('Reset Guild Leaderboard FTUEs', () => {
      const screens = findLeagueScreens();
      screens?.debugResetGuildLeaderboardIntroSeen();
      screens?.debugResetGuildLeaderboardTrophySeen();
      screens?.debugResetGuildLeaderboardLeagueSeen();
      screens?.debugResetGuildTrophyBoostFTUESeen();
      screens?.debugResetLeaderboardScrollAnimationSeen();
    });
    add('Unmark Trophy Boost Seen', () => findTrophyScreens()?.debugUnmarkBoostSeen());
    addForMembers('Accept Join Request', guildId => {
      const accept = (id: number) => tell(service().acceptOrDeclineRequestToJoinGuild(String(id), guildId, true));
      showDebugIdSelector(accept, 0, 'Enter playerId to accept request:');
    });
    add('Join Guild by ID', () => {
      const join = (id: number) =>
        tell(service().acceptOrDeclineRequestToJoinGuild(store().accountId, String(id), true));
      if (!store().hasCurrentGuild) showDebugIdSelector(join, 0, 'Enter guildId to accept invite:');
    });
    addForMembers('Delete Guild', guildId =>
      showDebugConfirmDialog('Just press OK to confirm delete Guild', () =>
        tell(service().deleteGuild(store().accountId, guildId)),
      ),
    );
    addForMembers('Leave Guild', guildId =>
      showDebugConfirmDialog('Just press OK to confirm leaving Guild', () => {
        const { accountId, isCurrentGuildLeader } = store();
        return tell(service().removePlayerFromGuild(accountId, guildId, isCurrentGuildLeader));
      }),
    );
    addForMembers('Shared Goal: Half Done', () => this.setGoal(68, -1));
    addForMembers('Shared Goal: Complete', () => {
      const milestones = findSharedGoals()?.milestoneConfig?.milestones ?? [];
      const last = milestones.at(-1);
      if (last) this.setGoal(last.threshold, milestones.length - 2);
    });
    return section;
  }

  private static readonly create = async (name: string, description: string, status: string): Promise<void> => {
    const inviteStatus = Object.hasOwn(InviteStatus, status)
      ? InviteStatus[status as keyof typeof InviteStatus]
      : InviteStatus.Closed;
    const { kInternationalCountryCode } = GuildsUtils;
    const details = [name, description, inviteStatus, kDefaultGuildIcon, kInternationalCountryCode] as const;
    const answer = await service()
      .createGuild(String(playerId()), ...details)
      .catch(() => undefined);
    const result = answer?.data
      ? `Guild created - ${answer.data.guildId}`
      : answer
        ? `${answer.status?.toUpperCase()}\n${answer.code}`
        : 'Guild Creation Failed!';
    showDebugConfirmDialog(result);
    await store().setupCurrentUserGuild();
  };

  /** `lastClaimed`: the index of a milestone, or -1. */
  private static setGoal(progress: number, lastClaimed: number): void {
    const goals = findSharedGoals();
    if (!goals) return;
    goals.isDebugModeEnabled = true;
    if (!goals.hasCurrentUserParticipated) goals.debugSetCurrentUserParticipation(10);
    goals.debugSetSharedGoalProgressLocally(progress);
    goals.debugSetupCompletedMilestoneTimestamps();
    goals.debugSetUserLastClaimedMilestoneCompletionTimestamp(lastClaimed);
  }
}
