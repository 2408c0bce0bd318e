import type { HubixSNID, AnonymousSNID } from '@/net/login/socialNetworkIds';
import type { RetryPolicy } from '@/net/request/RetryPolicy';

/**
 * What this room says to the request layer and hears from it. That room stands below, so its tables cannot be
 * imported; the compiler holds these to them.
 */
export const kRetryExponentially: RetryPolicy.Exponential = 2;
export const kHubixSNID: typeof HubixSNID = '22';
export const kAnonymousSNID: typeof AnonymousSNID = '24';
