import { Image, type ImageSourcePropType, StyleSheet } from 'react-native';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { LeaderboardRowColors } from '../featureColours';

interface LeaderboardMultiToggleOptionButtonProps {
  title: string;
  isSelected: boolean;
  selectedImage?: ImageSourcePropType | undefined;
  /** The same for all. */
  fontSize: number;
  onPress: () => unknown;
}

/** One of the boards, in the header's tray. */
export const LeaderboardMultiToggleOptionButton = ({
  fontSize,
  isSelected,
  onPress,
  selectedImage,
  title,
}: LeaderboardMultiToggleOptionButtonProps) => (
  <BetterTouchableOpacity
    accessibilityRole="tab"
    accessibilityState={{ selected: isSelected }}
    debounceDuration={0}
    activeOpacity={isSelected ? 1 : 0.6}
    onPress={onPress}
    style={[styles.option, isSelected && styles.chosen]}
  >
    {selectedImage && <Image source={selectedImage} resizeMode="contain" style={styles.image} />}
    <FittingText
      numberOfLines={1}
      allowFontScaling={false}
      style={[styles.title, { fontSize }, isSelected && styles.chosenTitle]}
    >
      {title}
    </FittingText>
  </BetterTouchableOpacity>
);

const styles = StyleSheet.create({
  option: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 10,
    borderRadius: 19,
  },
  chosen: { backgroundColor: NeutralColors.white, boxShadow: `0 2px 0 ${LeaderboardRowColors.trayPieceBack}` },
  image: { width: 33, height: 31 },
  title: { flexShrink: 1, fontFamily: FontNames.museo500, color: NeutralColors.white },
  chosenTitle: { fontFamily: FontNames.museo700, color: NeutralColors.quillInk },
});
