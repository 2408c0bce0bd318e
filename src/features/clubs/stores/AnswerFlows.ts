import { observable, runInAction } from 'mobx';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import type { ConversationMessageModel } from '@/features/chat';
import { UserGroup } from '@/features/players';
import { showErrorDialog } from '@/ui/dialog/error/showErrorDialog';
import { GuildRefusal } from '../models/guildAnswers';
import { kAutoDismissTooltipTime } from '../models/kAutoDismissTooltipTime';
import { GuildsTaxonomy } from '../taxonomy/GuildsTaxonomy';
import type { GuildsUIStore } from './GuildsUIStore';

/** The request has been withdrawn, or the player has found another club. */
const ineligible: readonly unknown[] = ['PLAYER_WAS_NOT_REQUESTED', 'PLAYER_IN_ANOTHER_GUILD'];

const showError = (errorObject: unknown, debugMessage: string): void =>
  void showErrorDialog({ errorObject, debugMessage, loggingTag: 'GuildsUIStore' });

/** Answers those who would like to join the club, or to play with somebody there. */
export class AnswerFlows {
  /** Players whose request is being answered, by account id. */
  readonly answeredPlayers = observable.set<string>();

  constructor(
    private readonly store: GuildsUIStore,
    private readonly guildsStore = inject(DomainStoreTypes.Guilds),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {}

  forgetPlayer(): void {
    this.answeredPlayers.clear();
  }

  /** Fails where the player cannot come in: their button says why. */
  readonly acceptJoinRequest = async (playerId: string): Promise<void> => {
    const { currentGuild, isGuildFull } = this.guildsStore;
    if (currentGuild && isGuildFull(currentGuild)) throw new Error('GUILD_IS_FULL');
    try {
      await this.answer(playerId, true);
    } catch (error) {
      if (!(error instanceof GuildRefusal) || !ineligible.includes(error.code)) {
        return showError(error, `Error accepting user ${playerId} to guild`);
      }
      // The tooltip stands at the request, which goes with it.
      setTimeout(() => void this.guildsStore.fetchCurrentGuildRequests().catch(() => {}), kAutoDismissTooltipTime);
      throw error;
    }
  };

  get shouldShowFirstRejectDialog(): boolean {
    return this.store.isNews('hasSeenFirstRejectDialog');
  }
  /** The first refusal explains what it means for the other one. Closing the dialog refuses nobody. */
  readonly showFirstRejectDialog = async (playerId: string): Promise<void> => {
    this.store.see('hasSeenFirstRejectDialog');
    const { askWhetherToReject } = await loadedWithTexts(import('../own/info/askWhetherToReject'));
    if (!(await askWhetherToReject())) return;
    GuildsTaxonomy.trackRejectJoinRequest(playerId);
    await this.rejectJoinRequest(playerId);
  };
  readonly onRejectPress = (playerId: string): Promise<void> =>
    this.shouldShowFirstRejectDialog ? this.showFirstRejectDialog(playerId) : this.rejectJoinRequest(playerId);

  readonly rejectJoinRequest = async (playerId: string): Promise<void> => {
    try {
      await this.answer(playerId, false);
    } catch (error) {
      showError(error, `Error rejecting user ${playerId} from guild`);
    }
  };

  private async answer(playerId: string, isAccepted: boolean): Promise<void> {
    if (this.answeredPlayers.has(playerId)) return;
    runInAction(() => this.answeredPlayers.add(playerId));
    try {
      await this.guildsStore.guildRequests.acceptOrDeclinePlayerToCurrentGuild(playerId, isAccepted);
      if (isAccepted) GuildsTaxonomy.trackAcceptJoinRequest(this.guildsStore.currentGuild?.guildId, playerId);
    } finally {
      runInAction(() => this.answeredPlayers.delete(playerId));
    }
  }

  /** Begins the game that a member has asked for. It says itself what goes wrong. */
  readonly acceptGameRequest = async (message: ConversationMessageModel) => {
    if (!this.userStore.getUserByPlid(message.plid)) {
      await this.userStore.fetchUsersAndProfilesByPlids([message.plid], UserGroup.Guilds);
    }
    const opponent = this.userStore.getUserByPlid(message.plid);
    const games = DependencyContainer.find(ScreenStoreTypes.UserGame);
    if (!opponent || !games) return undefined;
    const game = await games.startCreateGameFlow({ createType: GameCreateType.ClubRequested, opponentId: opponent.id });
    if (game) this.guildsStore.gameRequests.acceptedRequestGame(message);
    return game;
  };
}
