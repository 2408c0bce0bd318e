/*
 * Draws the dim layer over the board, or over one part of it. `ContentUnderlay` makes the fading
 * layer and hands it to `wrap`, which sets it in the board's container and, when a position is
 * known, in a box measured in fractions of that container.
 */
import { observer } from 'mobx-react-lite';
import type { ReactElement } from 'react';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { ColorPalette } from '../../theme/tokens';
import type { BlockerType } from '../stack/DialogRequestParams';
import { ContentUnderlay } from './ContentUnderlay';
import { DialogGameboardContainer } from './DialogGameboardContainer';
import { GameboardPositionableContent } from './GameboardPositionableContent';

/** Dims the part of the board that the board store names for the type. */
export const GameboardDialogBlocker = observer((props: { blockerType: BlockerType; shouldShow: boolean }) => {
  // A dialog can be up where no board store is found; `position` is then undefined and the layer
  // fills the container.
  const gameboardStore = DependencyContainer.find(ScreenStoreTypes.Gameboard);
  const position = gameboardStore?.getPositionPropsForBlocker(props.blockerType);
  const wrap = (layer: ReactElement) => (
    <DialogGameboardContainer blockerType={props.blockerType}>
      {position ? (
        // The hidden layer stays in its place, and lets touches through.
        <GameboardPositionableContent {...position} pointerEvents="box-none">
          {layer}
        </GameboardPositionableContent>
      ) : (
        layer
      )}
    </DialogGameboardContainer>
  );
  return (
    <ContentUnderlay
      shouldShow={props.shouldShow}
      style={{ backgroundColor: ColorPalette.BlockerGameboard }}
      renderWrapper={wrap}
    />
  );
});
