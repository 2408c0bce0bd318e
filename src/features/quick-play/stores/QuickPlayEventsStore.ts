import { compareStructural, computed, observable, runInAction } from 'mobx';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DependencyContainer, DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { serialisable } from '@/core/model';
import { TimeUtils } from '@/core/time/TimeUtils';
import { EnergyType } from '@/features/energy';
import { DeepLinkGame } from '@/shell/links/vocabulary/deepLinkNames';
import { kRescheduleLocalNotificationsEvent } from '@/shell/notifications/local/LocalNotificationStore';
import { QuickPlayChallenge } from '../models/QuickPlayChallenge';
import { QuickPlayGame, type QuickPlayGameModel } from '../models/QuickPlayGame';
import type { QuickPlayGameType, QuickPlayNavigationTarget } from '../models/quickPlayNames';
import { setTicketRules } from '../models/setTicketRules';
import { TicketsNotice } from '../notices/TicketsNotice';
import { playableGames } from '../slots';

const { QuickPlayEvent } = EnergyType;
const games = new Map<string, QuickPlayGameModel>(Object.values(QuickPlayGame).map(game => [game.gameType, game]));

/** Whether quick play is on, which games it has, and what they cost. */
export class QuickPlayEventsStore extends InjectableBase {
  readonly quickPlayGames: ReadonlyMap<string, QuickPlayGameModel> = games;
  /** For when the notice of full tickets is set, on the server's clock in milliseconds; 0 for none. */
  @serialisable() @observable accessor noticeDueAt = 0;

  private readonly ticketsNotice = new TicketsNotice(this);
  /** What the last start has taken, in tickets, and nobody has given back. */
  private paid = 0;

  constructor(
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly energyStore = inject(DomainStoreTypes.Energy),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly challengesStore = inject(DomainStoreTypes.Challenges),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
  ) {
    super(DomainStoreTypes.QuickPlayEvents);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    const { energyStore, eventEmitterService, ticketsNotice } = this;
    eventEmitterService.addListener(
      HybridAppEvents.QuickPlayDuelRejoinDialogShown,
      this.handleQuickPlayDuelRejoinDialogShown,
    );
    eventEmitterService.addListener(kRescheduleLocalNotificationsEvent, () => ticketsNotice.schedule());
    const rules = () => [...this.optimization.getAllVariables()];
    const setRules = () => setTicketRules(energyStore.getOrAddModel(QuickPlayEvent), this.optimization);
    this.follow('ticketRules', rules, setRules, { equals: compareStructural });
    this.follow('ticketsNotice', () => ticketsNotice.dueAt, ticketsNotice.schedule);
  }

  override forgetPlayer(): void {
    this.paid = 0;
  }

  // Whether it is on

  get optimization() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.QuickPlayEvents);
  }

  @computed get isEnabled(): boolean {
    const isOn = this.initialized && this.optimization.getVariable('enabled');
    return isOn && this.userStore.loggedInUser !== null && this.currentChallenge !== null;
  }

  @computed get currentChallenge(): QuickPlayChallenge | null {
    const challenge = this.challengesStore.currentQuickPlayEventsChallenge;
    return challenge && new QuickPlayChallenge(challenge);
  }

  /** Which of the event's texts, colours and pictures take the place of its usual ones. */
  get configurationKey(): string {
    return this.optimization.getVariable('challenge_config_key');
  }

  // Its games

  get minigameOrder(): readonly string[] {
    return this.isEnabled ? this.optimization.getVariable('minigame_order') : [];
  }

  get gameListNavigationPriority(): readonly string[] {
    return this.isEnabled ? this.optimization.getVariable('gamelist_cell_priority') : [];
  }

  isGameTypeEnabled(gameType: string): boolean {
    const game = playableGames.find(gameType as QuickPlayGameType);
    return this.minigameOrder.includes(gameType) && game !== undefined && (game.isEnabled?.() ?? true);
  }

  containsQuickPlayGameType(gameType: string): boolean {
    return this.quickPlayGames.has(gameType);
  }

  quickPlayGameModelForNavigationTarget(target: QuickPlayNavigationTarget): QuickPlayGameModel | null {
    return this.quickPlayGames.get(target) ?? null;
  }

  quickPlayGameModelForDeepLinkGame(game: unknown): QuickPlayGameModel | null {
    return gamesOfLinks.get(game) ?? null;
  }

  // What they bring, in stars

  get duelsWinStars(): number {
    return this.optimization.getVariable('duels_win_stars');
  }
  get duelsLoseStars(): number {
    return this.optimization.getVariable('duels_lose_stars');
  }
  get wordRivalsWinStars(): number {
    return this.optimization.getVariable('word_rivals_win_stars');
  }
  get wordRivalsTieStars(): number {
    return this.optimization.getVariable('word_rivals_tie_stars');
  }
  get wordRivalsLoseStars(): number {
    return this.optimization.getVariable('word_rivals_lose_stars');
  }

  // What they cost, in tickets

  getEnergyCostForGameType(gameType: string): number {
    return this.quickPlayGames.get(gameType)?.energyCost ?? 0;
  }

  hasEnergyForGameType(gameType: string): boolean {
    return this.energyStore.hasEnoughEnergy(QuickPlayEvent, this.getEnergyCostForGameType(gameType));
  }

  /** False: there are too few. */
  payFor({ energyCost }: Pick<QuickPlayGameModel, 'energyCost'>): boolean {
    const isPaid = energyCost === 0 || this.energyStore.deductEnergy(QuickPlayEvent, energyCost).success;
    this.paid = isPaid ? energyCost : 0;
    return isPaid;
  }

  /** The player is back in a game that is paid already. Both the script and the board notice: it is given back once. */
  readonly handleQuickPlayDuelRejoinDialogShown = (): void => {
    const { paid } = this;
    this.paid = 0;
    if (paid > 0) this.energyStore.grantEnergy(QuickPlayEvent, paid);
  };

  /** Introduces quick play to players who read their inbox. */
  sendQuickPlayEventsFTUEInboxMessage(): void {
    const { currentChallenge } = this;
    const inboxStore = DependencyContainer.find(DomainStoreTypes.Inbox);
    if (!inboxStore?.enabled || !currentChallenge) return;
    const domain = DependencyContainer.get(DomainStoreTypes.Config).getString('DeeplinkDomain');
    inboxStore.pushToInbox({
      id: 'QuickPlayEventsFTUEOverlay',
      title: { locStringKey: 'inbox_feature_qpe_title' },
      message: { locStringKey: 'inbox_feature_qpe_message' },
      ctaText: { locStringKey: 'inbox_cta_play' },
      localImageKey: { en: 'qpe_thumbnail' },
      startTimestamp: TimeUtils.serverTime,
      endTimestamp: currentChallenge.challengeModel.endTime,
      ctaDeeplink: `${domain}?qv_action=navigate&qv_screen=quick_play_events&qv_disable_dismiss=true&qv_present_modal=true`,
    });
  }

  setNoticeDueAt(time: number): void {
    runInAction(() => (this.noticeDueAt = time));
  }
}

const gamesOfLinks = new Map<unknown, QuickPlayGameModel>([
  [DeepLinkGame.QuickPlayEventDuels, QuickPlayGame.Duel],
  [DeepLinkGame.QuickPlayEventWordRivals, QuickPlayGame.WordRivals],
]);

declare module '@/core/container/Token' {
  interface Bound {
    QuickPlayEventsStore: QuickPlayEventsStore;
  }
}
