import { useEffect, useState } from 'react';
import { whenNoAdShows } from '@/features/ads';
import { LoadingPageDialog } from '@/ui/loading/LoadingPageDialog';
import { InAppDialogsDialog, type InAppDialogsDialogProps } from './InAppDialogsDialog';
import { loadPicture } from './pictureOf';

/** Shows the dialog once its picture is there and no ad covers it. On a bad line it comes without the picture. */
export default function InAppDialogsLoadingDialog(props: InAppDialogsDialogProps) {
  const { dialog } = props;
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    let isHere = true;
    void Promise.all([loadPicture(dialog), whenNoAdShows()]).then(() => isHere && setReady(true));
    return () => {
      isHere = false;
    };
  }, [dialog]);
  return isReady ? <InAppDialogsDialog {...props} /> : <LoadingPageDialog />;
}
