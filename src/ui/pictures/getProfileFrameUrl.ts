import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { getAssetUrl } from './getAssetUrl';

/** What pictures of players ask of the profile frames. */
export interface ProfileFrames {
  readonly initialized: boolean;
  /** Where the frames lie. */
  readonly profileFramesBaseUrl: string;
  /** The picture of a frame that is for sale or to be won. */
  uriForProfileFrameThumbnail(packageModel: object): { readonly uri: string };
}

/** Where the player's frame lies; nothing without a frame, or before the app knows where frames are kept. Observable. */
export function getProfileFrameUrl(user: { readonly profileFrameImage?: string | null | undefined }) {
  const configStore = DependencyContainer.get(DomainStoreTypes.Config);
  const frames = DependencyContainer.find(ScreenStoreTypes.ProfileFrames);
  const { profileFrameImage: name } = user;
  if (!name || !configStore.initialized || !frames?.initialized) return undefined;
  const isAvatar = name.startsWith('avatar_');
  return getAssetUrl(
    isAvatar ? configStore.getString('AvatarBaseImageUrl') : frames.profileFramesBaseUrl,
    name,
    '@3x.png',
  );
}

declare module '@/core/container/Token' {
  interface Expected {
    pictures: {};
  }
}
