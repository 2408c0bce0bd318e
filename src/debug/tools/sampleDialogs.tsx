/*
 * Lists sample dialogs for the debug menu, each a name and a function that builds its content when
 * called. Three frames get the same content, so that only the frame differs between them; the rest
 * show going offline and an error, and the overlays are joined on at the end.
 */
import { Image } from 'react-native';
import { Images } from '@/assets/images';
import { ErrorDialog } from '@/ui/dialog/error/ErrorDialog';
import { ButtonType } from '@/ui/dialog/standard/DialogButtonSection';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { StandardDialogWithBackgroundImage } from '@/ui/dialog/standard/StandardDialogWithBackgroundImage';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import type { DebugDialog } from './debugDialogs';
import { sampleOverlays } from './sampleOverlays';

/**
 * Spread into three frames: a change here shows in all of them.
 */
const rematch = {
  title: 'Greta wants a rematch!',
  message: 'You beat her by 12 points. She says it was luck.',
  buttonText: 'Play again',
  secondaryButtonText: 'Not today',
  secondaryButtonType: ButtonType.Stroke,
  topOverflowContent: <Image source={Images.image_dialog_rematch} style={{ width: 217, height: 130 }} />,
};

/** The frames that features put their dialogs into. */
export const sampleDialogs: readonly DebugDialog[] = [
  { name: 'Standard Dialog', dialog: () => <StandardDialog {...rematch} /> },
  { name: 'Standard Dialog with Header', dialog: () => <StandardDialogWithHeader {...rematch} /> },
  {
    name: 'Standard Dialog with Background Image',
    // The same content again, with the one prop that this frame needs besides.
    dialog: () => <StandardDialogWithBackgroundImage {...rematch} backgroundImage={Images.bg_login_lrm3} />,
  },
  {
    name: 'Standard Dialog that closes when offline',
    // The handler is empty, as this sample has nothing more to do when the dialog closes offline.
    dialog: () => (
      <StandardDialog
        title="Here while you are online"
        message="Go offline, and this dialog closes by itself."
        buttonText="Close it now"
        onOfflineDismissal={() => {}}
      />
    ),
  },
  { name: 'Error Dialog', dialog: () => <ErrorDialog debugMessage="Shown from the debug menu" /> },
  ...sampleOverlays,
];
