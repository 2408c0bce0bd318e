import { describe, expect, it, vi } from 'vitest';
import { LoggingService } from '../logging/LoggingService';
import { Container, DependencyContainer } from './DependencyContainer';
import { inject } from './inject';
import { InjectableBase } from './InjectableBase';
import { ServiceTypes } from './ServiceTypes';
import { token, type Token } from './Token';

const order: string[] = [];

class Slow extends InjectableBase {
  constructor() {
    super(token('Slow'));
    this.awaitDependenciesAndInit([]);
    this.after = 'set';
  }
  after?: string;
  override async init() {
    order.push(`slow begins, after is ${this.after}`);
    this.markInitialized();
    await new Promise(resolve => setTimeout(resolve, 5));
    order.push('slow ends');
  }
}
const kSlow = token<Slow>('Slow');

class Dependant extends InjectableBase {
  constructor(readonly slow = inject(kSlow)) {
    super(token('Dependant'));
    this.awaitDependenciesAndInit([slow]);
  }
  override async init() {
    order.push('dependant begins');
    throw new Error('no luck');
  }
}
const kDependant = token<Dependant>('Dependant');

describe('the life of a store', () => {
  it('starts after its constructor, lets dependants go on half-way, and releases them after a failure', async () => {
    const loggingService = new LoggingService();
    const error = vi.spyOn(loggingService, 'error').mockReturnValue();
    DependencyContainer.override(ServiceTypes.Logging, loggingService);
    DependencyContainer.bind(kSlow, Slow).bind(kDependant, Dependant);
    const dependant = DependencyContainer.get(kDependant);
    expect(order).toEqual([]);
    expect(dependant.slow).toBe(DependencyContainer.get(kSlow));
    await dependant.whenInitialized;
    expect(order).toEqual(['slow begins, after is set', 'dependant begins']);
    expect(dependant.initialized).toBe(true);
    expect(error).toHaveBeenCalledExactlyOnceWith('Dependant init', new Error('no luck'));
  });

  it('begins though its defaults fail, and is noted in the log when it takes long', async () => {
    vi.useFakeTimers();
    const loggingService = new LoggingService();
    const error = vi.spyOn(loggingService, 'error').mockReturnValue();
    const warn = vi.spyOn(loggingService, 'warn').mockReturnValue();
    DependencyContainer.override(ServiceTypes.Logging, loggingService);
    class Troubled extends InjectableBase {
      constructor() {
        super(token('Troubled'));
        this.awaitDependenciesAndInit([]);
      }
      override initDefaultValues() {
        throw new Error('no defaults');
      }
      override init() {
        return new Promise<void>(resolve => setTimeout(resolve, 60_000));
      }
    }
    const store = new Troubled();
    await vi.advanceTimersByTimeAsync(60_000);
    vi.useRealTimers();
    expect(store.initialized).toBe(true);
    expect(error).toHaveBeenCalledExactlyOnceWith('Troubled initDefaultValues', new Error('no defaults'));
    expect(warn).toHaveBeenCalledExactlyOnceWith('Troubled init', 'takes longer than 10 seconds');
  });
});

describe('the container', () => {
  const kA = token<object>('A');
  const kB = token<object>('B');
  const kC = token<object>('C');

  it('names a missing binding and a cycle with the way that led there', () => {
    const needing = (container: Container, needed: Token<object>) =>
      class {
        needed = container.get(needed);
      };
    const incomplete = new Container();
    incomplete.bind(kA, needing(incomplete, kB));
    expect(() => incomplete.get(kA)).toThrow('Nothing is bound to A → B');
    const circular = new Container();
    circular.bind(kA, needing(circular, kB)).bind(kB, needing(circular, kA));
    expect(() => circular.get(kA)).toThrow('Dependencies form a cycle: A → B → A');
    expect(() => circular.bind(kA, class {})).toThrow('A is bound twice');
  });

  it('builds the others when one fails, which is tried once', () => {
    const container = new Container();
    const build = vi.fn(() => {
      throw new Error('no luck');
    });
    container
      .bind(
        kA,
        class {
          constructor() {
            build();
          }
        },
      )
      .bind(
        kB,
        class {
          a = container.get(kA);
        },
      )
      .bind(kC, class {});
    const failed = vi.fn();
    container.buildAll(failed);
    const error = new Error('no luck');
    expect(failed.mock.calls).toEqual([
      [kA, error],
      [kB, error],
    ]);
    expect(build).toHaveBeenCalledOnce();
    expect([container.find(kB), container.instances.length]).toEqual([undefined, 1]);
  });

  it('refuses plain strings and wrong types', () => {
    // @ts-expect-error a plain string is no token
    expect(() => inject('Slow')).not.toThrow();
    const OfAnotherType = class {
      other = 1;
    };
    // @ts-expect-error the token asks for a Slow
    expect(() => new Container().bind(kSlow, OfAnotherType)).not.toThrow();
  });
});
