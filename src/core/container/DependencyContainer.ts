import { createAtom, untracked } from 'mobx';
import type { Token } from './Token';

type Outcome = { readonly value: unknown } | { readonly error: unknown };
type Binding = { readonly Class: object; readonly build: () => unknown; outcome?: Outcome };

/** Holds every store, service and board model as a singleton under its token. */
export class Container {
  private readonly bindings = new Map<Token<unknown>, Binding>();
  private readonly resolving: Token<unknown>[] = [];
  /** What the objects that are being built have been given so far, the innermost last. */
  private readonly given: unknown[][] = [];
  private readonly changed = createAtom('DependencyContainer');

  /** Binds a class whose constructor takes its dependencies as `inject(…)` defaults. */
  bind<T>(token: Token<T>, Class: new () => T): this {
    if (this.bindings.has(token)) throw new Error(`${token} is bound twice`);
    this.bindings.set(token, { Class, build: () => new Class() });
    this.changed.reportChanged();
    return this;
  }

  /** Puts a ready object in place of whatever was bound, or what a test needs of it. */
  override<T>(token: Token<T>, value: Partial<T>): this {
    this.bindings.set(token, { Class: Object(value).constructor, build: () => value });
    this.changed.reportChanged();
    return this;
  }

  /** Whatever cannot be built fails in the same way each time. */
  get<T>(token: Token<T>): T {
    const outcome = this.outcomeOf(token);
    if (!outcome) throw new Error(`Nothing is bound to ${this.pathTo(token)}`);
    if ('error' in outcome) throw outcome.error;
    return outcome.value as T;
  }

  /** `get`, for a constructor: the object that is being built is known to depend on it. */
  inject<T>(token: Token<T>): T {
    const value = this.get(token);
    this.given.at(-1)?.push(value);
    return value;
  }

  /** What the constructor that runs now has been given. */
  get givenNow(): readonly unknown[] {
    return this.given.at(-1) ?? [];
  }

  /**
   * For what a feature brings that may load later, or never; nothing also where it could not be built. Observable: an
   * observer that found nothing runs again.
   */
  find<T>(token: Token<T>): T | undefined {
    const outcome = this.outcomeOf(token);
    return outcome && 'value' in outcome ? (outcome.value as T) : undefined;
  }

  /** Builds everything that is bound and not there yet. What fails, and all that cannot do without it, is left out. */
  buildAll(onError: (token: Token<unknown>, error: unknown) => void): void {
    for (const build of this.stepsOfBuilding(onError)) build();
  }

  /** The same in steps, for callers that do other things in between. */
  stepsOfBuilding(onError: (token: Token<unknown>, error: unknown) => void): (() => void)[] {
    return this.tokens.map(token => () => {
      try {
        this.get(token);
      } catch (error) {
        onError(token, error);
      }
    });
  }

  isBound(token: Token<unknown>): boolean {
    const isBound = this.bindings.has(token);
    if (!isBound) this.changed.reportObserved();
    return isBound;
  }

  /** Every bound token, in the order of binding. */
  get tokens(): Token<unknown>[] {
    return [...this.bindings.keys()];
  }

  /** The class behind a token, whether or not it has been built. */
  classOf(token: Token<unknown>): object | undefined {
    return this.bindings.get(token)?.Class;
  }

  /** Everything that has been built. */
  get instances(): unknown[] {
    return [...this.bindings.values()].flatMap(({ outcome }) => (outcome && 'value' in outcome ? [outcome.value] : []));
  }

  private outcomeOf(token: Token<unknown>): Outcome | undefined {
    const binding = this.bindings.get(token);
    if (!binding) this.changed.reportObserved();
    return binding && (binding.outcome ??= this.build(token, binding));
  }

  private build(token: Token<unknown>, binding: Binding): Outcome {
    if (this.resolving.includes(token)) throw new Error(`Dependencies form a cycle: ${this.pathTo(token)}`);
    this.resolving.push(token);
    this.given.push([]);
    try {
      // An observer that needs the store first does not follow what the store's constructor reads.
      return { value: untracked(binding.build) };
    } catch (error) {
      return { error };
    } finally {
      this.resolving.pop();
      this.given.pop();
    }
  }

  private pathTo(token: Token<unknown>): string {
    return [...this.resolving, token].join(' → ');
  }
}

/** The app's one container. */
export const DependencyContainer = new Container();
