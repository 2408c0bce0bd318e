export { BonusTilesInfoDialog } from './BonusTilesInfoDialog';
export { LetterTileDialog } from './LetterTileDialog';
export { openTourStep } from './openTourStep';
export { SpellWordDialog } from './SpellWordDialog';
