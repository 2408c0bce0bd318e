import { type Ref, useId, useImperativeHandle } from 'react';
import { Image, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Piece } from '@/ui/controls/Piece';
import { FontNames, NeutralColors, PrimaryColors } from '@/ui/theme/tokens';
import type { AnchorHandle } from '@/ui/tooltip/anchors/AnchorHandle';
import { withTooltip } from '@/ui/tooltip/withTooltip';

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
        face={['#2478CC', '#1A65B2']}
        back="#114580"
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

export interface StoreInfoBubbleProps {
  title: string;
  description: string;
  onShowTooltip?: (() => unknown) | undefined;
  style?: StyleProp<ViewStyle>;
}

/** The "i" beside the name of a section: a press tells what is sold there. */
export const StoreInfoBubble = ({ title, description, onShowTooltip, style }: StoreInfoBubbleProps) => {
  const event = `StoreInfo ${useId()}`;
  const explain = () => {
    onShowTooltip?.();
    const atOnce = { bypassPopupStore: true, ignoreExecuteTooltip: true };
    DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(event, atOnce);
  };
  return (
    <View style={style}>
      <InfoAnchorWithTooltip
        event={event}
        tooltipContent={() => (
          <Text style={styles.text}>
            <Text style={styles.title}>{title}</Text>
            {`\n${description}`}
          </Text>
        )}
        arrowAlignment="center"
        tooltipMinScreenMargin={16}
        backgroundColor={PrimaryColors.denim}
        textColor={NeutralColors.white}
        label={title}
        onPress={explain}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  piece: { width: 20, height: 20 },
  face: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  sign: { width: 12, height: 12, tintColor: NeutralColors.white },
  text: {
    fontFamily: FontNames.museo500,
    fontSize: 16,
    lineHeight: 21,
    textAlign: 'center',
    color: NeutralColors.white,
  },
  title: { fontFamily: FontNames.museo700, fontSize: 18 },
});
