import { loadedWithTexts } from '@/core/text/translations';

type Dialogs = typeof import('../dialogs/soloDialogs');

/** The solo series' questions and notices. They load when they are needed. */
const load = () => loadedWithTexts(import('../dialogs/soloDialogs'));

export const soloDialogs = {
  askToPay: async (...question: Parameters<Dialogs['askToPay']>) => (await load()).askToPay(...question),
  tellOfRunningGame: async () => (await load()).tellOfRunningGame(),
  tellOfNewerGame: async () => (await load()).tellOfNewerGame(),
  tellOfMissingCoins: async () => (await load()).tellOfMissingCoins(),
};
