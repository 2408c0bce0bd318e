/*
 * Paints a diagonal gradient behind a memory. The place it is shown in and the kind of memory,
 * read through useMemory, choose a pair of colours, and either colour can be replaced by a prop
 * without touching the other.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { Gradient } from '@/ui/layout/Gradient';
import { MemoriesColor } from '../featureColours';
import { useMemory } from './useMemory';

export const MemoriesScreen = { Cell: 'Cell', Dialog: 'Dialog' } as const;
/**
 * The type shares its name with the object above and is the union of its values, so a new entry
 * there widens the type and also needs its own colours below.
 */
export type MemoriesScreen = (typeof MemoriesScreen)[keyof typeof MemoriesScreen];

interface MemoriesBackgroundGradientProps {
  readonly screen: MemoriesScreen;
  /** At the bottom left. */
  readonly backgroundGradient1?: string | undefined;
  /** At the top right. */
  readonly backgroundGradient2?: string | undefined;
}

/**
 * In each pair the first colour lies at the bottom left and the second at the top right.
 */
const colours = {
  [MemoriesScreen.Cell]: {
    nostalgic: [MemoriesColor.nostalgicCellLeftColor, MemoriesColor.nostalgicCellRightColor],
    rivalry: [MemoriesColor.rivalryCellLeftColor, MemoriesColor.rivalryCellRightColor],
  },
  [MemoriesScreen.Dialog]: {
    nostalgic: [MemoriesColor.nostalgicDialogTopColor, MemoriesColor.nostalgicDialogBottomColor],
    rivalry: [MemoriesColor.rivalryDialogTopColor, MemoriesColor.rivalryDialogBottomColor],
  },
} as const;

/** Fills its parent in the colours of the memory. */
export const MemoriesBackgroundGradient = observer(function MemoriesBackgroundGradient({
  screen,
  backgroundGradient1,
  backgroundGradient2,
}: MemoriesBackgroundGradientProps) {
  const { isNostalgic } = useMemory();
  const [first, second] = colours[screen][isNostalgic ? 'nostalgic' : 'rivalry'];
  return (
    <Gradient
      colors={[backgroundGradient1 ?? first, backgroundGradient2 ?? second]}
      start={bottomLeft}
      end={topRight}
      style={StyleSheet.absoluteFill}
    />
  );
});

/**
 * Points are fractions of the box with y growing downwards, so y = 1 is the bottom edge.
 */
const bottomLeft = { x: 0, y: 1 };
const topRight = { x: 1, y: 0 };
