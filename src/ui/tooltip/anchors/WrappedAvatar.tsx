import { observer } from 'mobx-react-lite';
import { type Ref, useImperativeHandle } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { BetterTouchableOpacity } from '../../controls/BetterTouchableOpacity';
import { Avatar } from '../../players/Avatar';
import type { AnchorHandle } from './AnchorHandle';

interface WrappedAvatarProps {
  /** The profile frame that the player tries on. */
  packageModel: object;
  size: number;
  onPressed?: (() => unknown) | undefined;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<AnchorHandle> | undefined;
}

/** The signed-in player, greyed, in a frame that a tooltip can point at. */
export const WrappedAvatar = observer(({ packageModel, size, onPressed, style, ref }: WrappedAvatarProps) => {
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  const profileFramesUIStore = DependencyContainer.get(ScreenStoreTypes.ProfileFrames);
  useImperativeHandle(ref, () => ({ executeTooltip: () => onPressed?.() }));
  return (
    <BetterTouchableOpacity activeOpacity={0.5} onPress={() => onPressed?.()} style={style}>
      <Avatar
        user={loggedInUser}
        size={size}
        grayscale
        grayscaleOpacity={0.7}

        includePresence={false}
        customFrameUri={profileFramesUIStore.uriForProfileFrameThumbnail(packageModel)}
        onPress={onPressed}
      />
    </BetterTouchableOpacity>
  );
});
