import type { RNAppLoadId } from '@/core/analytics/RNAppLoadId';

const appLoadId: RNAppLoadId = {
  generateAppLoadIds: async () => [crypto.randomUUID(), crypto.randomUUID()],
};

export default appLoadId;
