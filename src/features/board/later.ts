export { BonusTileType, bonusTileLabel } from './tour/bonusTileLabels';
