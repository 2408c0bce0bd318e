import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { comesTrue } from '@/core/utils/comesTrue';
import { GameOpening, QuickPlayEventsTaxonomy, QuickPlayGame } from '@/features/quick-play';
import type { ContentSurfacingController } from '@/ui/dialog/stack/ContentSurfacingController';
import { hasBegun } from '../models/RivalsGameRecord';
import { WordRivalsFlowState } from '../models/rivalsWords';
import type { RivalWish } from '../stores/WordRivalsStore';

/** How long both players are in view, in milliseconds. */
const kMeeting = 4000;
/** The board may take a moment until it stands. */
const kPatience = 5 * kSecondInMillis;

export const rivalsDialogs = () => loadedWithTexts(import('../dialogs/rivalsDialogs'));

/** From the paid ticket to the board. Until the game begins the player can turn back. */
export class WayToBoard {
  private isOver = false;
  /** The server is beginning the game and takes the ticket: there is no way back. */
  private isBeginning = false;
  private announcement: ContentSurfacingController | undefined;
  /** Says why there is no game. Nothing where the player has turned back. */
  tellWhy: (() => Promise<void>) | undefined;
  private readonly wordRivalsStore = DependencyContainer.get(DomainStoreTypes.WordRivals);

  async go(challengeId: number, wish: RivalWish): Promise<GameOpening> {
    const dialogs = await rivalsDialogs();
    if (this.isOver) return GameOpening.Failed;
    this.announcement = wish.isRunning ? dialogs.showLoading() : dialogs.announce(this.turnBack);
    // A link closes all dialogs.
    void this.announcement.whenDismissed.then(this.turnBack);
    try {
      const opening = await this.findRival(challengeId, wish);
      if (opening === GameOpening.Failed && !this.isOver) this.tellWhy = dialogs.tellThatNobodyCame;
      return opening;
    } catch (error) {
      if (!this.isOver) this.tellWhy = () => dialogs.tellFailure(error);
      return GameOpening.Failed;
    } finally {
      this.isOver = true;
      void this.announcement.dismiss();
    }
  }

  readonly turnBack = (): void => {
    if (this.isOver || this.isBeginning) return;
    this.isOver = true;
    void this.announcement?.dismiss();
    if (this.wordRivalsStore.state === WordRivalsFlowState.LookingForMatch) void this.wordRivalsStore.leave();
  };

  private async findRival(challengeId: number, wish: RivalWish): Promise<GameOpening> {
    const { wordRivalsStore } = this;
    await wordRivalsStore.join(challengeId, wish);
    const { game } = wordRivalsStore;
    if (this.isOver || !game) return GameOpening.Failed;
    const isNew = !hasBegun(game);
    if (isNew) {
      QuickPlayEventsTaxonomy.trackSOGMatched(QuickPlayGame.WordRivals.gameType, game.opponent?.id ?? 0, game.id);
      await TimeUtils.sleep(kMeeting);
    }
    if (this.isOver) return GameOpening.Failed;
    this.isBeginning = true;
    await wordRivalsStore.start();
    // The player has signed out.
    if (wordRivalsStore.gameId !== game.id) return GameOpening.Failed;
    await this.openBoard(game.id);
    return isNew ? GameOpening.Begun : GameOpening.Rejoined;
  }

  private async openBoard(gameId: number): Promise<void> {
    const gameboardStore = DependencyContainer.get(ScreenStoreTypes.Gameboard);
    const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
    DependencyContainer.get(DomainStoreTypes.Game).openGame(gameId);
    const isThere = () => navigationService.isOnGameboard && gameboardStore.attachedGameId === gameId;
    await comesTrue(isThere, kPatience);
  }
}
