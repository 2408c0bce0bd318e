import { observer } from 'mobx-react-lite';
import { LoadingSpinnerDialog } from '@/ui/loading/LoadingSpinnerDialog';
import { WayOut } from '@/ui/loading/WayOut';

interface FilmSpinnerDialogProps {
  films: { readonly canLeaveFilm: boolean; readonly leaveFilm: () => void };
}

/** Before a film and under it. Whoever is still here after a while finds a way back. */
export const FilmSpinnerDialog = observer(({ films }: FilmSpinnerDialogProps) => (
  <LoadingSpinnerDialog wayOut={films.canLeaveFilm && <WayOut onPress={films.leaveFilm} />} />
));
