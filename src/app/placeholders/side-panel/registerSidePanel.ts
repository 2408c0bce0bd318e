import { ChatDictionaryTabletSidePanel } from '@/shell/tablet/featureParts';

export const registerSidePanel = (): void => ChatDictionaryTabletSidePanel.register(() => import('./SidePanel'));
