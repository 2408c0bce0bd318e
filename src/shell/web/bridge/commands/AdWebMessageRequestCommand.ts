import { DependencyContainer } from '@/core/container/DependencyContainer';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { nativeModule } from '@/core/native/nativeModule';
import type { RNAdsBridge } from '@/core/native/RNAdsBridge';
import type { WebParameters } from '../WebMessage';

export const ShowAdSource = { CasualGame: 'casual_game' } as const;

/** Ads between two rounds of a page's game. */
export class AdWebMessageRequestCommand {
  /** Answers whether an ad was shown. */
  static showAd = async ({ source }: WebParameters): Promise<boolean> => {
    try {
      return (await nativeModule<RNAdsBridge>('RNAdsBridge')?.showInterstitialAd?.()) ?? false;
    } finally {
      if (source === ShowAdSource.CasualGame) {
        DependencyContainer.get(ScreenStoreTypes.CasualGameEvent).showInterstitialAdCompleted();
      }
    }
  };

  static precacheAd = (): void => {
    nativeModule<RNAdsBridge>('RNAdsBridge')?.precacheAd?.();
  };
}
