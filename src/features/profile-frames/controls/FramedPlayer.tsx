import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { Avatar } from '@/ui/players/Avatar';
import type { Pictured } from '../stores/ProfileFramesUIStore';

interface FramedPlayerProps {
  /** The frame, or a package that holds it. */
  goods: Pictured;
  size: number;
}

/** The player, as they look in a frame. */
export const FramedPlayer = observer(function FramedPlayer({ goods, size }: FramedPlayerProps) {
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  const { uri } = DependencyContainer.get(ScreenStoreTypes.ProfileFrames).uriForProfileFrameThumbnail(goods);
  return (
    <Avatar
      user={loggedInUser}
      size={size}
      includeFrame={false}
      includePresence={false}
      customFrameUri={uri ? { uri } : undefined}
    />
  );
});
