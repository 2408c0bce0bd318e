/** What loads behind the first screen. Native events wait for it, and with them links, notifications and popups. */
export { registerRemoteStorage } from '@/core/remote-storage/registerRemoteStorage';
export { registerAppHistory } from '@/features/app-history';
export { registerBoard } from '@/features/board';
export { registerChat } from '@/features/chat';
export { registerGameCreation } from '@/features/games/later';
export { registerFab } from '@/features/games-list/later';
export { registerInstallAttribution } from '@/features/install-attribution';
export { registerMarketingMessages } from '@/features/marketing-messages';
export { registerLanguages } from '@/features/players/later';
export { registerSettings } from '@/features/settings';
export { registerLinks } from '@/shell/links/registerLinks';
export { registerNotifications } from '@/shell/notifications/registerNotifications';
export { registerWebPages } from '@/shell/web/registerWebPages';
export { registerPopups } from '@/ui/popups/registerPopups';
export { registerAgeGate } from './placeholders/AgeGateUIStore';
export { registerPlayerSafety } from './placeholders/player-safety/registerPlayerSafety';
