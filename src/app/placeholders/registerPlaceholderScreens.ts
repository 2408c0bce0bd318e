import { registerHomePlaceholders } from './home/registerHomePlaceholders';

/** Screens and dialogs that keep the place of features to come. */
export const registerPlaceholderScreens = (): void => registerHomePlaceholders();
