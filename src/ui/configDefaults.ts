import type { ConfigValues } from '@/core/config/ConfigDefaults';

/** The configuration that this room reads. */
export const configDefaults = {
  /** Where the profile frames lie whose names begin with "avatar_". */
  AvatarBaseImageUrl: 'https://assets.lorimo.example/avatars/',
  /** Whether error dialogs show developers what went wrong. */
  DetailedErrorDialogEnabled: false,
  /** A player's picture by their id in the social network, its width and its height. */
  FacebookProfileUrlFormatter: 'https://graph.facebook.com/%1$s/picture?width=%2$s&height=%3$s',
  /** A new value makes every device fetch the profile frames anew. */
  ProfileFrameUniqueRequestToken: '',
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
