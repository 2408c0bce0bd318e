/*
 * Draws one offer as a row: the ticket picture with a badge for the count, the texts, and a button
 * whose face comes from the parent as children. It keeps no state; the parent decides whether the
 * button is disabled and what a press does. The view around the picture is marked as not
 * collapsable, so that it remains a native view whose place can be measured for the flight.
 */
import type { ReactNode, Ref } from 'react';
import { type HostInstance, Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { StandardGradientButton } from '@/ui/buttons/StandardGradientButton';
import { kStandardButtonHeights, kStandardButtonShadowHeights } from '@/ui/buttons/standardButtonTables';
import { Bubble } from '@/ui/controls/Bubble';
import { FittingText } from '@/ui/platform/FittingText';
import { AccentColors, FontNames, MainColors, NeutralColors } from '@/ui/theme/tokens';

interface RefillRowProps {
  /**
   * The badge over it appears only for a count above 0.
   */
  image: ImageSourcePropType;
  /** How many tickets it brings. */
  count: number;
  /**
   * Also the first part of the button's spoken label, so it has to make sense without the picture.
   */
  title: string;
  /** What the button says to those who cannot see it, after the title. */
  spokenPrice?: string | undefined;
  /**
   * Spoken after the title where no spokenPrice is given, as in the film row. A free refill has no
   * detail and says "0" as its price.
   */
  detail?: string | undefined;
  isSecondary?: boolean;
  disabled: boolean;
  /**
   * The result is dropped: the row does not wait for a promise, so the caller must handle its
   * failures.
   */
  onPress: () => unknown;
  /** Receives the ticket, from which others fly. */
  ticketRef: Ref<HostInstance>;
  /** What stands on the button. */
  children: ReactNode;
}

/** One way to more tickets. */
export const RefillRow = ({
  image,
  count,
  title,
  detail,
  isSecondary = false,
  ticketRef,
  ...props
}: RefillRowProps) => (
  <View style={styles.row}>
    <View ref={ticketRef} collapsable={false} style={styles.ticket}>
      <Image source={image} style={styles.picture} />
      {count > 0 && <Bubble value={`+${count}`} fontSize={13} style={styles.count} />}
    </View>
    <View style={styles.texts}>
      <FittingText numberOfLines={2} style={styles.title}>
        {title}
      </FittingText>
      {detail && <Text style={styles.detail}>{detail}</Text>}
    </View>
    <StandardGradientButton
      accessibilityLabel={[title, props.spokenPrice ?? detail].join(', ')}
      height={kStandardButtonHeights.medium}
      shadowHeight={kStandardButtonShadowHeights.medium}
      minWidth={100}
      paddingHorizontal={14}
      buttonType={isSecondary ? 'Secondary' : 'Primary'}
      disabled={props.disabled}
      onPress={() => void props.onPress()}
    >
      <View style={styles.face}>{props.children}</View>
    </StandardGradientButton>
  </View>
);

/**
 * The texts take the width left between the ticket and the button. The row has only a minimum
 * height, so that longer texts can make it grow.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 82,
    paddingVertical: 8,
    paddingHorizontal: 16,
    gap: 12,
    borderTopWidth: 1,
    borderTopColor: MainColors.cellDivider,
  },
  ticket: { width: 58, height: 47 },
  picture: { width: 56, height: 47 },
  count: { position: 'absolute', right: -4, bottom: 0, paddingHorizontal: 5, backgroundColor: AccentColors.azure },
  texts: { flex: 1 },
  title: { fontFamily: FontNames.museo700, fontSize: 19, color: NeutralColors.quillInk },
  detail: { fontFamily: FontNames.museo300, fontSize: 14, color: NeutralColors.slate },
  face: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
});
