import type { UserModel } from '@/features/players';
import { kMiddleContentStandardScaleAnimation } from '@/ui/overlay/standard/kMiddleContentStandardScaleAnimation';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { Avatar } from '@/ui/players/Avatar';

/** A player's picture, large. */
export const ProfilePictureDialog = ({ user }: { user: UserModel }) => (
  <StandardOverlay
    middleContent={<Avatar user={user} size={250} includePresence={false} />}
    animationOverrides={[kMiddleContentStandardScaleAnimation]}
  />
);
