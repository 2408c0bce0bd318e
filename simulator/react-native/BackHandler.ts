import { deviceChannel, noteOnDevice } from '../device/DeviceChannel';
import { appStates } from '../device/deviceSettings';
import { simulatedDevice } from '../device/simulatedDevice';

type Handler = () => boolean | null | undefined;

const handlers: Handler[] = [];
const nativeHandlers = new Set<Handler>();

/** Android's own views hear of a press before the script does. Answers the function that ends it. */
export function onNativeBack(handler: Handler): () => void {
  nativeHandlers.add(handler);
  return () => void nativeHandlers.delete(handler);
}

/** The Escape key is the back button of a browser's phone: the newest listener that answers `true` takes the press. */
export const BackHandler = {
  addEventListener(_event: 'hardwareBackPress', handler: Handler) {
    hearPresses();
    handlers.push(handler);
    return {
      remove() {
        const index = handlers.lastIndexOf(handler);
        if (index >= 0) handlers.splice(index, 1);
      },
    };
  },
  /** Android's way out of the app, which goes on in the background. */
  exitApp(): void {
    if (simulatedDevice.settings.platform !== 'android') return;
    noteOnDevice('The player leaves the app');
    simulatedDevice.change(appStates.back);
  },
};

/** What the system, an ad or another app shows over this one closes first, if it can be closed. */
function closeSystemDialog(): boolean {
  const dialog = [...document.querySelectorAll<HTMLDialogElement>('dialog[open]:not(.native-popup)')].at(-1);
  if (dialog?.dispatchEvent(new Event('cancel', { cancelable: true }))) dialog.close();
  return !!dialog;
}

const pressBack = (event?: Event): void => {
  // Else the browser closes the next dialog with the same press.
  if (closeSystemDialog()) return event?.preventDefault();
  for (const handler of [...nativeHandlers, ...handlers.toReversed()]) if (handler() === true) return;
  BackHandler.exitApp();
};

let isHearing = false;

/** From the first listener on: the panel's page loads this module too, and must not leave the app at each press. */
function hearPresses(): void {
  if (isHearing) return;
  isHearing = true;
  globalThis.document?.addEventListener('keydown', event => {
    if (event.key === 'Escape' && !event.defaultPrevented) pressBack(event);
  });
  deviceChannel.listen(message => {
    if (message.to === 'app' && message.do === 'pressBack') pressBack();
  });
}
