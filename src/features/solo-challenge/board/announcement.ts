import { loadedWithTexts } from '@/core/text/translations';

export const loadAnnouncement = () => import('../dialogs/SoloChallengeStartOfGameOverlay');

/** Called while a game is being made: its announcement stands as soon as the board asks for it. */
export const prepareAnnouncement = (): void => void loadedWithTexts(loadAnnouncement()).catch(() => {});
