import { AppInfoService } from '@/core/build/AppInfoService';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { debugSections } from '@/debug/debugSections';
import { featureSections } from '@/features/games-list';
import { featurePart } from '@/ui/featurePart';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { PopupFrequency } from '@/ui/popups/ScheduledPopupConfig';
import { scheduledPopups, ScheduledPopupLocalConfig } from '@/ui/popups/ScheduledPopupLocalConfig';
import { kEditionCellHeight as height } from './cellStyles';
import { experimentDefaults } from './experimentDefaults';
import { SkuMigrationStore } from './migration/SkuMigrationStore';
import { SkuMigrationUIStore } from './migration/SkuMigrationUIStore';
import { Lrm2SunsetUIStore } from './sunset/Lrm2SunsetUIStore';

const MigrationCell = featurePart('MigrationCell', () => import('./migration/MigrationCell'));
const Lrm2SunsetCell = featurePart('Lrm2SunsetCell', () => import('./sunset/Lrm2SunsetCell'));

const migration = () => DependencyContainer.get(ScreenStoreTypes.SkuMigration);
const sunset = () => DependencyContainer.get(ScreenStoreTypes.Lrm2Sunset);

/** The way of players from the older editions to the current one, and the end of `lrm2`. */
export function registerEditions(): void {
  experimentRegistry.register(experimentDefaults);
  debugSections.register(() => import('./debug'));
  DependencyContainer.bind(DomainStoreTypes.SkuMigration, SkuMigrationStore)
    .bind(ScreenStoreTypes.SkuMigration, SkuMigrationUIStore)
    .bind(ScreenStoreTypes.Lrm2Sunset, Lrm2SunsetUIStore);
  // Both cells lead to the same place, so that only one shows. The end of the edition comes first.
  const isMigrationShown = () =>
    !AppInfoService.isLorimo3() && migration().cellEnabled && !sunset().shouldDisplayGameslistCell;
  featureSections.register(
    { type: 'Migration', isShown: isMigrationShown, Cell: MigrationCell, height },
    { type: 'Lrm2Sunset', isShown: () => sunset().shouldDisplayGameslistCell, Cell: Lrm2SunsetCell, height },
  );
  scheduledPopups.register(
    ScheduledPopupLocalConfig.createDialogPopupConfigWithCustomShow({
      key: ScheduledPopup.SKUMigration,
      // The store has a pause of its own.
      config: { Frequency: PopupFrequency.Session, ViewCap: 1, CanShowNextPopUp: true },
      shouldShow: () => migration().shouldShowMigrationDialog,
      show: () => migration().showMigrationDialog(),
    }),
  );
}
