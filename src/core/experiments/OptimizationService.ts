import { AppInfoService } from '../build/AppInfoService';
import { inject } from '../container/inject';
import { ServiceTypes } from '../container/ServiceTypes';
import type { Json } from '../model/mapping';
import { RetryPolicy } from '../servers/RetryPolicy';

/** What a server says of one experiment: the player's group and its variables, or why there is none. */
export type Assignment = {
  readonly experiment?: string;
  readonly variant?: string;
  readonly variables?: Readonly<Json>;
  readonly error?: unknown;
};
/** By the names of the experiments. */
export type Assignments = Readonly<Record<string, Assignment>>;

export type AssignmentRequest = {
  readonly names: readonly string[];
  /** About the device and the player: by them the servers choose the group. */
  readonly attributes: Readonly<Json>;
  readonly userId: number | null;
  readonly accountId: number | undefined;
  readonly networkId: number;
  /** Not asked when an identical request went out less than so many seconds ago. */
  readonly freshnessInterval: number;
  /** The app's own, unless the experiment is that of all games. */
  readonly appId?: string;
};

/** Asks the servers for a player's experiments. Nothing comes back while the last answer is fresh. Failures reach the caller. */
export class OptimizationService {
  constructor(private readonly pyxoService = inject(ServiceTypes.Pyxo)) {}

  fetchOptimizeAssignments(request: AssignmentRequest): Promise<Assignments | undefined> {
    return this.fetch('optimize', request);
  }

  /** For the experiments that the game server itself assigns. */
  fetchHubixOptimizeAssignments(request: AssignmentRequest): Promise<Assignments | undefined> {
    return this.fetch(AppInfoService.hubixServer(), request);
  }

  private async fetch(service: string, request: AssignmentRequest): Promise<Assignments | undefined> {
    const { freshnessInterval, appId = AppInfoService.appId(), ...asked } = request;
    const response = await this.pyxoService.post<Assignments>({
      service,
      method: 'assignments',
      data: { appId, ...asked },
      freshnessInterval,
      retryPolicy: RetryPolicy.Exponential,
    });
    return response ? response.data : undefined;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    OptimizationService: OptimizationService;
  }
}
