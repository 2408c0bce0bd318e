/** The ads that the native part shows. They stay hidden until every reason for it has been taken back. */
export interface RNAdsBridge {
  hideAdsWithReason(reason: string): void;
  unhideAdsWithReason(reason: string): void;
  /** Shows an ad over everything. Settles when it has gone, with whether there was one. */
  showInterstitialAd(): Promise<boolean>;
  /** Gets the next one ready. */
  precacheAd(): void;
}
