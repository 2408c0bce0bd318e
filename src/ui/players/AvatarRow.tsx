import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { StyleCache } from '../theme/StyleCache';
import { FontNames, NeutralColors, semantic } from '../theme/tokens';
import { Avatar } from './Avatar';
import type { AvatarUser } from './avatarParts';

interface AvatarRowProps {
  users: readonly AvatarUser[];
  avatarSize: number;
  /** Negative where neighbours overlap. */
  avatarSpaceBetween?: number | undefined;
  maxAvatars?: number | undefined;
  avatarBorderWidth?: number | undefined;
  avatarBorderColor?: string | undefined;
  /** Tells at the end how many others there are. */
  showAdditionalMembers?: boolean | undefined;
  /** The colours of that count, and of the disc behind it. */
  countColor?: string | undefined;
  countBackgroundColor?: string | undefined;
  style?: StyleProp<ViewStyle>;
}

/** Some of several players, side by side. */
export function AvatarRow({
  users,
  avatarSize,
  avatarSpaceBetween = 4,
  maxAvatars = 4,
  avatarBorderWidth,
  avatarBorderColor,
  showAdditionalMembers = false,
  countColor = NeutralColors.quillInk,
  countBackgroundColor = semantic.tray,
  style,
}: AvatarRowProps) {
  const styles = styleCache.getOrCreateStyle(avatarSize, avatarSpaceBetween, countColor, countBackgroundColor);
  const others = users.length - maxAvatars;
  return (
    <View style={[styles.row, style]}>
      {users.slice(0, maxAvatars).map((user, index) => (
        <Avatar
          key={user.id}
          user={user}
          size={avatarSize}
          borderWidth={avatarBorderWidth}
          borderColor={avatarBorderColor}

          includePresence={false}
          style={index > 0 && styles.next}
        />
      ))}
      {showAdditionalMembers && others > 0 && (
        <View style={[styles.next, styles.others]}>
          <Text style={styles.count}>+{others}</Text>
        </View>
      )}
    </View>
  );
}

const styleCache = new StyleCache((size: number, marginLeft: number, color: string, backgroundColor: string) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center' },
    next: { marginLeft },
    others: {
      minWidth: size,
      height: size,
      paddingHorizontal: size / 6,
      borderRadius: size / 2,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor,
    },
    count: { fontFamily: FontNames.museo700, fontSize: size * 0.42, lineHeight: size * 0.6, color },
  }),
);
