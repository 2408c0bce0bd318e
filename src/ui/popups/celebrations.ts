import { registry } from '@/core/slots/registry';

/**
 * Whether the move that the player has just made will be celebrated. The celebration is for this move alone: a tip that
 * follows moves comes after another one.
 */
export const celebrations = registry<() => boolean>('celebrations');
