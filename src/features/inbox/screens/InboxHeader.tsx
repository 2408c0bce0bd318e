import type { ReactNode } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { FocusedBackLayer } from '@/shell/navigation/FocusedBackLayer';
import { HeaderLeftButton } from '@/ui/controls/HeaderLeftButton';
import { HeroBand } from '@/ui/headers/HeroBand';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, FontNames, NeutralColors, ShadowStyles, spacing } from '@/ui/theme/tokens';

/** The way back, the title, and below them the tabs. */
export const InboxHeader = ({ title, children }: { readonly title: string; readonly children: ReactNode }) => (
  <View style={ShadowStyles.header}>
    <StatusBar barStyle="light-content" />
    <HeroBand style={styles.band}>
      <View style={styles.row}>
        <View style={styles.side}>
          <FocusedBackLayer>
            <HeaderLeftButton color={NeutralColors.white} />
          </FocusedBackLayer>
        </View>
        <FittingText role="heading" numberOfLines={1} style={styles.title}>
          {title}
        </FittingText>
        <View style={styles.side} />
      </View>
      {children}
    </HeroBand>
  </View>
);

const styles = StyleSheet.create({
  band: { paddingHorizontal: spacing.listSide, paddingBottom: 12 },
  row: { flexDirection: 'row', alignItems: 'center', height: 48 },
  side: { width: 48, alignItems: 'flex-start' },
  title: { ...Fonts.label1, flex: 1, fontFamily: FontNames.museo700, color: NeutralColors.white, textAlign: 'center' },
});
