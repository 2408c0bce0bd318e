import type { ConfigValues } from '@/core/config/ConfigDefaults';
import { clamped } from '@/core/config/ConfigRule';
import type { InAppDialogConfig } from './dialogs/InAppDialogConfig';

export const configDefaults = {
  /** The makers' dialogs on home, in the order in which they come. */
  InAppDialogs: [] as readonly InAppDialogConfig[],
  /** Where the pictures and the film lie that news pages show for want of their own. */
  CommsSampleUrl: 'https://pictures.lorimo.example/comms/',
  /** In seconds. A news page that is not whole by then gives up. */
  CommsScreenLoadTimeoutSeconds: clamped(10, 3),
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
