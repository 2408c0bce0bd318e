import type { RollPreview } from '@/features/economy';
import { MysteryBoxPreviewCell, type MysteryBoxPreviewCellProps } from './MysteryBoxPreviewCell';
import { MysteryBoxUtils } from './MysteryBoxUtils';

interface BoxPreviewLineProps extends Omit<MysteryBoxPreviewCellProps, 'icon' | 'text'> {
  preview: RollPreview;
}

/** One kind of thing that a box may hold, and how much of it. */
const BoxPreviewLine = ({ preview: { max, min, name }, ...look }: BoxPreviewLineProps) => (
  <MysteryBoxPreviewCell
    {...look}
    icon={MysteryBoxUtils.getImageForPreviewItemType(name)}
    text={MysteryBoxUtils.getTextForPreviewItemType(name, min, max)}
  />
);

export default BoxPreviewLine;
