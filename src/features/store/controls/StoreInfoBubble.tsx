import { type Ref, useImperativeHandle } from 'react';
import { Image, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Piece } from '@/ui/controls/Piece';
import { NeutralColors, StandardGradientButtonColors } from '@/ui/theme/tokens';
import type { AnchorHandle } from '@/ui/tooltip/anchors/AnchorHandle';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { useGoodsTooltip } from './useGoodsTooltip';

const { denim } = StandardGradientButtonColors.Primary;

interface InfoAnchorProps {
  label: string;
  onPress: () => unknown;
  ref?: Ref<AnchorHandle> | undefined;
}

const InfoAnchor = ({ label, onPress, ref }: InfoAnchorProps) => {
  useImperativeHandle(ref, () => ({ executeTooltip: () => {} }));
  return (
    <BetterTouchableOpacity accessibilityLabel={label} activeOpacity={1} hitSlop={12} onPress={onPress}>
      <Piece
        face={[denim.gradientTopColor, denim.gradientBottomColor]}
        back={denim.shadowColor}
        radius={10}
        depth={2}
        style={styles.piece}
        faceStyle={styles.face}
      >
        <Image source={Images.icon_info_badge_on} style={styles.sign} />
      </Piece>
    </BetterTouchableOpacity>
  );
};

const InfoAnchorWithTooltip = withTooltip(InfoAnchor);

interface StoreInfoBubbleProps {
  title: string;
  description: string;
  onShowTooltip?: (() => unknown) | undefined;
  style?: StyleProp<ViewStyle>;
}

/** The "i" beside the name of a section: a press tells what is sold there. */
export const StoreInfoBubble = ({ title, description, onShowTooltip, style }: StoreInfoBubbleProps) => {
  const { explain, tooltip } = useGoodsTooltip(title, description);
  const press = () => {
    onShowTooltip?.();
    explain();
  };
  return (
    <View style={style}>
      <InfoAnchorWithTooltip {...tooltip} label={title} onPress={press} />
    </View>
  );
};

const styles = StyleSheet.create({
  piece: { width: 20, height: 20 },
  face: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  sign: { width: 12, height: 12, tintColor: NeutralColors.white },
});
