import { observer } from 'mobx-react-lite';
import { LoadingSpinnerDialog } from '@/ui/loading/LoadingSpinnerDialog';
import { WayOut } from '@/ui/loading/WayOut';

interface FilmSpinnerDialogProps {
  films: { readonly canLeaveFilm: boolean; readonly leaveFilm: () => void };
}

/** Shows before a film and stays under it. After a while players can leave it. */
export const FilmSpinnerDialog = observer(({ films }: FilmSpinnerDialogProps) => (
  <LoadingSpinnerDialog wayOut={films.canLeaveFilm && <WayOut onPress={films.leaveFilm} />} />
));
