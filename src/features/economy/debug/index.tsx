import { registerDebugDialogs } from '@/debug/tools/debugDialogs';
import { InsufficientCoinsDialog } from '../dialogs/InsufficientCoinsDialog';

export { DebugMenuSectionInventory } from './DebugMenuSectionInventory';

registerDebugDialogs({ name: 'Insufficient Coins Dialog', dialog: () => <InsufficientCoinsDialog /> });
