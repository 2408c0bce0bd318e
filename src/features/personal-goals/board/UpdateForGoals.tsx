import {
  SeasonPassUnsupportedVersionUpdateDialog,
  SeasonPassUnsupportedVersionUpdateDialogContext,
} from '@/features/season-pass';

/** In place of the goals, while the season needs a newer app. */
export default function UpdateForGoals() {
  return (
    <SeasonPassUnsupportedVersionUpdateDialog context={SeasonPassUnsupportedVersionUpdateDialogContext.Gameboard} />
  );
}
