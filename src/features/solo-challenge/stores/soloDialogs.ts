/*
 * Passes each question or notice on to the dialogs module, which a dynamic import brings in
 * together with its texts. The static import of that module is for types only, so it loads
 * nothing.
 */
import { loadedWithTexts } from '@/core/text/translations';
import type { askToPay, tellOfAllStars } from '../dialogs/soloDialogs';

/** The solo series' questions and notices load when they are needed. */
const load = () => loadedWithTexts(import('../dialogs/soloDialogs'));

export const soloDialogs = {
  // The arguments take their types from the real function, so a change of its signature shows up
  // at the callers.
  askToPay: async (...question: Parameters<typeof askToPay>) => (await load()).askToPay(...question),
  tellOfRunningGame: async () => (await load()).tellOfRunningGame(),
  tellOfCounting: async () => (await load()).tellOfCounting(),
  tellOfNewerGame: async () => (await load()).tellOfNewerGame(),
  tellOfAllStars: async (...goal: Parameters<typeof tellOfAllStars>) => (await load()).tellOfAllStars(...goal),
  tellOfNewTokens: async (source: string) => (await load()).tellOfNewTokens(source),
  tellOfMissingCoins: async () => (await load()).tellOfMissingCoins(),
};
