/*
 * Adds cells to a debug section that put the dialog and popup stores through awkward orders:
 * stacking, dismissing from below, replacing, and showing while another goes. Simple orders are
 * written as short step strings and played by one function; the others are built from dialogs
 * whose buttons trigger the next move. The controller returned by each show is what later
 * dismisses that dialog, so the helpers keep it until then.
 */
import { StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { TimeUtils } from '@/core/time/TimeUtils';
import { RequestFailure } from '@/net/request/RequestFailure';
import { kDialogTopOverflowContentMaxHeight, kStandardDialogWidth } from '@/ui/dialog/dialogConstants';
import { InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { ErrorDialog } from '@/ui/dialog/error/ErrorDialog';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import type { ContentSurfacingController } from '@/ui/dialog/stack/ContentSurfacingController';
import type { IDialogUIStore } from '@/ui/dialog/stack/DialogUIStore';
import type { IPopupStore } from '@/ui/popups/IPopupStore';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import '@/ui/texts/uiTexts';
import type { DebugMenuItemModel } from '../menu/DebugMenuItemModel';

/** Each cell shows and dismisses dialogs in one order, which developers then watch: nothing is checked. */
export function addDialogTests(
  section: DebugMenuItemModel,
  dialogStore: IDialogUIStore,
  popupStore: IPopupStore,
): void {
  const add = (title: string, onPress: () => unknown) => section.addCellModel({ title: `(Test) ${title}`, onPress });
  // Returns a function, so the steps run when the cell is pressed and not while the section is
  // built.
  const play = (steps: string) => () => playSteps(dialogStore, steps);

  add('Queue Dynamic Popup ABC', () => queuePopups(dialogStore, popupStore));
  add('Show ABC Hide CBA', play('+A +B +C -C -B -A'));
  add('Show A Hide A Show BC Hide CB', play('+A -A +B +C -C -B'));
  // Two calls, so A is gone before B is shown. The next cell has the same steps in one string,
  // where B is shown while A may still be going.
  add('ShowA HideA ShowB HideB with awaits', async () => {
    await playSteps(dialogStore, '+A -A');
    await playSteps(dialogStore, '+B -B');
  });
  add('ShowA HideA ShowB HideB', play('+A -A +B -B'));
  // Dismisses A while B still lies above it; the cell after it goes from the top down.
  add('ShowA ShowB HideA HideB', play('+A +B -A -B'));
  add('ShowA ShowB HideB HideA', play('+A +B -B -A'));
  add('Dismiss out of order (A, B)', () => dismissLower(dialogStore));
  add('Dismiss out of order (A, B, C)', () => dismissBothLower(dialogStore));
  add('Dialog Stacking', () => showStackingDialog(dialogStore, 300));
  add('Replace Dialog', () => showReplaceDialog(dialogStore, (_old, showNext) => showNext()));
  add('Replace Dialog (await dismiss)', () =>
    showReplaceDialog(dialogStore, async (old, showNext) => {
      // The next dialog is shown only once the old one has gone.
      await old.dismiss();
      showNext();
    }),
  );
  add('Replace Dialog (before dismiss)', () =>
    showReplaceDialog(
      dialogStore,
      (old, showNext) => {
        // The next dialog is shown first, so for a while both are there. The flag below keeps the
        // button from closing the old one, which is left to this callback.
        showNext();
        void old.dismiss();
      },
      true,
    ),
  );
  add('Detailed Error Dialog', () => showDetailedErrorDialog(dialogStore));
}

/** `+A` shows a dialog with this title, `-A` dismisses it. All within one turn; settles once the dismissed are gone. */
async function playSteps(dialogStore: IDialogUIStore, steps: string): Promise<void> {
  // Lives for one call, so a minus step reaches only dialogs shown earlier in the same string;
  // without its plus step it would throw. The same title shown twice would keep only the later
  // controller.
  const shown = new Map<string, ContentSurfacingController>();
  const gone: Promise<void>[] = [];
  const show = (title: string) => dialogStore.show(() => <StandardDialog title={title} />);
  // Taking a string apart gives its characters: '+A' becomes '+' and 'A'. Titles are therefore one
  // letter long, and anything after it is ignored.
  for (const [sign, title = ''] of steps.split(' ')) {
    if (sign === '+') shown.set(title, show(title));
    else gone.push(shown.get(title)!.dismiss());
  }
  // The dismissals were started without waiting for each other; a dialog that was never dismissed
  // does not hold this up.
  await Promise.all(gone);
}

function queuePopups(dialogStore: IDialogUIStore, popupStore: IPopupStore): void {
  for (const key of ['A', 'B', 'C']) {
    // Settles as soon as the dialog is on, not when it is closed. The sleep makes each popup
    // arrive late, as one would that has to load something first.
    const show = async () => {
      await TimeUtils.sleep(200);
      dialogStore.show(() => <StandardDialog title={`Dynamic popup ${key}`} buttonText={loc('dialog_ok')} />);
    };
    popupStore.queueDynamicPopup({ group: PopupGroup.Answer, uniqueKey: key, show });
  }
}

/** A dialog whose button does something and leaves it open. */
const showWithButton = (dialogStore: IDialogUIStore, title: string, buttonText: string, onPress: () => unknown) =>
  dialogStore.show(() => (
    <StandardDialog title={title} buttonText={buttonText} onPress={onPress} buttonProps={{ keepOpenOnPress: true }} />
  ));

function dismissLower(dialogStore: IDialogUIStore): void {
  // The inner handler may use a, because it runs at a press, long after show has returned and a is
  // set. B stays on top while A goes from under it.
  const a = showWithButton(dialogStore, 'A', 'Show B', () =>
    showWithButton(dialogStore, 'B', 'Dismiss A', () => a.dismiss()),
  );
}

/**
 * C dismisses the two below it one after the other: b waits until a has gone, and C itself stays
 * open.
 */
function dismissBothLower(dialogStore: IDialogUIStore): void {
  const a = showWithButton(dialogStore, 'A', 'Show B', () => {
    const b = showWithButton(dialogStore, 'B', 'Show C', () =>
      showWithButton(dialogStore, 'C', 'Dismiss A then b', async () => {
        await a.dismiss();
        await b.dismiss();
      }),
    );
  });
}

/** Each adds another one on top, less high by 50. */
function showStackingDialog(dialogStore: IDialogUIStore, height: number): void {
  // Starting at 300, presses give 250, 200 and so on down to 0, where the height stays.
  dialogStore.show(() => (
    <StandardDialog
      title="Stacking Dialogs"
      message="Test dialogs stacking"
      middleContent={<View style={{ height, width: kStandardDialogWidth }} />}
      topOverflowContent={<View style={styles.redSquare} />}
      inventoryBarType={InventoryBarType.Full}
      buttonText="Add Dialog"
      buttonProps={{ keepOpenOnPress: true }}
      onPress={() => showStackingDialog(dialogStore, Math.max(0, height - 50))}
    />
  ));
}

/**
 * Gets the old dialog's controller and a function that shows the next; the order of the two is
 * what the cells vary.
 */
type Replace = (old: ContentSurfacingController, showNext: () => void) => unknown;

/**
 * The next dialog gets the same callback and flag, so it can be replaced in the same way again and
 * again.
 */
function showReplaceDialog(dialogStore: IDialogUIStore, replace: Replace, keepOpenOnPress = false): void {
  const controller = dialogStore.show(() => (
    <StandardDialog
      title="Replace Dialog"
      message="Test dialog replacement"
      buttonText="Replace Dialog"
      buttonProps={{ keepOpenOnPress }}
      onPress={() => replace(controller, () => showReplaceDialog(dialogStore, replace, keepOpenOnPress))}
    />
  ));
}

/** Plain or detailed, as the configuration says. */
function showDetailedErrorDialog(dialogStore: IDialogUIStore): void {
  // Made up here, without any request; the dialog gets its data both inside the failure and by
  // itself.
  const response = { status: 503, headers: {}, data: { error: 'maintenance', retry_after: 30 } };
  dialogStore.show(() => (
    <ErrorDialog
      title="The detailed title"
      message="The detailed message"
      debugMessage="Shown from the debug menu"
      errorObject={new RequestFailure('A test error', 'hubix/games', response)}
      response={response.data}
      loggingTag="Debug menu dialogTests"
    />
  ));
}

/**
 * As high as top overflow content may be, so the square uses that room in full.
 */
const styles = StyleSheet.create({
  redSquare: {
    width: kDialogTopOverflowContentMaxHeight,
    height: kDialogTopOverflowContentMaxHeight,
    backgroundColor: '#FF0000',
  },
});
