import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import type { UserModel } from '@/features/players';
import { FittingText } from '@/ui/platform/FittingText';
import { kSeparator, ProfileUtils } from '../ProfileUtils';

interface PlayerLinesProps {
  user: UserModel;
  style: StyleProp<TextStyle>;
}

/** What stands under a player's name: the username where it is another one, since when they play, and where. */
export const PlayerLines = observer(function PlayerLines({ user, style }: PlayerLinesProps) {
  const { displayName, isCurrentUser, name, profile } = user;
  const username = name === displayName ? '' : name;
  const lines = [username, ProfileUtils.getSchoolOrJoinDateDisplay(profile)].filter(Boolean);
  const whereabouts = ProfileUtils.getLocationAndGenderDisplay(profile, isCurrentUser).split(kSeparator);
  const borderLeftColor = StyleSheet.flatten(style)?.color;
  return (
    <>
      {lines.map(line => (
        <FittingText key={line} numberOfLines={line === username ? 1 : 2} style={style}>
          {line}
        </FittingText>
      ))}
      <View style={styles.clip}>
        <View style={styles.parts}>
          {whereabouts.filter(Boolean).map(part => (
            <View key={part} style={[styles.part, { borderLeftColor }]}>
              <FittingText numberOfLines={2} style={style}>
                {part}
              </FittingText>
            </View>
          ))}
        </View>
      </View>
    </>
  );
});

const kGap = 6;

/** Each part has a bar before it, which is cut off where a line begins. */
const styles = StyleSheet.create({
  clip: { overflow: 'hidden' },
  parts: { flexDirection: 'row', flexWrap: 'wrap', marginLeft: -kGap - 1 },
  part: { maxWidth: '100%', marginRight: kGap, paddingLeft: kGap, borderLeftWidth: 1 },
});
