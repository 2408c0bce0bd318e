import { DomainStoreTypes } from '../container/DomainStoreTypes';
import { inject } from '../container/inject';
import { ServiceTypes } from '../container/ServiceTypes';
import { samePlayer } from '../life-cycle/samePlayer';
import { AnonymousSNID, HubixSNID } from '../servers/socialNetworkIds';
import { isObject } from '../utils/isObject';
import type { CustomAttributes } from './CustomAttributes';
import { WarmLaunchHubixOptimizations } from './optimizationNames';
import type { AssignmentRequest, Assignments } from './OptimizationService';

/** What the caller decides of a request. The rest is known of the player and the device. */
export type Wanted = Pick<AssignmentRequest, 'names' | 'freshnessInterval' | 'appId'> & {
  /** Nothing is waited for: the servers learn of the device alone. */
  readonly isUrgent?: boolean;
};

const isHubixOptimization = (name: string): boolean => name in WarmLaunchHubixOptimizations;

/** Asks for experiments in the player's name. */
export class AssignmentRequests {
  constructor(
    private readonly customAttributes: CustomAttributes,
    private readonly optimizationService = inject(ServiceTypes.Optimization),
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {}

  /** Hands over each answer as it comes. Fails when the player has left meanwhile, too: the rest is then dropped. */
  async fetch(wanted: Wanted, merge: (answer: Assignments) => void): Promise<void> {
    const { currentUserId } = this.loginStore;
    const isSamePlayer = samePlayer();
    // Who signs in has other experiments than the device had before.
    const checkPlayer = () => {
      if (!isSamePlayer() || currentUserId !== this.loginStore.currentUserId) throw new Error('Another player is here');
    };
    const request = await this.build(wanted);
    for (const ask of this.questionsOf(request)) {
      checkPlayer();
      const answer = await ask();
      checkPlayer();
      if (isObject(answer)) merge(answer as Assignments);
    }
  }

  async build({ isUrgent = false, ...wanted }: Wanted): Promise<AssignmentRequest> {
    const { currentUserId, currentUserPlid, isLoggedInToFacebook } = this.loginStore;
    const { loggedInUser } = this.userStore;
    return {
      ...wanted,
      attributes: await this.customAttributes.collect(isLoggedInToFacebook, isUrgent),
      userId: currentUserId,
      accountId: loggedInUser?.vantrel_account_id ?? currentUserPlid,
      networkId: Number(loggedInUser ? HubixSNID : AnonymousSNID),
    };
  }

  /** The experiment service is asked first, then the game server for its own. */
  private questionsOf(request: AssignmentRequest): (() => Promise<Assignments | undefined>)[] {
    const names = request.names.filter(name => !isHubixOptimization(name));
    const hubixNames = request.names.filter(isHubixOptimization);
    const askService = () => this.optimizationService.fetchOptimizeAssignments({ ...request, names });
    const askHubix = () => this.optimizationService.fetchHubixOptimizeAssignments({ ...request, names: hubixNames });
    return hubixNames.length > 0 ? [askService, askHubix] : [askService];
  }
}
