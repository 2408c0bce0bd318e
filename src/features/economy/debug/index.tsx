import { registerDebugDialogs } from '@/debug/tools/debugDialogs';

export { DebugMenuSectionInventory } from './DebugMenuSectionInventory';

registerDebugDialogs(() => import('../dialogs/InsufficientCoinsDialog'), {
  'Insufficient Coins Dialog': ({ InsufficientCoinsDialog }) => <InsufficientCoinsDialog />,
});
