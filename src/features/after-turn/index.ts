import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { debugSections } from '@/debug/debugSections';
import { registerCards } from './cards/registerCards';
import { experimentDefaults } from './experimentDefaults';
import { registerDueDialog } from './registerDueDialog';
import { AfterTurnStore } from './stores/AfterTurnStore';
import { AfterTurnUIStore } from './stores/AfterTurnUIStore';
import { RecommendationsTrackingUIStore } from './stores/RecommendationsTrackingUIStore';
import './texts/afterTurnTexts';

export * from './slots';
export { CardClock } from './cards/CardClock';
export { buildUserData } from './cards/buildUserData';
export { AfterTurnTaxonomy, getCellTypeAbbreviation } from './AfterTurnTaxonomy';
export { AfterTurnBaseCell, type AfterTurnBaseCellProps } from './dialog/AfterTurnBaseCell';
export { AfterTurnConstants, CommonAfterTurnStyles } from './dialog/AfterTurnConstants';
export type { AfterTurnCellData, AfterTurnUserData } from './models/AfterTurnCellData';
export { AfterTurnCellType, AfterTurnNavigationSource } from './models/AfterTurnCellType';
export type { AfterTurnDialogMetadata } from './stores/AfterTurnDialogMetadata';
export { RecommendationSurfacingPoint } from './RecommendationsTaxonomy';

/** What to play next, when the player has moved. */
export function registerAfterTurn(): void {
  experimentRegistry.register(experimentDefaults);
  debugSections.register(() => import('./debug'));
  DependencyContainer.bind(DomainStoreTypes.AfterTurn, AfterTurnStore)
    .bind(ScreenStoreTypes.AfterTurn, AfterTurnUIStore)
    .bind(ScreenStoreTypes.RecommendationsTracking, RecommendationsTrackingUIStore);
  registerCards();
  registerDueDialog();
}
