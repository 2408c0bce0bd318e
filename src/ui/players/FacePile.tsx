import type { StyleProp, ViewStyle } from 'react-native';
import { AvatarRow } from './AvatarRow';
import type { AvatarUser } from './avatarParts';

interface FacePileProps {
  users: readonly AvatarUser[];
  size: number;
  /** The colour of the rings and behind the count. */
  color: string;
  textColor: string;
  style?: StyleProp<ViewStyle>;
}

const kMostFaces = 3;

/** Players who have something in common, one face over the next. */
export const FacePile = ({ users, size, color, textColor, style }: FacePileProps) => (
  <AvatarRow
    users={users}
    avatarSize={size}
    avatarSpaceBetween={-size / 4}
    maxAvatars={kMostFaces}
    avatarBorderColor={color}
    showAdditionalMembers
    countColor={textColor}
    countBackgroundColor={color}
    style={style}
  />
);
