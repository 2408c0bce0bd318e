import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { loadedWithTexts } from '@/core/text/translations';
import { ClubDialog } from '../controls/ClubDialog';
import type { GuildModel } from '../models/GuildModel';
import { GuildRole, InviteStatus } from '../models/guildNames';
import { findLeagues, hasLeagues } from '../neighbours';
import { GuildsTaxonomy } from '../taxonomy/GuildsTaxonomy';

/** Leads players out of their club. */
export class LeaveFlow {
  constructor(private readonly guildsStore = inject(DomainStoreTypes.Guilds)) {}

  /**
   * Asks first, and hands the club over where its leader goes. Answers whether the player has left. `next` is the club for
   * which they do.
   */
  readonly leaveCurrentGuild = async (next?: GuildModel): Promise<boolean> => {
    const isSamePlayer = samePlayer();
    try {
      return (await this.leadOut(next)) && isSamePlayer();
    } catch (error) {
      // The next player has failed at nothing.
      if (isSamePlayer()) throw error;
      return false;
    }
  };

  private async leadOut(next: GuildModel | undefined): Promise<boolean> {
    const { currentGuild } = this.guildsStore;
    if (!currentGuild || !(await this.confirm(currentGuild, next))) return false;
    if (currentGuild !== this.guildsStore.currentGuild) return !this.guildsStore.hasCurrentGuild;
    if (this.guildsStore.isCurrentGuildLeader && currentGuild.memberCount > 2) {
      const heir =
        (await this.chooseLeader(currentGuild)) ?? longestServingOfficer(currentGuild, this.guildsStore.accountId);
      if (currentGuild !== this.guildsStore.currentGuild) return !this.guildsStore.hasCurrentGuild;
      // Where the club cannot be handed over, its leader stays. On another device that may have been done already.
      if (heir && this.guildsStore.isCurrentGuildLeader) await this.guildsStore.promotePlayerToLeader(heir);
    }
    await this.guildsStore.leaveCurrentGuild();
    return true;
  }

  private async confirm(guild: GuildModel, next: GuildModel | undefined): Promise<boolean> {
    const leave = () => {
      GuildsTaxonomy.trackLeaveDialogLeaveClick();
      controller.setResult(true);
    };
    const controller = DependencyContainer.get(ScreenStoreTypes.Dialog).show<boolean>(() => (
      <ClubDialog
        title={sprintf(loc('guilds_leave_dialog_title'), guild.name)}
        message={this.describe(guild, next)}
        buttonText={loc('guilds_leave_dialog_button')}
        onPress={leave}
        onClosePress={GuildsTaxonomy.trackLeaveDialogDismissClick}
      />
    ));
    const leagues = DependencyContainer.find(DomainStoreTypes.GuildsLeaderboard);
    GuildsTaxonomy.trackLeaveDialogViewed(
      leagues?.currentMemberGuildLeaderboardScore,
      leagues?.currentGuildLeaderboardScore,
    );
    await controller.whenDismissed;
    return controller.result === true;
  }

  private describe({ memberCount }: GuildModel, next: GuildModel | undefined): string {
    const role = this.guildsStore.isCurrentGuildLeader ? 'leader' : 'member';
    const key = role === 'leader' && memberCount <= 1 ? 'guilds_leave_dialog_message_leader_last_member' : '';
    const usual = `${hasLeagues() && role === 'member' ? 'guilds_leaderboard' : 'guilds'}_leave_dialog_message_${role}`;
    if (!next) return loc(key || usual);
    // The members of a closed one may say no, unless they have invited the player.
    const isClosed = next.inviteStatus === InviteStatus.Closed && !this.guildsStore.hasBeenInvitedByGuild(next.guildId);
    const outlook = sprintf(loc(`guilds_leave_dialog_message_${isClosed ? 'closed' : 'next'}`), next.name);
    return `${loc(key || usual)} ${outlook}`;
  }

  /** Nothing where the player closes the dialog. */
  private async chooseLeader(guild: GuildModel): Promise<string | undefined> {
    const isAnybodyUnknown = this.guildsStore.getGuildMembers(guild).length < guild.memberUserPlids.length;
    if (isAnybodyUnknown) await this.guildsStore.fetchPlayersInGuild(guild).catch(() => {});
    const board = (await findLeagues()?.fetchGuildMemberLeaderboard(guild)) ?? undefined;
    const { getGuildMembersSortedByTrophyCount } = DependencyContainer.get(ScreenStoreTypes.Guilds);
    const members = getGuildMembersSortedByTrophyCount(guild, board).filter(({ isCurrentUser }) => !isCurrentUser);
    if (members.length === 0) return undefined;
    const { askForNextLeader } = await loadedWithTexts(import('../own/menu/GuildsLeaderSelectionDialog'));
    return askForNextLeader(members, board);
  }
}

/** The server chooses where there is none. */
function longestServingOfficer({ members = [] }: GuildModel, leaderId: string): string | undefined {
  const officers = members.filter(({ playerId, roles }) => roles.includes(GuildRole.Officer) && playerId !== leaderId);
  return officers.toSorted((one, other) => one.joinDate - other.joinDate)[0]?.playerId;
}
