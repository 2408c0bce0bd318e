import { observer } from 'mobx-react-lite';
import type { Ref } from 'react';
import { type HostInstance, Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { numberText } from '@/core/text/numberText';
import { GoalFill } from '@/ui/progress/GoalFill';
import { ProgressBar } from '@/ui/progress/ProgressBar';
import { ProgressText } from '@/ui/progress/ProgressText';
import { semantic } from '@/ui/theme/tokens';
import { useCount } from './useCount';

interface PagesBarProps {
  pages: number;
  /** The pages of the whole level. */
  goal: number;
  /** The page beside the numbers, to which others fly. */
  pageIconRef?: Ref<HostInstance> | undefined;
  style?: StyleProp<ViewStyle>;
}

/** How many pages of a level are read. */
export const PagesBar = observer(function PagesBar({ goal, pageIconRef, pages, style }: PagesBarProps) {
  const count = useCount(pages);
  const page = (
    <View ref={pageIconRef} collapsable={false} style={styles.page}>
      <Image source={Images.icon_achievement_page} style={styles.picture} />
    </View>
  );
  return (
    <ProgressBar
      enableAnimation
      progress={pages}
      goal={goal}
      renderBar={drawFill}
      renderText={() => (
        <ProgressText picture={page} style={styles.text}>{`${numberText(count)} / ${numberText(goal)}`}</ProgressText>
      )}
      style={[styles.bar, style]}
    />
  );
});

const drawFill = () => <GoalFill />;

const styles = StyleSheet.create({
  bar: { height: 20, borderRadius: 10, backgroundColor: semantic.trayOnVelvet },
  page: { marginVertical: -4, marginRight: 3, marginLeft: -4 },
  picture: { width: 20, height: 20 },
  text: { fontSize: 13, lineHeight: 16 },
});
