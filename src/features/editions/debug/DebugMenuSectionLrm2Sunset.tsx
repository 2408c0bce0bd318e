import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { Lrm2SunsetInstallActionSource, Lrm2SunsetPassthroughContext } from '../sunset/passthrough';
import { addConfiguration, yesOrNo } from './addConfiguration';

/** The retirement of `lrm2`, and all that it puts before players. */
export class DebugMenuSectionLrm2Sunset {
  static createSection({ lrm2SunsetUIStore: store }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Lorimo2 Sunset');
    addConfiguration(section, {
      'IVRA Enabled': yesOrNo(store.enabled),
      'Should Display IAD': yesOrNo(store.shouldDisplayIAD),
      'Should Display Gameslist Cell': yesOrNo(store.shouldDisplayGameslistCell),
      'Should Perform Passthrough': yesOrNo(store.shouldPerformPassthrough),
      'Sunset Date': store.sunsetDate?.toISOString() ?? 'none',
      'Urgency State': store.urgencyState,
      'Display Access Blocked': yesOrNo(store.shouldDisplayAccessBlocked),
      'Has Lorimo3': yesOrNo(store.hasLorimo3),
    });
    // In the order in which they are added.
    const add = (title: string, onPress: () => unknown) =>
      section.addCellModel({ title, onPress, priority: -section.data.length });
    add('Display IAD', () => store.displayIAD());
    add('Display Passthru Dialog', () =>
      store.displayPassthruDialog(() => {}, Lrm2SunsetPassthroughContext.PvpGameboard),
    );
    add('Display Blocking Overlay', () => store.displayAccessBlockedOverlay());
    add('Open or Install Lrm3', () => store.openOrInstallLrm3(Lrm2SunsetInstallActionSource.Iad));
    add('Open Lrm3', () => store.debugOpenLrm3());
    add('Install Lrm3', () => store.debugInstallLrm3());
    return section;
  }
}
