import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { CreateGameList } from './CreateGameList';

/** The ways to a new game. */
export default function CreateGameScreen() {
  return (
    <ScreenWithLoadingSpinner includeOfflineGamelist name="CreateGameScreen">
      <CreateGameList />
    </ScreenWithLoadingSpinner>
  );
}
