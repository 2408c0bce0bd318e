/*
 * Answers two requests of the native board: which drawn tiles to mark, and what a played word has
 * earned. Both handlers wait for the screen store, let the events store do the calculation, log
 * the outcome and reply in a `finally` block under the request's callback id. A draw is answered
 * with tile ids mapped to the event's doober id. A play is answered with the earnings, after the
 * reward moment if there is one.
 */
import type { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import type { RNGameboardBridge } from '@/core/bridge/RNGameboardBridge';
import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { nativeModule } from '@/core/native/nativeModule';
import { LogServiceLevel } from '@/core/remote-logs/LogServiceLevel';
import { LogSource } from '@/core/remote-logs/LogSource';
import { loadedWithTexts } from '@/core/text/translations';
import type { DialogRequestParams } from '@/ui/dialog/stack/DialogRequestParams';
import type { EarningsByPoint } from '../models/TileDooberEarnings';
import { failureText } from '../stores/EventLogs';
import type { MinigameEventsUIStore } from '../stores/MinigameEventsUIStore';
import { MinigameEventsTaxonomy } from '../taxonomy/MinigameEventsTaxonomy';
import type { BoardTile } from './TileRolls';

/** Where a tile lies, in shares of the board's area, from its left and lower edges. */
interface TileRect {
  readonly left: number;
  readonly bottom: number;
  readonly width: number;
  readonly height: number;
}
/**
 * The place on the board travels with the request to the reward moment. The calculation is given
 * the same tiles.
 */
export interface PlayedTile extends BoardTile {
  readonly rect: TileRect;
}

/**
 * `callbackId` ties the reply to its request. Without `componentProps` a draw rolls nothing, while
 * a play throws inside its `try` and is answered with an empty object.
 */
interface BoardRequest<Props> {
  readonly callbackId: string;
  readonly componentProps?: Props;
}
type DrawRequest = BoardRequest<{ readonly gameId: number; readonly tiles: readonly BoardTile[] }>;
export interface PlayRequest extends BoardRequest<{
  readonly gameId: number;
  readonly userId: number;
  readonly tiles: readonly PlayedTile[];
}> {
  readonly dialogParams?: DialogRequestParams;
}

/** How many tiles of each draw carry points for certain, until the board has first explained them. */
const kGuaranteedTileDooberCount = 2;

/**
 * Repeated calls share one loaded module, so a load started at a draw shortens the wait after the
 * word.
 */
const loadMoment = () => loadedWithTexts(import('./showRewardMoment'));

/** The native board asks which tiles carry points and what a word has earned. It waits, so there is always an answer. */
export class BoardRequests {
  constructor(
    private readonly screens: MinigameEventsUIStore,
    private readonly minigameEventsStore = inject(DomainStoreTypes.MinigameEvents),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  /**
   * An arrow function in a field, so it can be handed over as a listener without losing `this`.
   * `tiles` is declared outside the `try`, so the reply holds what was reached: empty if the roll
   * fails, but complete if just the logging after it does.
   */
  readonly handleTileDraw = async (request: DrawRequest): Promise<void> => {
    const gameId = request.componentProps?.gameId;
    let tiles: Readonly<Record<string, string>> = {};
    try {
      // `rollFor` reads flags of this store, so rolling earlier could act on values that are not
      // ready.
      await this.screens.whenInitialized;
      const result = await this.rollFor(request);
      tiles = this.tilesToShow(result);
      // The moment after a word is wanted at once then.
      if (Object.keys(tiles).length > 0) void loadMoment().catch(() => {});
      this.log(LogSource.MinigameDrawTiles, () => ({
        drawnTiles: request,
        result,
        returnedResults: { gameId, tiles },
      }));
    } catch (error) {
      this.report('handleTileDraw', LogSource.MinigameDrawTiles, error, { drawnTiles: request });
    } finally {
      answer(request, { gameId, tiles });
    }
  };

  /**
   * Undefined means that no roll was made, because the request has no props or the start dialog
   * has not been seen. `tilesToShow` turns that into no tiles.
   */
  private async rollFor({ componentProps }: DrawRequest) {
    const { debugGuaranteedTileDoobers, gameboardEarnEventPointTooltipFTUEState: explained } = this.screens;
    if (!componentProps || !this.screens.hasSeenStartOfEventDialog) return undefined;
    // Gives 2 while the tooltip state is still 0 or the debug switch is on, and 0 otherwise.
    const guaranteed = explained === 0 || debugGuaranteedTileDoobers ? kGuaranteedTileDooberCount : 0;
    const { gameId, tiles } = componentProps;
    return this.minigameEventsStore.calculateTileEventPointsAndPersist(gameId, tiles, guaranteed);
  }

  /** The board shows the points of one event alone. */
  private tilesToShow(result: Awaited<ReturnType<typeof this.rollFor>>): Readonly<Record<string, string>> {
    const eventDooberId = this.screens.eventOnBoard?.eventDooberId;
    // A roll that was skipped or answered with a string has no tiles to show, and neither has a
    // board without an event.
    if (typeof result !== 'object' || !eventDooberId) return {};
    // Keeps tiles with more than zero points for this event, then sends its id and not the amount.
    // With the id 'x', { 90: { x: 2 }, 93: { y: 1 } } becomes { 90: 'x' }.
    const shown = Object.entries(result.tiles).filter(([, points]) => (points[eventDooberId] ?? 0) > 0);
    return Object.fromEntries(shown.map(([tileId]) => [tileId, eventDooberId]));
  }

  readonly handleTilePlay = async (request: PlayRequest): Promise<void> => {
    let earnings: EarningsByPoint | undefined;
    try {
      await this.screens.whenInitialized;
      const { gameId, tiles, userId } = request.componentProps!;
      // Words of other users are not calculated. Their request leaves `earnings` undefined and
      // gets an empty reply.
      if (userId === this.userStore.currentUserId) {
        earnings = await this.minigameEventsStore.calculateResourceEarnedAndNotifyServer(gameId, tiles);
      }
      // A word without earnings counts as shown and is logged. One whose moment was left out is
      // not logged, but is still answered with its earnings.
      const isShown = !earnings || (await this.celebrate(request, earnings));
      if (isShown) {
        const pointsResourcesCalculations = earnings;
        this.log(LogSource.MinigamePlayTiles, () => ({ playedTiles: request, pointsResourcesCalculations }));
      }
    } catch (error) {
      this.report('handleTilePlay', LogSource.MinigamePlayTiles, error, { playedTiles: request });
    } finally {
      // Earnings that were calculated before a failure in the moment are still sent, since they
      // were assigned before it began.
      answer(request, earnings ?? {});
    }
  };

  /** Settles when the moment over the board has passed. False where it is left out. */
  private async celebrate(request: PlayRequest, earnings: EarningsByPoint): Promise<boolean> {
    // Comes before the checks, so earning is marked even when the points belong to an event that
    // is not on the board.
    this.screens.markEarnedEventPoints();
    const event = this.screens.eventOnBoard;
    // Earnings can cover several events, but just the one on the board is celebrated. The reply
    // still carries them all.
    const earned = Object.values(earnings).find(each => each.minigameChallengeId === event?.challengeId);
    if (!event || !earned) return true;
    MinigameEventsTaxonomy.trackDooberMeterData(earned);
    const board = DependencyContainer.get(ScreenStoreTypes.Gameboard);
    const boards = DependencyContainer.find(DomainStoreTypes.MinigameEventsGame);
    const { pointsEarned } = earned;
    // Stands after the tracking, so a moment that is left out is tracked all the same. Without a
    // board store the check is skipped and the moment is shown.
    if (boards?.incrementAndCheckIsDeescalated(event.challengeId, pointsEarned, board.attachedGameType)) return false;
    const { showRewardMoment } = await loadMoment();
    await showRewardMoment(earned, request);
    return true;
  }

  /**
   * `data` is a function, so nothing is put together when the events are not enabled.
   */
  private log(source: LogSource, data: () => object): void {
    if (this.minigameEventsStore.isEnabled) this.minigameEventsStore.logToCentral(source, LogServiceLevel.Info, data);
  }

  /**
   * Unlike `log`, this does not ask whether events are enabled, so failures are passed on either
   * way. The request goes along with the error's text.
   */
  private report(step: string, source: LogSource, error: unknown, data: object): void {
    this.loggingService.error(`MinigameEventsUIStore.${step}`, error);
    this.minigameEventsStore.logToCentral(source, LogServiceLevel.Error, () => ({
      ...data,
      error: failureText(error),
    }));
  }
}

/**
 * If the native module or its callback is absent, the reply is dropped quietly. This runs in
 * `finally`, where throwing would reject the handler.
 */
const answer = ({ callbackId }: BoardRequest<unknown>, reply: object): void =>
  nativeModule<RNGameboardBridge>('RNGameboardBridge')?.callback?.(callbackId, JSON.stringify(reply));

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.MinigameEventsOnDraw]: [request: DrawRequest];
    [HybridAppEvents.MinigameEventsOnPlay]: [request: PlayRequest];
  }
}
