import { DependencyContainer } from './DependencyContainer';
import type { Token } from './Token';

/**
 * A constructor parameter's dependency, written as its default value:
 * `constructor(private readonly loggingService = inject(ServiceTypes.Logging)) {}`.
 * A test passes its own object instead.
 */
export const inject = <T>(token: Token<T>): T => DependencyContainer.inject(token);

/**
 * A field resolved when it is first read: `@lazyInject(ServiceTypes.Logging) accessor loggingService!: LoggingService`.
 * For class components, models and stores that would otherwise form a cycle.
 */
export const lazyInject =
  <T>(token: Token<T>) =>
  <Owner>(_target: ClassAccessorDecoratorTarget<Owner, T>, _context: ClassAccessorDecoratorContext<Owner, T>) => ({
    get: (): T => DependencyContainer.get(token),
    set: (): never => {
      throw new Error(`${token} is injected and cannot be set`);
    },
  });
