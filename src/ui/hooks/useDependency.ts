import { DependencyContainer, type Token } from '@/core/container';

/** The store or service behind a token; the same object on every render. */
export const useDependency = <T>(token: Token<T>): T => DependencyContainer.get(token);
