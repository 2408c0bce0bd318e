/*
 * Wraps shared buttons and thumbnails with withTooltip, so that a tooltip can be attached to them
 * without each screen doing the wrapping. The calls run once, when the module loads, and every
 * importer gets the same component. Keep them out of render functions: React remounts an element
 * whose component type has changed, and the control would lose its state.
 */
import { BetterTouchableHighlight } from '../controls/BetterTouchableHighlight';
import { CapsuleButton } from '../controls/CapsuleButton';
import { MultiToggleOptionButton } from '../controls/MultiToggleOptionButton';
import { StandardSecondaryButton } from '../buttons/StandardSecondaryButton';
import { DynamicWrappedThumbnail } from './anchors/DynamicWrappedThumbnail';
import { WrappedDialogTextButton } from './anchors/WrappedDialogTextButton';
import { WrappedSeasonPassRewardThumbnail } from './anchors/WrappedSeasonPassRewardThumbnail';
import { withTooltip } from './withTooltip';

/** The shared controls as anchors. A feature makes those of its own components beside them. */
export const BetterTouchableHighlightWithTooltip = withTooltip(BetterTouchableHighlight);
export const CapsuleButtonWithTooltip = withTooltip(CapsuleButton);
export const MultiToggleOptionButtonWithTooltip = withTooltip(MultiToggleOptionButton);
export const StandardSecondaryButtonWithTooltip = withTooltip(StandardSecondaryButton);
export const DynamicWrappedThumbnailWithTooltip = withTooltip(DynamicWrappedThumbnail);
export const WrappedDialogTextButtonWithTooltip = withTooltip(WrappedDialogTextButton);
export const WrappedSeasonPassRewardThumbnailWithTooltip = withTooltip(WrappedSeasonPassRewardThumbnail);
