/** The ads that the native part shows. They stay hidden until every reason for it has been taken back. */
export interface RNAdsBridge {
  hideAdsWithReason(reason: string): void;
  unhideAdsWithReason(reason: string): void;
  /** Has the height of the banner told anew, as the shared value `BannerAdHeight`. */
  updateBannerAdHeight(): void;
  /** Whether an ad is due before the player goes on. */
  shouldShowPrestitial(): Promise<boolean>;
  /** Settles when it has gone. */
  showPrestitial(): Promise<void>;
  /** Shows an ad over everything. Settles when it has gone, with whether there was one. */
  showInterstitialAd(): Promise<boolean>;
  /** Settles once no ad covers the app. Older native parts lack it. */
  onAdFinished?(): Promise<void>;
  /** Gets the next one ready. */
  precacheAd(): void;
}
