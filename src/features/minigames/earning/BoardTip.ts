import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { loadedWithTexts } from '@/core/text/translations';
import { comesTrue } from '@/core/utils/comesTrue';
import type { GameModel } from '@/features/games';
import type { MinigameEvent } from '../models/MinigameEvent';
import type { MinigameEventsUIStore } from '../stores/MinigameEventsUIStore';

/** How often the board explains points on tiles: each time it says a little more. */
export const kBoardTips = 3;

/** Tiles are looked at as a game opens, at the same moment as this is asked. */
const kUntilTilesAreKnown = kSecondInMillis;

/** The tip above the player's tiles. */
export class BoardTip {
  constructor(
    private readonly screens: MinigameEventsUIStore,
    private readonly minigameEventsStore = inject(DomainStoreTypes.MinigameEvents),
  ) {}

  private get game(): GameModel | undefined {
    return DependencyContainer.find(ScreenStoreTypes.Gameboard)?.attachedGame;
  }

  /** In a game whose tiles can carry points, on the player's turn. */
  private get canCome(): boolean {
    const { game, screens } = this;
    if (!game?.isLocalPlayersTurn || !this.minigameEventsStore.isEnabled) return false;
    const isOpen = screens.hasSeenStartOfEventDialog && screens.gameboardEarnEventPointTooltipFTUEState < kBoardTips;
    return isOpen && this.isDooberEnabledForGame(game);
  }

  /** An event has odds for this kind of game. */
  isDooberEnabledForGame({ gameType }: GameModel): boolean {
    const { minigameEvents } = this.minigameEventsStore;
    return minigameEvents.some(
      ({ eventDooberId }) =>
        eventDooberId && this.minigameEventsStore.getTileEventPointsProbability(eventDooberId, gameType),
    );
  }

  /** Observable. */
  get isDue(): boolean {
    return this.canCome && this.eventOnTiles !== undefined;
  }

  /** The one whose points the board shows, or else the first whose points lie on one of the player's tiles. */
  private get eventOnTiles(): MinigameEvent | undefined {
    const tiles = this.game && this.minigameEventsStore.getTileEventPointsFromGameModel(this.game);
    const isOnTile = ({ eventDooberId = '' }: MinigameEvent) =>
      Object.values(tiles ?? {}).some(points => (points[eventDooberId] ?? 0) > 0);
    const shown = this.screens.eventOnBoard;
    return shown && isOnTile(shown) ? shown : this.minigameEventsStore.minigameEvents.find(isOnTile);
  }

  readonly shouldShow = async (): Promise<boolean> => {
    const { game } = this;
    const popupEvents = DependencyContainer.find(ScreenStoreTypes.PopupEvents);
    if (game && popupEvents?.hasExplained(game.id)) return false;
    if (this.canCome) await comesTrue(() => this.isDue, kUntilTilesAreKnown);
    return this.isDue;
  };

  readonly show = async (): Promise<void> => {
    const event = this.isDue ? this.eventOnTiles : undefined;
    if (!event) return;
    this.screens.incrementGameboardTooltipFTUECounter();
    const { showBoardTip } = await loadedWithTexts(import('./showBoardTip'));
    showBoardTip(event, this.screens.gameboardEarnEventPointTooltipFTUEState);
  };
}
