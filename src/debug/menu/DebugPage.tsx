import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { ScreenSize } from '@/core/device/ScreenSize';
import { MainColors, spacing } from '@/ui/theme/tokens';

/** Lines longer than this are tiring to read on a tablet. */
export const kDebugColumn = { alignSelf: 'center', width: '100%', maxWidth: 720 } as const;

/** A page that the menu leads to. */
export const DebugPage = ({ children }: { children: ReactNode }) => (
  <ScrollView
    style={styles.page}
    contentContainerStyle={[styles.content, { paddingBottom: ScreenSize.bottomBarHeight() + 24 }]}
  >
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: MainColors.screenBackground },
  content: { ...kDebugColumn, padding: spacing.listSide },
});
