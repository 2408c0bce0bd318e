import { createAtom, untracked } from 'mobx';
import type { Token } from './Token';

type Binding = { readonly Class: object; readonly build: () => unknown; instance?: { readonly value: unknown } };

/** Holds every store, service and board model as a singleton under its token. */
export class Container {
  private readonly bindings = new Map<Token<unknown>, Binding>();
  private readonly resolving: Token<unknown>[] = [];
  private readonly changed = createAtom('DependencyContainer');

  /** Binds a class whose constructor takes its dependencies as `inject(…)` defaults. */
  bind<T>(token: Token<T>, Class: new () => T): this {
    if (this.bindings.has(token)) throw new Error(`${token} is bound twice`);
    this.bindings.set(token, { Class, build: () => new Class() });
    this.changed.reportChanged();
    return this;
  }

  /** Puts a ready object in place of whatever was bound: for tests and the simulator. */
  override<T>(token: Token<T>, value: T): this {
    this.bindings.set(token, { Class: Object(value).constructor, build: () => value });
    this.changed.reportChanged();
    return this;
  }

  get<T>(token: Token<T>): T {
    const binding = this.bindings.get(token);
    if (!binding) throw new Error(`Nothing is bound to ${this.pathTo(token)}`);
    binding.instance ??= { value: this.build(token, binding) };
    return binding.instance.value as T;
  }

  /** For what a feature brings that may load later, or never. Observable: an observer that found nothing runs again. */
  find<T>(token: Token<T>): T | undefined {
    return this.isBound(token) ? this.get(token) : undefined;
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
    return [...this.bindings.values()].flatMap(({ instance }) => (instance ? [instance.value] : []));
  }

  private build(token: Token<unknown>, binding: Binding): unknown {
    if (this.resolving.includes(token)) throw new Error(`Dependencies form a cycle: ${this.pathTo(token)}`);
    this.resolving.push(token);
    try {
      // An observer that needs the store first does not follow what the store's constructor reads.
      return untracked(binding.build);
    } finally {
      this.resolving.pop();
    }
  }

  private pathTo(token: Token<unknown>): string {
    return [...this.resolving, token].join(' → ');
  }
}

/** The app's one container. */
export const DependencyContainer = new Container();
