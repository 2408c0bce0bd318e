/*
 * Lays out a header as one row with a back button, a title and room for a control on the right,
 * and puts any children beneath that row. It holds no state: the title and the control come from
 * the screen that uses it.
 */
import type { ReactNode } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { FocusedBackLayer } from '@/shell/navigation/FocusedBackLayer';
import { HeaderLeftButton } from '@/ui/controls/HeaderLeftButton';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { ClubHead } from '../controls/ClubHead';

interface SecondaryHeaderProps {
  readonly title: string;
  readonly right?: ReactNode;
  /** Below the title. */
  readonly children?: ReactNode;
}

/** Over the screens that a club's page leads to. */
export const GuildsSecondaryScreenHeader = ({ title, right, children }: SecondaryHeaderProps) => (
  <ClubHead>
    <StatusBar barStyle="light-content" />
    <View style={styles.bar}>
      <View style={[styles.side, styles.left]}>
        <FocusedBackLayer>
          <HeaderLeftButton color={NeutralColors.white} />
        </FocusedBackLayer>
      </View>
      <FittingText role="heading" numberOfLines={1} minimumFontScale={0.6} style={styles.title}>
        {title}
      </FittingText>
      <View style={styles.side}>{right}</View>
    </View>
    {children}
  </ClubHead>
);

/**
 * Both sides keep the same fixed width, even when `right` is empty, and the title takes the rest,
 * which keeps it centred. In a bar 390 wide it gets 390 - 2 × 4 - 2 × 48 = 286.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', height: 50, paddingHorizontal: 4 },
  side: { width: 48, alignItems: 'center' },
  left: { alignItems: 'flex-start' },
  title: {
    flex: 1,
    fontFamily: FontNames.museo700,
    fontSize: 22,
    lineHeight: 28,
    color: NeutralColors.white,
    textAlign: 'center',
  },
});
