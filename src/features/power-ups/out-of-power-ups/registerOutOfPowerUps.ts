import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { GameboardNotificationDialogType, dueDialogs } from '@/features/board';
import { OutOfPowerUpsUIStore } from './OutOfPowerUpsUIStore';

const store = () => DependencyContainer.get(ScreenStoreTypes.OutOfPowerUps);

/** The offer that comes as a board opens. */
export function registerOutOfPowerUps(): void {
  DependencyContainer.bind(ScreenStoreTypes.OutOfPowerUps, OutOfPowerUpsUIStore);
  dueDialogs.register({
    otherwise: { place: 2, isDue: () => store().shouldShowDialogWithCooldown },
    show: { [GameboardNotificationDialogType.OutOfPowerUpsDialog]: () => store().showDialogFromGameboard() },
  });
}
