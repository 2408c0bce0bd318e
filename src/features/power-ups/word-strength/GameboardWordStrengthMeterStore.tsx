import { reaction, when } from 'mobx';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import {
  WordStrengthMeterAction as Action,
  type WordStrengthMeterGameboardRequest,
} from '@/core/bridge/WordStrengthMeterGameboardRequest';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
  token,
} from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loadedWithTexts } from '@/core/text/translations';
import { kHourInSeconds } from '@/core/time/TimeConstants';
import { whenCaughtUp } from '@/ui/popups/whenTold';
import { type OpenGame, openGameOf } from '../models/OpenGame';
import { WordStrengthActivationType as Activation } from './WordStrengthActivationType';
import { type Counted, WordStrengthTaxonomy, WordStrengthTaxonomyType } from './WordStrengthTaxonomy';

export const kGameboardWordStrengthMeter = token<GameboardWordStrengthMeterStore>('GameboardWordStrengthMeterStore');

const gameOf = ({ game, gameType }: OpenGame) => [gameType, game?.isPracticeMode ?? false] as const;

/** By name, since the board says which it wants. */
const counters = new Map<string, (...values: readonly Counted[]) => void>(
  Object.values(WordStrengthTaxonomyType).map(name => [name, WordStrengthTaxonomy[name] as never]),
);

/** Does what the board asks for its meter, and has players turn it on. */
export class GameboardWordStrengthMeterStore extends InjectableBase {
  private isActivating = false;

  constructor(
    private readonly wordStrengthMeterStore = inject(DomainStoreTypes.WordStrengthMeter),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard),
    private readonly watchToEarnUIStore = inject(ScreenStoreTypes.WatchToEarn),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {
    super(kGameboardWordStrengthMeter);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    this.eventEmitterService.addListener(
      HybridAppEvents.WordStrengthMeterGameboardRequest,
      this.handleGameboardRequest,
    );
    const name = 'GameboardWordStrengthMeterStore.isActive';
    let isSamePlayer = () => false;
    this.follow(
      'player',
      () => this.userStore.loggedInUser?.id,
      id => id && (isSamePlayer = samePlayer()),
    );
    // With another player comes another meter: nobody has turned it on or off.
    const count = (isActive: boolean) => isSamePlayer() && this.countActivity(isActive);
    reaction(() => this.wordStrengthMeterStore.isActive, count, { name });
  }

  private readonly countActivity = (isActive: boolean): void => {
    const meter = this.wordStrengthMeterStore;
    const { activationCost, timeRemainingSeconds, numWordsPlayedInSession } = meter;
    if (isActive) {
      const game = gameOf(openGameOf(this.gameboardStore));
      WordStrengthTaxonomy.trackWordStrengthHasBecomeActive(...game, activationCost, timeRemainingSeconds, 0);
    } else {
      const hours = meter.activationDurationSeconds / kHourInSeconds;
      const { numWordsWithMaxScorePlayedInSession: best } = meter;
      WordStrengthTaxonomy.trackWordStrengthHasBecomeInactive(hours, numWordsPlayedInSession, best);
    }
  };

  readonly handleGameboardRequest = (request: WordStrengthMeterGameboardRequest): void => {
    const meter = this.wordStrengthMeterStore;
    const deeds: Readonly<Record<Action, () => unknown>> = {
      [Action.Activate]: () => this.activateWordStrengthMeter(),
      [Action.CountMoveMade]: () => meter.countMoveMade(Boolean(request.isMaxScore)),
      [Action.MakeTaxonomyCall]: () => this.count(request),
      [Action.MarkFtue]: () => meter.setHasSeenFtue(true),
      [Action.ResetFtue]: () => meter.setHasSeenFtue(false),
      [Action.ResetTrial]: () => meter.setHasSeenTrial(false),
      [Action.SetReminderViewTime]: () => meter.updateLastSeenReminderTime(),
    };
    if (Object.hasOwn(deeds, request.action)) void deeds[request.action]();
    else this.loggingService.error(this.name, `The board asks for ${request.action}`);
  };

  private count({ call = '', values = [] }: WordStrengthMeterGameboardRequest): void {
    const counter = counters.get(call);
    if (counter) counter(...values);
    else this.loggingService.error(this.name, `Nobody counts ${call}`);
  }

