import { DependencyContainer } from '@/core/container/DependencyContainer';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';

/** What the banner ad takes of the screen: 0 in an app that shows no ads. Observable. */
export const bannerAdHeight = (): number => DependencyContainer.find(ScreenStoreTypes.Ads)?.bannerAdHeight ?? 0;

declare module '@/core/container/Token' {
  interface Expected {
    layout: { AdsStore: { readonly bannerAdHeight: number } };
  }
}
