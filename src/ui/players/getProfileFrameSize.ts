import { AvatarSize, ProfileFrameSizes } from '../theme/tokens';

const kFrameScale = 1.1;

/** The size of the frame around an avatar, in points. */
export function getProfileFrameSize(size: number): number {
  const name = (Object.keys(AvatarSize) as (keyof typeof AvatarSize)[]).find(key => AvatarSize[key] === size);
  return name ? ProfileFrameSizes[name] : kFrameScale * size;
}
