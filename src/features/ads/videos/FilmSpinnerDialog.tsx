import { observer } from 'mobx-react-lite';
import { ScreenSize } from '@/core/device/ScreenSize';
import { kCloseButtonMargin } from '@/ui/dialog/dialogConstants';
import { DialogBackButtonHandler } from '@/ui/dialog/standard/DialogBackButtonHandler';
import { DialogCloseButton } from '@/ui/dialog/standard/DialogCloseButton';
import { DialogTheme } from '@/ui/dialog/standard/DialogTheme';
import { LoadingSpinnerDialog } from '@/ui/loading/LoadingSpinnerDialog';

interface FilmSpinnerDialogProps {
  films: { readonly canLeaveFilm: boolean; readonly leaveFilm: () => void };
}

/** Before a film and under it. Whoever is still here after a while finds a way back. */
export const FilmSpinnerDialog = observer(({ films }: FilmSpinnerDialogProps) => (
  <>
    <LoadingSpinnerDialog />
    {films.canLeaveFilm && (
      <>
        <DialogCloseButton
          onPress={films.leaveFilm}
          dialogTheme={DialogTheme.Dark}
          style={{ top: ScreenSize.topBarHeight() + kCloseButtonMargin }}
        />
        <DialogBackButtonHandler onPress={films.leaveFilm} />
      </>
    )}
  </>
));
