import { loc } from '@/core/text/loc';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { isDissolved } from '../models/isDissolved';
import { isLocked } from '../models/isLocked';

/** Nobody can get to the club any more, however often they try. */
export const isOutOfReach = (error: unknown): boolean => isLocked(error) || isDissolved(error);

/** Says why, for an error that `isOutOfReach`. */
export function UnreachableClubDialog({ error }: { readonly error: unknown }) {
  const reason = isLocked(error) ? 'locked' : 'dissolved';
  return (
    <StandardDialog
      title={loc(`guilds_${reason}_title`)}
      message={loc(`guilds_${reason}_message`)}
      buttonText={loc('dialog_ok')}
    />
  );
}
