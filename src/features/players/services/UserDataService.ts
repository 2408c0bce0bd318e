import { AppInfoService } from '@/core/build/AppInfoService';
import { inject, ServiceTypes } from '@/core/container';
import type { UserData } from '../models/UserData';
import { GameServerClient } from './GameServerClient';

/** What the game server keeps for the signed-in player: named fields of many features. */
export class UserDataService {
  private readonly client: GameServerClient;

  constructor(loggingService = inject(ServiceTypes.Logging), pyxoService = inject(ServiceTypes.Pyxo)) {
    this.client = new GameServerClient('UserDataService', loggingService, pyxoService);
  }

  /** Answers all that the server keeps. */
  setUserData(key: string, value: unknown): Promise<UserData | null> {
    const params = { game_type: AppInfoService.gameType(), include_item_data: 'true' };
    return this.client.ask('update', 'put', { method: 'update', params, data: { [key]: value } });
  }

  /** Without `fields` the server answers all of them. */
  fetch(freshnessInterval: number, fields?: readonly string[]): Promise<UserData | null> {
    const params = {
      ...(fields && { fields: fields.join() }),
      game_type: AppInfoService.gameType(),
      no_inventory: true,
    };
    return this.client.ask('fetch', 'get', { method: 'user_data', params, freshnessInterval });
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    UserDataService: UserDataService;
  }
}
