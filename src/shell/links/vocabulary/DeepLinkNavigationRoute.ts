import type { NavigationRouteName } from '../../navigation/NavigationRouteName';

/** What a link can lead to besides a screen. No screen has such a name. */
export const DeepLinkNavigationRoute = {
  /** It depends on the player's games. */
  Conditional: 'link:conditional',
  Dialog: 'link:dialog',
  /** The store of a feature does it. */
  FeatureStore: 'link:feature-store',
  /** Neither the script nor the native part can follow the link. */
  Invalid: 'link:invalid',
  /** The script has nothing of that kind: the native part follows the link. */
  Undefined: 'link:undefined',
} as const;
export type DeepLinkNavigationRoute = (typeof DeepLinkNavigationRoute)[keyof typeof DeepLinkNavigationRoute];

export type DeepLinkRoute = DeepLinkNavigationRoute | NavigationRouteName;
