import { inject, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { Told } from '@/core/life-cycle/Told';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { isObject } from '@/core/utils/isObject';
import type { GoalClaims } from './GoalClaims';
import { learnSwitches } from './learnSwitches';
import type { PersonalGoalsStore } from './PersonalGoalsStore';
import { verifyDailyGoalsChallengeExists } from './verifyDailyGoals';

/** The server prepares another chain once the week's is done. */
const kUntilNextWeekly = 4 * kSecondInMillis;

/** What each launch asks about the player's goals: whether there are any, and then which. */
export class ToldGoals {
  /** The native part has said whether there are goals, and what belongs to them. */
  readonly switches = new Told({
    ask: () => learnSwitches(this.store),
    isWanted: () => this.userStore.loggedInUser !== null,
    onFailure: error => this.noteFailure('fetchOptimizations', error),
  });
  /** The server has listed them, and with them the season: what is missing does not exist. */
  readonly list = new Told({
    ask: () => this.learnList(),
    isWanted: () => this.store.isReady && this.store.isEnabled,
    onFailure: error => this.noteFailure('fetchPersonalChallenges', error),
  });
  private weeklyTimer: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private readonly store: PersonalGoalsStore,
    private readonly claims: GoalClaims,
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly userService = inject(ServiceTypes.User),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  forgetPlayer(): void {
    clearTimeout(this.weeklyTimer);
    this.switches.forget();
    this.list.forget();
  }

  /** Screens wait for the list, but show what the device has kept where that takes long. */
  get isListAwaited(): boolean {
    return this.store.isEnabled && this.list.isAwaited && !this.switches.isOverdue;
  }

  /** At a launch, and at each return: the player may have been given goals meanwhile. */
  readonly find = async (): Promise<void> => {
    const isSamePlayer = samePlayer();
    void this.switches.refresh();
    await this.switches.find();
    if (isSamePlayer()) void this.list.find();
  };

  /** For a press or a link: asks at once for what is missing. Never fails. */
  readonly findNow = async (): Promise<void> => {
    if ((await this.switches.findNow()) && this.store.isEnabled) await this.list.findNow();
  };

  private async learnList(): Promise<void> {
    await this.load(0);
    if (this.list.isDue) throw new Error('The answer lists no goals');
  }

  /** Never fails. Without `force` an answer of the last minutes will do. */
  async fetch(force: boolean): Promise<void> {
    const freshness = this.configStore.getNumber('ChallengeGetPersonalChallengesStalenessIntervalInSec');
    try {
      await this.load(force ? 0 : freshness);
    } catch (error) {
      this.noteFailure('fetchPersonalChallenges', error);
    }
  }

  /** Messages about them may have got lost. */
  readonly fetchAnew = async (): Promise<void> => {
    if (this.store.isReady && this.store.isEnabled) await this.load(0);
  };

  fetchNextWeekly(): void {
    clearTimeout(this.weeklyTimer);
    this.weeklyTimer = setTimeout(() => void this.fetch(true), kUntilNextWeekly);
  }

  /** The challenges store takes the answer as it is published. */
  private async load(freshness: number): Promise<void> {
    const isSamePlayer = samePlayer();
    await this.store.whenInitialized;
    await this.userStore.whenLoggedInUser;
    if (!isSamePlayer()) return;
    const confirmPoints = this.claims.noteQuestion();
    const answer = await this.userService.fetchPersonalChallenges(freshness);
    if (!answer) return;
    confirmPoints();
    if (isObject(answer) && Array.isArray(answer['challenges'])) this.list.take();
    if (this.store.isEnabled && this.store.isReady) verifyDailyGoalsChallengeExists(answer);
  }

  private noteFailure(name: string, error: unknown): void {
    this.loggingService.error(`PersonalGoalsStore ${name}`, error);
  }
}
