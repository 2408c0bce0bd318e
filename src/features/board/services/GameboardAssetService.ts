import axios from 'axios';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { AppInfoService } from '@/core/build/AppInfoService';
import { inject, InjectableBase, ServiceTypes } from '@/core/container';
import { nativeModule } from '@/core/native/nativeModule';
import { kSecondInMillis } from '@/core/time/TimeConstants';

interface RNGameboardAssetServerBridge {
  completeLoadFile(text: string): void;
}

/** Beside the app, on the developer's own device. */
const kAddress = 'http://localhost:8120';

/** While a board is being developed, its files come from a server beside the app. */
export class GameboardAssetService extends InjectableBase {
  readonly timeoutInMs = 30 * kSecondInMillis;

  constructor(private readonly eventEmitterService = inject(ServiceTypes.EventEmitter)) {
    super(ServiceTypes.AssetService);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(HybridAppEvents.LoadFileSync, this.loadFileSync);
  }

  /** The board always gets an answer; an empty one where there is no file. */
  private readonly loadFileSync = async ({ filename }: { readonly filename: string }): Promise<void> => {
    const text = await this.fetchFile(filename).catch(() => '');
    const bridge = nativeModule<RNGameboardAssetServerBridge>('RNGameboardAssetServerBridge');
    bridge?.completeLoadFile?.(text);
  };

  /** On players' devices any other app could stand behind that address. */
  private async fetchFile(filename: string): Promise<string> {
    if (AppInfoService.buildType() === 'release') return '';
    const headers = { Accept: 'application/json', 'Content-Type': 'application/json' };
    const response = await axios.get<string>(`${kAddress}/file?path=${encodeURIComponent(filename)}`, {
      headers,
      responseType: 'text',
      timeout: this.timeoutInMs,
      transformResponse: [],
    });
    return response.data;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GameboardAssetService: GameboardAssetService;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.LoadFileSync]: [file: { readonly filename: string }];
  }
}
