/*
 * Holds the default values of the chat experiment, with both of its switches on, and adds their
 * shape to the app's experiment types.
 */
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';

/** The experiments that chats read. */
export const experimentDefaults = {
  [ColdLaunchOptimizations.StickersInChat]: { move_messages_enabled: true, sticker_messages_enabled: true },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
