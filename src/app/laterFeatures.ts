/** The features that load behind the first screen. Links, notifications, popups and native events wait for them. */
export { registerBoard } from '@/features/board';
export { registerSettings } from '@/features/settings';
