import { keyedRegistry } from '@/core/slots/keyedRegistry';
import { reportUnshown } from '@/core/slots/reportUnshown';
import { openRewardDrawer } from './openRewardDrawer';
import { scheduledPopupsInOrder } from './PopupGroup';
import { PopupSurfacingEvent } from './PopupSurfacingEvent';
import type { ScheduledPopup } from './ScheduledPopup';
import type { ScheduledPopupCapConfig, ScheduledPopupConfig, SurfacingRequirements } from './ScheduledPopupConfig';
import { showUntilOver } from './showUntilOver';

const onGameList = { screens: ['GameList'] } as const;
const kDefaultRequirements: SurfacingRequirements = {
  [PopupSurfacingEvent.ColdLaunch]: onGameList,
  [PopupSurfacingEvent.WarmLaunch]: onGameList,
  [PopupSurfacingEvent.NavigateToGameList]: onGameList,
};

const registered = keyedRegistry<ScheduledPopup, ScheduledPopupConfig>('scheduledPopups');

/** Until a feature registers its popups, the catalogue answers that they are not to show now. */
export const scheduledPopups = {
  register(...entries: readonly ScheduledPopupConfig[]): void {
    for (const entry of entries) {
      registered.register({ [entry.key]: entry });
      if (!scheduledPopupsInOrder.includes(entry.key)) reportUnshown(entry.key, 'It has no place in `PopupGroup.ts`');
    }
  },
  has: (key: ScheduledPopup): boolean => registered.find(key) !== undefined,
};

const notNow = (key: ScheduledPopup): ScheduledPopupConfig => ({
  key,
  shouldShow: async () => false,
  show: async () => {},
  surfacingRequirements: {},
});

interface DialogEntry {
  readonly key: ScheduledPopup;
  /** Without one the popup shows only where the experiment says how often. */
  readonly config: ScheduledPopupCapConfig | undefined;
  /** Without it the popup always wants to show. */
  readonly shouldShow?: () => boolean | Promise<boolean>;
  /** Puts a dialog up. The popup is over when no dialog is left. */
  readonly show: () => unknown;
  /** The games list at launch, on return and on arrival, unless given. */
  readonly surfacingRequirements?: SurfacingRequirements;
  readonly isIntroduction?: boolean;
}

type DrawerEntry = Required<Pick<DialogEntry, 'key' | 'shouldShow'>>;

/** The catalogue of scheduled popups: when each may surface, whether its feature wants it, and how to show it. */
export class ScheduledPopupLocalConfig {
  static createDialogPopupConfigWithCustomShow(entry: DialogEntry): ScheduledPopupConfig {
    const { shouldShow = () => true, show, surfacingRequirements = kDefaultRequirements } = entry;
    return {
      ...entry,
      shouldShow: async () => shouldShow(),
      show: () => showUntilOver(show),
      surfacingRequirements,
    };
  }

  /** The reward drawer opens by itself. How often, only the experiment says. */
  static createDrawerAutoPopupConfig({ key, shouldShow }: DrawerEntry): ScheduledPopupConfig {
    return {
      key,
      shouldShow: async () => shouldShow(),
      show: openRewardDrawer,
      surfacingRequirements: kDefaultRequirements,
      allowOtherPopups: true,
    };
  }

  getConfigs(): ReadonlyMap<ScheduledPopup, ScheduledPopupConfig> {
    return new Map(scheduledPopupsInOrder.map(key => [key, registered.find(key) ?? notNow(key)]));
  }

  /** The entries that belong to an event, the most important first. */
  getDefaultPriority(event: PopupSurfacingEvent): readonly ScheduledPopupConfig[] {
    const configs = this.getConfigs();
    return scheduledPopupsInOrder
      .flatMap(key => configs.get(key) ?? [])
      .filter(entry => entry.surfacingRequirements[event]);
  }
}
