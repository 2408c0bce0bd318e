import { describe, expect, it, vi } from 'vitest';
import { LoggingService } from '../logging/LoggingService';
import { Container, DependencyContainer } from './DependencyContainer';
import { inject } from './inject';
import { InjectableBase } from './InjectableBase';
import { ServiceTypes } from './ServiceTypes';
import { token } from './Token';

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

  it('names a missing binding and a cycle with the way that led there', () => {
    const container = new Container();
    const kA = token<object>('A');
    const kB = token<object>('B');
    container.bind(
      kA,
      class {
        b = container.get(kB);
      },
    );
    expect(() => container.get(kA)).toThrow('Nothing is bound to A → B');
    container.bind(
      kB,
      class {
        a = container.get(kA);
      },
    );
    expect(() => container.get(kA)).toThrow('Dependencies form a cycle: A → B → A');
    expect(() => container.bind(kA, class {})).toThrow('A is bound twice');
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
