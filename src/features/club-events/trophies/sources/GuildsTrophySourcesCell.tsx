import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { TrophyColors } from '../../featureColours';
import { GuildsTrophyRewardCapsule } from '../controls/GuildsTrophyRewardCapsule';

interface SourcesCellProps {
  index: number;
  criteria: string;
  reward: number;
  style?: StyleProp<ViewStyle>;
}

/** One step of a source. */
export const GuildsTrophySourcesCell = ({ index, criteria, reward, style }: SourcesCellProps) => (
  <View style={[styles.row, index % 2 === 0 && styles.even, style]}>
    <FittingText numberOfLines={1} minimumFontScale={0.7} style={styles.criteria}>
      {criteria}
    </FittingText>
    <GuildsTrophyRewardCapsule reward={reward} />
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: '100%',
    height: 39,
    paddingHorizontal: 15,
    gap: 10,
    backgroundColor: NeutralColors.white,
  },
  even: { backgroundColor: TrophyColors.evenRow },
  criteria: { flex: 1, fontFamily: FontNames.museo700, fontSize: 16, lineHeight: 20, color: NeutralColors.quillInk },
});