  /** From the player's wish to its end. Never fails. */
  async activateWordStrengthMeter(): Promise<void> {
    if (this.isActivating || !this.wordStrengthMeterStore.isEnabled) return;
    this.isActivating = true;
    const open = openGameOf(this.gameboardStore);
    try {
      const isGranted = await this.obtain(open);
      WordStrengthTaxonomy.trackWordStrengthGrantResult(...gameOf(open), isGranted, open.game?.id);
    } catch (error) {
      this.loggingService.error(`${this.name} activateWordStrengthMeter`, error);
    } finally {
      this.isActivating = false;
    }
  }

  private async obtain(open: OpenGame): Promise<boolean> {
    if (!this.wordStrengthMeterStore.requiresOptIn) return this.begin();
    const { offeredType } = this;
    if (await this.showActivationDialog(offeredType)) return true;
    const { temporarilyBlockFeatureSpecificW2E } = this.watchToEarnUIStore;
    if (offeredType !== Activation.W2E || !temporarilyBlockFeatureSpecificW2E) return false;
    // There was no film: coins will do, where the player still is.
    await when(() => !this.dialogUIStore.isShowingDialog);
    return openGameOf(this.gameboardStore).game === open.game && this.showActivationDialog(Activation.Coins);
  }

  promptUserForActivation(): Promise<boolean> {
    return this.showActivationDialog(this.offeredType);
  }

  /** When the player has seen all films of the day, they can pay with coins. */
  private get offeredType(): Activation {
    const { activationType } = this.wordStrengthMeterStore;
    const hasFilm = this.watchToEarnUIStore.validSurfacingPoints.has('WordStrengthMeter');
    return activationType === Activation.W2E && !hasFilm ? Activation.Coins : activationType;
  }

  /** Answers whether the meter is on. What was paid counts, also when the dialog went before the answer came. */
  async showActivationDialog(activationType: Activation): Promise<boolean> {
    const { activationCost, activationDurationSeconds, watchToEarnBackupPackage } = this.wordStrengthMeterStore;
    const isForSale = activationType !== Activation.Coins || activationCost > 0;
    if (activationType === Activation.None || !isForSale) return false;
    const open = openGameOf(this.gameboardStore);
    const [gameType, isPracticeMode] = gameOf(open);
    const { default: WordStrengthMeterActivationDialog } = await loadedWithTexts(
      import('./WordStrengthMeterActivationDialog'),
    );
    let payment: Promise<boolean> | undefined;
    const controller = this.dialogUIStore.show(() => (
      <WordStrengthMeterActivationDialog
        {...{ activationType, activationCost, activationDurationSeconds, watchToEarnBackupPackage }}
        {...{ gameType, isPracticeMode, matchId: open.game?.id }}
        onActivate={() => (payment = this.pay(activationType, open))}
      />
    ));
    await controller.whenDismissed;
    return (await payment) ?? false;
  }

  private async pay(activationType: Activation, open: OpenGame): Promise<boolean> {
    const isSamePlayer = samePlayer();
    if (activationType === Activation.Coins) {
      const isWanted = await whenCaughtUp(DependencyContainer.get(DomainStoreTypes.RemoteStorage));
      // Another device may have turned it on while this one slept.
      if (!isWanted || this.wordStrengthMeterStore.isActive) return isWanted;
    }
    const isPaid = await this.waysToPay[activationType](open);
    return isPaid && isSamePlayer() && this.begin();
  }

  private readonly waysToPay: Readonly<Record<Activation, (open: OpenGame) => Promise<boolean>>> = {
    [Activation.None]: async () => false,
    [Activation.Trial]: async () => true,
    [Activation.Free]: async () => true,
    [Activation.W2E]: () => this.watchToEarnUIStore.showWatchToEarn('WordStrengthMeter'),
    [Activation.Coins]: async open => {
      const { buyUpgrade } = await loadedWithTexts(import('../services/buyUpgrade'));
      const { watchToEarnBackupPackage = '' } = this.wordStrengthMeterStore;
      const packageModel = DependencyContainer.get(DomainStoreTypes.Economy).getPackageModel(watchToEarnBackupPackage);
      return buyUpgrade({ packageModel, open, context: 'word_strength_meter', texts: 'word_strength' });
    },
  };

  private begin(): true {
    this.wordStrengthMeterStore.updateLastActivationTime();
    return true;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.WordStrengthMeterGameboardRequest]: [request: WordStrengthMeterGameboardRequest];
  }
}
