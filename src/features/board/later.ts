export { useDismissAtEnd } from './dialogs/useDismissAtEnd';
export { BonusTileType, bonusTileLabel } from './tour/bonusTileLabels';
