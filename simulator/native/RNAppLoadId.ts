/*
 * Answers each call with two fresh random UUIDs and stores neither.
 */
import type { RNAppLoadId } from '@/core/analytics/newAppLoadIds';

const appLoadId: RNAppLoadId = {
  generateAppLoadIds: async () => [crypto.randomUUID(), crypto.randomUUID()],
};

export default appLoadId;
