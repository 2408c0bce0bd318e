import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ColorPalette, semantic } from '../../theme/tokens';
import { BlockerType } from '../stack/DialogRequestParams';
import { ContentUnderlay } from './ContentUnderlay';
import { GameboardDialogBlocker } from './GameboardDialogBlocker';

/** One dim layer. When the wish for it ends, it hides with the colour and area that it had. */
export const DialogBlocker = ({ blockerType, shouldShow }: { blockerType?: BlockerType; shouldShow: boolean }) => {
  const [drawnType, setDrawnType] = useState(BlockerType.Standard);
  const isWanted = blockerType !== undefined && blockerType !== BlockerType.None;
  if (isWanted && blockerType !== drawnType) setDrawnType(blockerType);
  return drawnType === BlockerType.Standard ? (
    <ContentUnderlay shouldShow={shouldShow} style={styles.standard} />
  ) : (
    <GameboardDialogBlocker blockerType={drawnType} shouldShow={shouldShow} />
  );
};

const styles = StyleSheet.create({
  standard: {
    backgroundColor: ColorPalette.BlockerStandard,
    // Nearly opaque as the layer is, the dialog needs a light behind it to stand on a stage.
    backgroundImage: `radial-gradient(circle at 50% 46%, ${semantic.dialogStageLight}, ${semantic.dialogStageLight.slice(0, 7)}00 62%)`,
  },
});
