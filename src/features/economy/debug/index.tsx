import { debugDialogs } from '@/debug/tools/debugDialogs';
import { InsufficientCoinsDialog } from '../dialogs/InsufficientCoinsDialog';

export { DebugMenuSectionInventory } from './DebugMenuSectionInventory';

debugDialogs.register({ name: 'Insufficient Coins Dialog', dialog: () => <InsufficientCoinsDialog /> });
