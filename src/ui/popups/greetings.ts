import { registry } from '@/core/slots/registry';

/**
 * Whatever greets a player goes before all popups that are scheduled: they wait until these promises have settled. Each
 * settles within a few seconds, and at once where there is nobody to greet.
 */
export const greetings = registry<() => Promise<unknown>>('greetings');
