/** The editions of the game, by short name. */
export type Edition = 'lrm1' | 'lrm2' | 'lrm3';

/** What is fixed when a build is made. Ids, versions and numbers are texts of decimal digits (and dots). */
export interface BuildSettings {
  edition: Edition;
  /** The version in the store: 5.12.3. */
  nativeVersion: string;
  /** The number that the store counts up with each upload. */
  nativeBuildNumber: string;
  /** The number of the script bundle. */
  buildNumber: string;
  buildType: 'release' | 'dev' | 'ent';
  /** Where the game's servers are: a secure address with a slash at its end. */
  serverAddress: string;
  hubixServer: string;
  /** Where the social network keeps its players' pictures, and the app's key to them: `<app id>|<secret>`, empty for none. */
  socialPictureHost: string;
  socialPictureToken: string;
  networkAccountServer: string;
  /** The domain of the game's own web pages, under which links to the app are shared. */
  webDomain: string;
  /** Where the short links of this edition begin. */
  dynamicLinkDomainUriPrefix: string;
  /** The host of the links by which campaigns learn who came through them. */
  attributionLinkHost: string;
  /** The host of the links in campaign messages, which the native part follows. */
  palluxLinkHost: string;
  /** Where players buy in their browser. Links below it lead back to the app. */
  webShopHost: string;
  masterAppId: string;
  ivraAppId: string;
  ivraEnvironment: string;
  gameType: string;
  hubixBundleName: string;
  phoneClientId: string;
  tabletClientId: string;
  appsFlyerDevKey: string;
  appsFlyeriOSAppStoreId: string;
  /** For the service behind the offerwall. */
  tapjoySdkKey: string;
  /** A code with which developers try the token issuer; only their builds have one. */
  debugAuthCode: string;
}

/** The native module of that name: constants, read as properties. What a build leaves out has a default. */
export interface RNBuildConfig extends BuildSettings {
  /** Only where `Platform.OS` does not tell: in a browser. */
  platform: 'android' | 'ios';
}
