import type { PyxoEvent } from '@/core/events/PyxoEvent';
import { AppInfoService } from '@/core/build/AppInfoService';
import { inject, ServiceTypes } from '@/core/container';
import { RetryPolicy } from '@/core/servers/RetryPolicy';
import type { TileChoices } from '../models/CustomTileInventoryModel';

export interface ICustomTilesFetchCurrentUserDataResponse extends Partial<TileChoices> {
  /** The player's progress, a record for each set that they have begun. */
  readonly tileset_inventory?: readonly object[];
}

/** The game server's tile sets. The store hears answers to what is fetched on the event bus, before the call resolves. */
export class CustomTilesService {
  constructor(private readonly pyxoService = inject(ServiceTypes.Pyxo)) {}

  /** `freshnessInterval` is in seconds. */
  async fetchStaticData(freshnessInterval: number): Promise<void> {
    const retryPolicy = RetryPolicy.Exponential;
    await this.pyxoService.get({ ...this.request('custom_tiles'), retryPolicy, freshnessInterval });
  }

  async fetchUserData(): Promise<void> {
    await this.pyxoService.get({ ...this.request('custom_tiles/user'), freshnessInterval: 0 });
  }

  /** Saves what the player has chosen, and answers all of it. Fails when the server refuses. */
  async saveChoices(data: Partial<TileChoices>): Promise<ICustomTilesFetchCurrentUserDataResponse | undefined> {
    const request = { ...this.request('custom_tiles/user'), data };
    const response = await this.pyxoService.put<ICustomTilesFetchCurrentUserDataResponse>(request);
    return response ? response.data : undefined;
  }

  private request(method: string) {
    return { service: AppInfoService.hubixServer(), method, params: {} };
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    CustomTilesService: CustomTilesService;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [PyxoEvent.GetHubixCustomTiles]: [records: unknown];
    [PyxoEvent.GetHubixCustomTilesUser]: [answer: ICustomTilesFetchCurrentUserDataResponse];
  }
}
