import { inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kHourInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { CasualGameEvent } from '../models/CasualGameEvent';
import { opensAt } from '../models/gameData';
import { CasualGameEventState } from '../models/CasualGameEventState';
import type { CasualGameEventStore } from './CasualGameEventStore';
import type { ProgressRecords } from './ProgressRecords';

/** Opens the next puzzles of an event: a phase before its time, or a set of bonus puzzles. All answer whether they are open. */
export class PuzzleSets {
  constructor(
    private readonly store: CasualGameEventStore,
    private readonly records: ProgressRecords,
    private readonly casualGameService = inject(ServiceTypes.CasualGame),
  ) {}

  readonly openPaid = async (event: CasualGameEvent): Promise<boolean> => {
    const state = this.store.casualGameEventState(event);
    const isSamePlayer = samePlayer();
    let isOpen = false;
    if (state === CasualGameEventState.UnlockForSale) isOpen = await this.openPhase(event);
    if (state === CasualGameEventState.BonusForSale) isOpen = await this.openBonus(event, true);
    if (isOpen && isSamePlayer()) this.store.markPaid(event, false);
    return isOpen;
  };

  /** The server opens the phase, so that it is open on all devices. */
  private async openPhase(event: CasualGameEvent): Promise<boolean> {
    const { currentPuzzle, gameDataWithNextPhase, id } = event;
    if (!currentPuzzle || !gameDataWithNextPhase) return false;
    const record = { challenge_id: id, goal_number: 0, score: 0, status: currentPuzzle.status };
    await this.records.send({ ...record, game_data: gameDataWithNextPhase });
    return event.isNextPuzzleAvailable;
  }

  /** When the next set of bonus puzzles is free, on the server's clock. Never without a last puzzle. */
  readonly nextFreeSetAt = ({ puzzles }: CasualGameEvent): number => {
    const last = puzzles.at(-1);
    return last ? opensAt(last) + this.store.ivraPuzzleConfig.phaseDurationHours * kHourInMillis : Infinity;
  };

  /** Opens one set after each wait. */
  readonly openFree = async (event: CasualGameEvent): Promise<boolean> => {
    const isDue = () =>
      this.store.isBonusPuzzleEnabled && this.isBonusForSale(event) && TimeUtils.serverTime > this.nextFreeSetAt(event);
    return isDue() && this.openBonus(event, false, isDue);
  };

  readonly openBonus = async (event: CasualGameEvent, isPaid: boolean, isWanted = () => true): Promise<boolean> => {
    const isSamePlayer = samePlayer();
    const isForSale = () => this.isBonusForSale(event) && isWanted();
    if (!isForSale()) return false;
    const anchorWord = event.currentPuzzle?.anchorWord;
    const set = await this.records.inOrder(event.id, async () =>
      // The request before it may have brought them.
      isForSale() ? this.casualGameService.unlockBonusPuzzle(event.id, anchorWord ? [anchorWord] : [], isPaid) : null,
    );
    if (!isSamePlayer()) return false;
    if (set) event.appendBonusPuzzles(set.puzzles);
    return set !== null || event.isNextPuzzleAvailable;
  };

  private isBonusForSale(event: CasualGameEvent): boolean {
    return this.store.casualGameEventState(event) === CasualGameEventState.BonusForSale;
  }
}
