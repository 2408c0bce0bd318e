import { observable, reaction, runInAction, when } from 'mobx';
import { createRef } from 'react';
import { DependencyContainer, DomainStoreTypes, follow, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { ApplicationState } from '@/core/life-cycle/ApplicationState';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { GuildsDailyPuzzleGameState } from '../models/puzzleNames';
import { openDictionary } from '../stores/GuessJudge';
import { showForesightTip } from './ForesightButton';
import type { PuzzleBoardHandle } from './GuildsDailyPuzzleBoard';

const { Win } = GuildsDailyPuzzleGameState;

/** The last letter has turned over by then, whether or not it has said so. */
const kEndPatience = 3 * kSecondInMillis;

/** One visit to the puzzle, from its opening to its end. */
export class PuzzleVisit {
  @observable accessor isLoading = true;
  readonly board = createRef<PuzzleBoardHandle>();

  private readonly store = DependencyContainer.get(DomainStoreTypes.GuildsDailyPuzzle);
  private readonly uiStore = DependencyContainer.get(ScreenStoreTypes.GuildsDailyPuzzle);
  private readonly guildsStore = DependencyContainer.get(DomainStoreTypes.Guilds);
  private readonly events = DependencyContainer.get(ServiceTypes.EventEmitter);
  private readonly appLifeCycleStore = DependencyContainer.get(DomainStoreTypes.AppLifeCycle);
  private readonly connectivityStore = DependencyContainer.get(DomainStoreTypes.Connectivity);
  private stops: (() => void)[] = [];
  private endTimer: ReturnType<typeof setTimeout> | undefined;
  private isOn = false;

  /** Answers what ends it. */
  readonly enter = (): (() => void) => {
    this.isOn = true;
    runInAction(() => (this.store.isOpen = true));
    const isHere = () => this.appLifeCycleStore.appState === ApplicationState.Active && this.canPlay;
    const name = 'GuildsDailyPuzzleScreen';
    this.stops = [
      follow(`${name}.open`, isHere, here => here && void this.open()),
      reaction(() => this.guildsStore.currentGuild === null, this.leaveWithClub, { name: `${name}.club` }),
      reaction(() => this.store.isPuzzleComplete, this.awaitEnd, { name: `${name}.isPuzzleComplete` }),
    ];
    this.events.addListener(AppEvents.GuildsDailyPuzzleWordFinishedAnimating, this.showEnd);
    return this.leave;
  };

  private readonly leave = (): void => {
    this.isOn = false;
    for (const stop of this.stops.splice(0)) stop();
    clearTimeout(this.endTimer);
    this.uiStore.hideSpinner();
    this.events.removeListener(AppEvents.GuildsDailyPuzzleWordFinishedAnimating, this.showEnd);
    runInAction(() => (this.store.isOpen = false));
  };

  /** The puzzle is the club's: who is removed plays it no longer. */
  private readonly leaveWithClub = (isOut: boolean): void => {
    const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
    const isOnTop = navigationService.currentRoute === NavigationRouteName.GuildsDailyPuzzle;
    if (isOut && isOnTop && !this.store.isDebugMode) navigationService.navigateBack();
  };

  private get canPlay(): boolean {
    return this.connectivityStore.isOnline || this.store.isDebugMode;
  }

  /** Also when the player comes back to it, or the line does. */
  private async open(): Promise<void> {
    const { store, uiStore } = this;
    // What was asked on the last visit, or before the player left the app, is answered first.
    await when(() => !uiStore.isWaitingForServiceCall);
    if (!this.isOn) return;
    const wasComplete = store.isPuzzleComplete;
    openDictionary();
    const logFailure = (error: unknown) => DependencyContainer.get(ServiceTypes.Logging).warn('PuzzleVisit', error);
    await Promise.all([store.generateLetterScoreMap().catch(logFailure), store.fetchOrCreateGameData()]);
    if (!this.isOn) return;
    const isFirst = this.isLoading;
    runInAction(() => (this.isLoading = false));
    if (!store.board) {
      if (this.canPlay) await uiStore.startErrorFlow();
    } else if (store.isPuzzleComplete) {
      if (isFirst || !wasComplete) await uiStore.showOldEnd(store.currentGame!);
    } else if (isFirst) await this.explain();
  }

  private async explain(): Promise<void> {
    if (!this.uiStore.hasSeenIntroMainFTUE) {
      const tour = await this.uiStore.showMainIntroFTUE();
      await tour?.whenDismissed;
      if (!this.isOn) return;
      // Where it can be read again. Then the foresight says what it does.
      const request = { bypassPopupStore: true, onDismiss: () => this.isOn && showForesightTip() };
      this.events.emitWithType(AppEvents.GuildsDailyPuzzleHeaderInfoButtonTooltip, request);
    } else showForesightTip();
  }

  private readonly awaitEnd = (isComplete: boolean): void => {
    clearTimeout(this.endTimer);
    if (isComplete) this.endTimer = setTimeout(this.showEnd, kEndPatience);
  };

  private readonly showEnd = async (): Promise<void> => {
    const { currentGame, isPuzzleComplete } = this.store;
    if (!this.isOn || !currentGame || !isPuzzleComplete || this.uiStore.isEndShown(currentGame)) return;
    clearTimeout(this.endTimer);
    await this.uiStore.showEnd(currentGame, async () => {
      if (currentGame.state === Win) await this.board.current?.startWinningWordAnimation();
    });
  };
}
