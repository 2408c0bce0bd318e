import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { InfoButton } from '@/ui/headers/InfoButton';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, semantic } from '@/ui/theme/tokens';

interface RewardDrawerContentHeaderProps {
  text: string;
  /** At the end of the title's row. */
  renderRightDecoration: () => ReactNode;
  /** A row below the title. */
  renderBottomLeftDecoration?: (() => ReactNode) | undefined;
  onInfoButtonPress?: (() => unknown) | undefined;
}

/** The head of a section of the drawer, and of the calendar in the store. */
export const RewardDrawerContentHeader = observer((props: RewardDrawerContentHeaderProps) => (
  <View style={styles.header}>
    <View style={[styles.row, useIsNarrow() && styles.wrapped]}>
      <FittingText numberOfLines={1} style={styles.title}>
        {props.text}
      </FittingText>
      {props.onInfoButtonPress && <InfoButton onPress={props.onInfoButtonPress} style={styles.info} />}
      <View style={styles.right}>{props.renderRightDecoration()}</View>
    </View>
    {props.renderBottomLeftDecoration && <View style={styles.below}>{props.renderBottomLeftDecoration()}</View>}
  </View>
));

const styles = StyleSheet.create({
  header: { paddingTop: 11, paddingHorizontal: 14 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 24 },
  /** What doesn't fit beside the title stands below it. */
  wrapped: { flexWrap: 'wrap' },
  title: { flexShrink: 1, marginRight: 5, fontFamily: FontNames.museo700, fontSize: 17, color: semantic.textOnVelvet },
  info: { marginHorizontal: 5 },
  right: { flexGrow: 1, flexShrink: 1, alignItems: 'flex-end', marginLeft: 11 },
  below: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', marginTop: 5 },
});
