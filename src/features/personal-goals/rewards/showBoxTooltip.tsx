/*
 * Shows a tooltip with one line per possible reward, placed at the height of the box picture that
 * was measured before. The line component is loaded first; only then does the tooltip store get a
 * function that draws the list.
 */
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { MeasuredPosition } from '@/core/utils/measureAsync';
import type { RollPreview } from '@/features/economy';
import { BoxPreviewLine } from '@/features/rewards';
import { NeutralColors } from '@/ui/theme/tokens';
import { kAtOnce } from '@/ui/tooltip/kAtOnce';

/** Says below the bar's picture what its next box may hold. */
export async function showBoxTooltip(picture: MeasuredPosition, rewards: readonly RollPreview[]): Promise<void> {
  // Awaited before the tooltip is asked for, so that its lines can be drawn at once. If loading
  // fails, the promise rejects and no tooltip opens.
  await BoxPreviewLine.load();
  // The reward's name is the React key, so names have to differ within one list.
  const getMysteryBoxPreviewItems = () => (
    <View style={styles.list}>
      {rewards.map(preview => (
        <PersonalGoalsTooltipPreviewItemCell key={preview.name} preview={preview} />
      ))}
    </View>
  );
  DependencyContainer.get(ScreenStoreTypes.Tooltip).showTooltip({
    debugName: 'pglMysteryBoxTooltip',
    tooltipEventProps: kAtOnce,
    tooltipProps: {
      arrowAlignment: 'rounded-right',
      backgroundColor: NeutralColors.white,
      tooltipPosition: 'below',
      tooltipStyle: { position: 'absolute', right: 8, top: picture.pageY },
      tooltipContent: getMysteryBoxPreviewItems,
    },
  });
}

const PersonalGoalsTooltipPreviewItemCell = ({ preview }: { preview: RollPreview }) => (
  <BoxPreviewLine preview={preview} hideDivider style={styles.line} iconStyle={styles.icon} />
);

const styles = StyleSheet.create({
  /** Wide enough for most lines in one. Longer ones take two. */
  list: { flexGrow: 1, left: -10, width: 210 },
  line: { height: 'auto', minHeight: 22, justifyContent: 'flex-start' },
  icon: { width: 14, height: 14 },
});
