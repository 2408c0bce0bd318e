import { action, computed, observable, observableRef } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { WarmLaunchHubixOptimizations } from '@/core/experiments/optimizationNames';
import { ApplicationState } from '@/core/life-cycle/ApplicationState';
import { kDayInMillis, kHourInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { MessageType } from '@/features/chat';
import { GuildsMainTab } from '@/features/clubs';
import { WhirraCommandiPubType } from '@/net/realtime/WhirraCommand';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { debugGameData } from '../models/debugGameData';
import type { GuildsDailyPuzzleGameModel } from '../models/GuildsDailyPuzzleGameModel';
import { ForesightButtonState, GuildsDailyPuzzleGameState, WordValidityState } from '../models/puzzleNames';
import type { GameRecord } from '../models/puzzleRecords';
import type { PuzzleResult } from '../models/sharedResult';
import { GuessJudge } from './GuessJudge';
import { grantForesights } from './grantForesights';
import { PuzzleCopy } from './PuzzleCopy';
import { PuzzleMoves } from './PuzzleMoves';
import { PuzzleScores } from './PuzzleScores';

const { GameList, Guilds } = NavigationRouteName;

/** The player's puzzle of the day: a word to find in a few guesses. Only the server knows whether it was found. */
export class GuildsDailyPuzzleStore extends InjectableBase {
  /** It holds the word, and so never goes into storage, logs or analytics. */
  @observableRef accessor currentGame: GuildsDailyPuzzleGameModel | undefined;
  @observable accessor currentGuessValidity: WordValidityState = WordValidityState.InvalidLength;
  /** For developers: a puzzle that needs no server. */
  @observable accessor isDebugMode = false;
  /** The player has it before them: no other puzzle takes its place. */
  @observable accessor isOpen = false;

  private readonly scores = new PuzzleScores(this);
  readonly generateLetterScoreMap = this.scores.generateLetterScoreMap;
  readonly getScoreForLetter = this.scores.getScoreForLetter;
  readonly getScoreForWordOnRowWithoutBonus = this.scores.getScoreForWordOnRowWithoutBonus;
  readonly getScoreForWordOnRow = this.scores.getScoreForWordOnRow;
  readonly getStarsEarnedForRow = this.scores.getStarsEarnedForRow;

  private readonly judge = new GuessJudge(this);
  private readonly copy = new PuzzleCopy(this);
  readonly tryFetchDailyPuzzle = this.copy.tryFetchDailyPuzzle;
  readonly fetchOrCreateGameData = this.copy.fetchOrCreateGameData;

  private readonly playing = new PuzzleMoves(this, this.copy);
  readonly submitCurrentGuess = this.playing.submitCurrentGuess;
  readonly useForesightPowerup = this.playing.useForesightPowerup;

  constructor(
    private readonly guildsStore = inject(DomainStoreTypes.Guilds),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly appLifeCycleStore = inject(DomainStoreTypes.AppLifeCycle),
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly whirraService = inject(ServiceTypes.Whirra),
  ) {
    super(DomainStoreTypes.GuildsDailyPuzzle);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    this.configureReactions();
    // No message tells of the puzzle itself, but of what it pays.
    const type = WhirraCommandiPubType.hubixInventoryUpdate;
    const { catchUp, hearOfReward } = this.copy;
    this.whirraService.registeriPubListener({ object: this, type, onResponse: hearOfReward, afterGap: catchUp });
  }

  override forgetPlayer(): void {
    this.currentGame = undefined;
    this.currentGuessValidity = WordValidityState.InvalidLength;
    this.isDebugMode = false;
    this.isOpen = false;
    this.copy.forgetPlayer();
  }

  private configureReactions(): void {
    this.follow(
      'isEnabled',
      () => this.canAsk,
      canAsk => canAsk && void this.grantInitialPackageIfNeeded(),
    );
    // At the launch, on return, on the way to where the puzzle shows, and when its time is up.
    this.follow(
      'tryFetchDailyPuzzle',
      () => this.canAsk && this.placeToKnow,
      place => place && void this.tryFetchDailyPuzzle(),
    );
    this.follow(
      'checkIfCurrentGuessIsValid',
      () => this.isCurrentGuessValidLength && this.currentGame?.currentGuess,
      this.judge.judge,
    );
  }

  private get placeToKnow(): string | false {
    const { currentRoute } = this.navigationService;
    const isHere = this.appLifeCycleStore.appState === ApplicationState.Active;
    const place = currentRoute === Guilds || currentRoute === GameList ? currentRoute : 'elsewhere';
    return isHere && `${place} ${this.hasPuzzleExpired}`;
  }

  private grantInitialPackageIfNeeded(): Promise<void> {
    return grantForesights(() => this.canAsk);
  }

  /** Also for players without a club, who are offered one. */
  get isEnabled(): boolean {
    const { GuildsDailyPuzzle } = WarmLaunchHubixOptimizations;
    const isOn = () => this.optimizationStore.getOptimization(GuildsDailyPuzzle).getVariable('enabled');
    return this.isDebugMode || (this.guildsStore.isEnabled && isOn());
  }
  /** Only members have a puzzle. */
  @computed get canAsk(): boolean {
    return this.isEnabled && this.guildsStore.hasCurrentGuild && this.userStore.loggedInUser !== null;
  }

  get board() {
    return this.currentGame?.board;
  }
  get rewards(): GameRecord['rewards_config'] | undefined {
    return this.currentGame?.rewards_config;
  }
  /** The server has said which moves count. */
  get isPuzzleKnown(): boolean {
    return this.board !== undefined && !this.copy.isDoubtful;
  }
  /** The server deals the board when the player opens the puzzle. */
  get hasPartialGameData(): boolean {
    return !this.board;
  }
  get isPuzzleComplete(): boolean {
    return (this.currentGame?.state ?? GuildsDailyPuzzleGameState.NotStarted) !== GuildsDailyPuzzleGameState.NotStarted;
  }
  /** Today's puzzle is there for the player to solve. */
  get isPuzzleWaiting(): boolean {
    return this.canAsk && this.currentGame !== undefined && !this.hasPuzzleExpired && !this.isPuzzleComplete;
  }

  // Its time

  private get endsAt(): number {
    return (this.currentGame?.ends_at ?? 0) * kSecondInMillis;
  }
  /** Below 0 after its end. What reads it runs again by the minute, and in the last hour by the second. */
  get timeLeftSeconds(): number {
    const left = this.endsAt - TimeUtils.serverTime;
    const interval = left > kDayInMillis ? kHourInMillis : left > kHourInMillis ? kMinuteInMillis : kSecondInMillis;
    return (this.endsAt - TimeUtils.serverNow(interval)) / kSecondInMillis;
  }
  @computed get hasPuzzleExpired(): boolean {
    return TimeUtils.timeUntil(this.endsAt) === 0;
  }
  @computed get isEndingSoon(): boolean {
    return !this.hasPuzzleExpired && TimeUtils.timeUntil(this.endsAt - kHourInMillis) === 0;
  }

  // Playing

  @computed get isCurrentGuessValidLength(): boolean {
    return this.board !== undefined && this.currentGame?.currentGuess.length === this.board.letters;
  }
  /** Also after its time: the server then says how the puzzle has ended. */
  @computed get canSubmitCurrentGuess(): boolean {
    const isWord = this.currentGuessValidity === WordValidityState.Valid;
    return this.isCurrentGuessValidLength && isWord && !this.isPuzzleComplete;
  }

  @computed get foresightPowerupButtonState(): ForesightButtonState {
    const { currentGame } = this;
    const { max_number_of_uses: most = 0 } = currentGame?.power_ups.foresight ?? {};
    if ((currentGame?.numForesightPowerupMoves ?? 0) >= most) return ForesightButtonState.OutOfUses;
    if (currentGame?.areAllLettersRevealed) return ForesightButtonState.OutOfLetters;
    const isOver = this.isPuzzleComplete || this.hasPuzzleExpired;
    return isOver ? ForesightButtonState.PuzzleEnded : ForesightButtonState.Enabled;
  }

  /** The club's chat shows what has been shared, and opens. */
  readonly sendShareResultsMessage = async (dailyPuzzleMeta: PuzzleResult): Promise<void> => {
    const { currentGuild } = this.guildsStore;
    if (!currentGuild) return;
    void DependencyContainer.get(DomainStoreTypes.Conversation).sendNewMessageToGuild(
      currentGuild.guildIdNumber,
      dailyPuzzleMeta.word,
      MessageType.guildDailyPuzzleResult,
      { dailyPuzzleMeta },
    );
    await this.navigationService.navigate({ routeName: Guilds, params: { initialTab: GuildsMainTab.Chat } });
  };

  // For developers

  get debugGameData(): GameRecord {
    return debugGameData();
  }
  /** Neither mode goes on with the other's puzzle. */
  @action toggleDebugMode(): void {
    this.isDebugMode = !this.isDebugMode;
    this.currentGame = undefined;
  }
  @action deleteCurrentGameData(): void {
    this.currentGame = undefined;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GuildsDailyPuzzleStore: GuildsDailyPuzzleStore;
  }
}
