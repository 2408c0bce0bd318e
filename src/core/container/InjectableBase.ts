import { action, observable, runInAction, type IReactionDisposer } from 'mobx';
import { defaultsOf } from '../storage/defaultsOf';
import { takeTurns } from '../time/takeTurns';
import { kSecondInMillis } from '../time/TimeConstants';
import { DependencyContainer } from './DependencyContainer';
import { follow, type Following } from './follow';
import { ServiceTypes } from './ServiceTypes';
import type { Token } from './Token';

/** A store whose `init` takes longer keeps others waiting: worth a line in the log. */
const kLongInit = 10 * kSecondInMillis;

/** The life every store shares: defaults at construction, a wait for its dependencies, `init`, initialised. */
export abstract class InjectableBase {
  @observable accessor initialized = false;

  /** Settles when `initialized` turns true; never fails. */
  readonly whenInitialized: Promise<void>;
  private announceInitialized!: () => void;

  /** `name` is the store's own token: the prefix of its logs and reactions and the key of its stored state. */
  constructor(readonly name: Token<unknown>) {
    this.whenInitialized = new Promise(resolve => {
      this.announceInitialized = resolve;
    });
  }

  /** Gives observable fields the defaults that a field initialiser cannot, and may add event listeners. */
  initDefaultValues(): void {}

  /** The store's start-up work: restoring persisted fields, reactions, first fetches. */
  async init(): Promise<void> {}

  /**
   * Another player takes over the device: whatever this store knows of the last one and does not persist returns to
   * how a new player finds it. Persisted fields have done so already.
   */
  forgetPlayer(): void {}

  /** `follow` under the store's own name. */
  protected follow<T>(name: string, ...how: Following<T>): IReactionDisposer {
    return follow(`${this.name}.${name}`, ...how);
  }

  /** Lets dependants start; a store may call it half-way through its `init`. */
  @action markInitialized(): void {
    if (this.initialized) return;
    this.initialized = true;
    this.announceInitialized();
  }

  /**
   * Starts the life cycle, as the last step of the constructor. Of `dependencies`, stores are waited for and plain
   * services are not. `init` never starts before the constructor has returned.
   */
  protected awaitDependenciesAndInit(dependencies = DependencyContainer.givenNow): void {
    void attempt(`${this.name} initDefaultValues`, () => runInAction(() => this.initDefaultValues()));
    void this.startWhenReady(dependencies.filter(isInjectable));
  }

  private async startWhenReady(stores: readonly InjectableBase[]): Promise<void> {
    // By then the constructor has returned, and no other store has begun to work.
    await Promise.resolve();
    await attempt(`${this.name} defaults`, () => defaultsOf(this));
    await Promise.all(stores.map(store => store.whenInitialized));
    await takeTurns();
    const timer = setTimeout(() => logger().warn(`${this.name} init`, 'takes longer than 10 seconds'), kLongInit);
    await attempt(`${this.name} init`, () => this.init());
    clearTimeout(timer);
    this.markInitialized();
  }
}

/** A fault in one step keeps neither this store nor the others from starting. */
async function attempt(step: string, run: () => unknown): Promise<void> {
  try {
    await run();
  } catch (error) {
    logger().error(step, error);
  }
}

const logger = () => DependencyContainer.find(ServiceTypes.Logging) ?? console;

const isInjectable = (value: unknown): value is InjectableBase => value instanceof InjectableBase;
