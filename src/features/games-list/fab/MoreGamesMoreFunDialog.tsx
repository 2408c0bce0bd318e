import type { StyleProp, ViewStyle } from 'react-native';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { NuxGuidedTourArrowTooltip } from '@/ui/tooltip/NuxGuidedTourArrowTooltip';
import './texts/fabTexts';

interface MoreGamesMoreFunDialogProps {
  /** The tooltip stands on its lower edge. */
  style?: StyleProp<ViewStyle>;
  onPress?: () => unknown;
}

/** Tells new players that they can play several games at once. */
export const MoreGamesMoreFunDialog = ({ style, onPress }: MoreGamesMoreFunDialogProps) => (
  <BetterTouchableOpacity onPress={onPress} style={style}>
    <NuxGuidedTourArrowTooltip description="more_games_more_fun_tooltip" />
  </BetterTouchableOpacity>
);
