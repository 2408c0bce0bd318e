import { registry } from '@/core/slots/registry';

/**
 * Greetings go before all scheduled popups, which wait until these promises have settled. Each settles within a few
 * seconds, and at once when there is no greeting.
 */
export const greetings = registry<() => Promise<unknown>>('greetings');
