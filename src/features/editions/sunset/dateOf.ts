import { DependencyContainer, ServiceTypes } from '@/core/container';

/**
 * The date that a text of the configuration means; nothing for one that means none. Phones read ISO 8601 alone:
 * `2026-12-25` or `2026-12-25T10:00:00Z`.
 */
export function dateOf(text: unknown): Date | undefined {
  if (typeof text !== 'string' || text === '') return undefined;
  const date = new Date(text);
  if (!Number.isNaN(date.getTime())) return date;
  DependencyContainer.get(ServiceTypes.Logging).error('dateOf', `"${text}" is no date in ISO 8601`);
  return undefined;
}
