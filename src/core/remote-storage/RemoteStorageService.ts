import { inject } from '../container/inject';
import { ServiceTypes } from '../container/ServiceTypes';
import { RetryPolicy } from '../servers/RetryPolicy';

/** A player's blob, and who asks for it. */
interface PrivateBlobRequest {
  /** `token ` and the player's auth token. */
  readonly authorization: string;
  readonly blobName: string;
  /** The player's account id. */
  readonly userId: string;
}

interface FetchPrivateBlobRequest extends PrivateBlobRequest {
  /** The version that the device has. */
  readonly cas?: string | null;
  readonly casOnly: boolean;
}

interface SavePrivateBlobRequest extends PrivateBlobRequest {
  /** The version that the device has merged, or nothing where there is none: any other is refused. */
  readonly cas: string;
  readonly createOnNull: 'true';
  readonly value: string;
}

/** One player's blob. `error_data` is a list where nothing is wrong. */
export interface PrivateBlobResult {
  readonly status_code: string;
  readonly data?: { readonly blob?: string; readonly cas?: string };
  readonly error_data?: { readonly message?: string; readonly reason?: string; readonly save?: string } | readonly [];
}

export interface RemoteStorageReply {
  readonly status_code: string;
  /** By the name of the blob, then by the player's account id. */
  readonly data?: Readonly<Record<string, Readonly<Record<string, PrivateBlobResult>>>>;
  readonly error_data?: PrivateBlobResult['error_data'];
}

/** The maker's storage of private texts, one a player and name. Failures reach the caller. */
export class RemoteStorageService {
  constructor(private readonly pyxoService = inject(ServiceTypes.Pyxo)) {}

  async fetchPrivateBlob(request: FetchPrivateBlobRequest): Promise<RemoteStorageReply | undefined> {
    const params = { user_id: request.userId, cas: request.cas, cas_only: request.casOnly };
    return dataOf(await this.pyxoService.get<RemoteStorageReply>({ ...requestTo(request), params }));
  }

  async savePrivateBlob(request: SavePrivateBlobRequest): Promise<RemoteStorageReply | undefined> {
    const { userId: user_id, cas, createOnNull: create_on_null, value } = request;
    const data = { user_id, cas, create_on_null, value };
    return dataOf(await this.pyxoService.put<RemoteStorageReply>({ ...requestTo(request), data }));
  }

  async deletePrivateBlob(request: PrivateBlobRequest): Promise<RemoteStorageReply | undefined> {
    const params = { user_id: request.userId };
    return dataOf(await this.pyxoService.delete<RemoteStorageReply>({ ...requestTo(request), params }));
  }
}

const requestTo = ({ authorization, blobName }: PrivateBlobRequest) => ({
  service: 'storage',
  method: `private_blobs/${encodeURIComponent(blobName)}`,
  additionalHeaders: { Authorization: authorization },
  retryPolicy: RetryPolicy.Exponential,
});

/** Nothing when the player has signed out meanwhile. */
const dataOf = <Data>(response: { readonly data: Data } | ''): Data | undefined =>
  response ? response.data : undefined;

declare module '@/core/container/Token' {
  interface Bound {
    RemoteStorageService: RemoteStorageService;
  }
}
