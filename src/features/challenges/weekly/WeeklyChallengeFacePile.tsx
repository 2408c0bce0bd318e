import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { loc } from '@/core/text/loc';
import type { UserModel } from '@/features/players';
import { AvatarRow } from '@/ui/players/AvatarRow';
import { weeklyChallengeStyles } from './weeklyChallengeStyles';

interface WeeklyChallengeFacePileProps {
  users: readonly UserModel[];
  maxFaces?: number;
  /** The size of a face, in points. */
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/** Who has reached the goal. The name is that of the last face, to which it stands closest. */
export const WeeklyChallengeFacePile = observer(function WeeklyChallengeFacePile({
  users,
  maxFaces = 4,
  size = 24,
  style,
}: WeeklyChallengeFacePileProps) {
  const named = users[Math.min(maxFaces, users.length) - 1];
  const others = users.length > 1 ? ` +${users.length - 1}` : '';
  return (
    <View style={[styles.row, style]}>
      <AvatarRow users={users} avatarSize={size} avatarSpaceBetween={-5} maxAvatars={maxFaces} />
      {named && (
        <Text numberOfLines={2} ellipsizeMode="tail" style={[weeklyChallengeStyles.footerText, styles.text]}>
          {`${named.displayName}${others} ${loc('weekly_challenge_facepile_completed')}`}
        </Text>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 9 },
  text: { flex: 1 },
});
