import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { GameboardNotificationDialogType, dueDialogs } from '@/features/board';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { OutOfPowerUpsUIStore } from './OutOfPowerUpsUIStore';

const store = () => DependencyContainer.get(ScreenStoreTypes.OutOfPowerUps);

/** The offer that comes as a board opens. */
export function registerOutOfPowerUps(): void {
  DependencyContainer.bind(ScreenStoreTypes.OutOfPowerUps, OutOfPowerUpsUIStore);
  dueDialogs.register({
    group: PopupGroup.Request,
    otherwise: { place: 2, isDue: () => store().shouldShowDialogWithCooldown },
    show: { [GameboardNotificationDialogType.OutOfPowerUpsDialog]: () => store().showDialogFromGameboard() },
  });
}
