import { loadedWithTexts } from '@/core/text/translations';
import type { CreateGameDialogProps, GameChoice } from './dialogs/useGameChoice';

/** Shows the dialog before a game. Answers nothing when the player has closed or left it. */
export async function askForKindOfGame(props: Omit<CreateGameDialogProps, 'callback'>): Promise<GameChoice | null> {
  const dialogs = await loadedWithTexts(import('./dialogs/gameDialogs'));
  return dialogs.askForKindOfGame(props);
}
