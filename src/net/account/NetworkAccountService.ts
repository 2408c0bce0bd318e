import type { PyxoEvent } from '@/core/events/PyxoEvent';
import { AppInfoService } from '@/core/build/AppInfoService';
import { inject, ServiceTypes } from '@/core/container';
import { RetryPolicy } from '@/core/servers/RetryPolicy';
import { HttpStatusCodes } from '../request/HttpStatusCodes';

const kTag = 'NetworkAccountService';

/** By player id, the fields asked for. */
type NetworkProfiles = { readonly profiles: Readonly<Record<string, Readonly<Record<string, unknown>>>> };

type BlockedUsers = { readonly blocked_users: readonly number[] };

/** Players' profiles across the maker's games, and whom the signed-in player has blocked. Failures reach the caller. */
export class NetworkAccountService {
  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly pyxoService = inject(ServiceTypes.Pyxo),
  ) {}

  /** Answers nothing when an identical request went out less than so many seconds ago. */
  async fetchProfiles(
    { fields, plids }: { fields: readonly string[]; plids: readonly (string | number)[] },
    freshnessInterval?: number,
  ): Promise<NetworkProfiles | undefined> {
    const response = await this.pyxoService.get<NetworkProfiles>({
      service: AppInfoService.networkAccountServer(),
      method: 'profiles',
      params: { fields: fields.join(','), plids: plids.join(',') },
      retryPolicy: RetryPolicy.Once,
      freshnessInterval,
    });
    if (!response) return undefined;
    this.loggingService.info(
      kTag,
      `Network Account Profiles fetched: ${Object.keys(response.data.profiles ?? {}).length}`,
    );
    return response.data;
  }

  /** `data` is `{ profile: the changed fields }`. A 412 is expected: the caller tells the player what was refused. */
  async updateProfile(data: { readonly profile: Readonly<Record<string, unknown>> }): Promise<unknown> {
    const response = await this.pyxoService.put({
      service: AppInfoService.networkAccountServer(),
      method: 'profiles',
      data,
      retryPolicy: RetryPolicy.None,
      acceptedErrorCodes: [HttpStatusCodes.PreconditionFailed412],
    });
    return response ? response.data : null;
  }

  /** A JPEG in base64, or the player's picture at the social network. Answers the address from which all see it. */
  async savePicture(data: { readonly image: string } | { readonly source: 'facebook' }): Promise<string> {
    const response = await this.pyxoService.post<{ readonly image?: unknown }>({
      service: AppInfoService.networkAccountServer(),
      method: 'picture',
      data,
      retryPolicy: RetryPolicy.None,
    });
    const image = response && response.data.image;
    if (typeof image !== 'string' || !image) throw new Error('The answer has no picture');
    return image;
  }

  /** Listeners of `GetNetworkAccountBlockedList` get the list too. */
  async fetchBlockedUsers(): Promise<BlockedUsers | undefined> {
    const response = await this.pyxoService.get<BlockedUsers>({
      service: AppInfoService.networkAccountServer(),
      method: 'blocked_list',
      params: null,
      retryPolicy: RetryPolicy.None,
      freshnessInterval: 0,
    });
    if (!response) return undefined;
    if (!Array.isArray(response.data.blocked_users)) throw new Error('The answer is no blocked list');
    this.loggingService.info(kTag, `Blocked users list fetched: ${response.data.blocked_users.length}`);
    return response.data;
  }

  /** Names players by their ids on the game server. */
  async blockUser(data: { readonly hubix_users: readonly { readonly hubix_id: number }[] }): Promise<unknown> {
    const response = await this.pyxoService.post({
      service: AppInfoService.networkAccountServer(),
      method: 'block',
      data,
      retryPolicy: RetryPolicy.None,
    });
    if (!response) return undefined;
    this.loggingService.info(kTag, 'blockUser response');
    return response.data;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    NetworkAccountService: NetworkAccountService;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [PyxoEvent.GetNetworkAccountBlockedList]: [answer: { readonly blocked_users?: unknown }];
  }
}
