import { deviceChannel } from '../device/DeviceChannel';
import './nativePopup.css';
import { changeObservable } from './RNAppBridge';

/** A popup that the native part shows by itself. It leaves the app in reach, to see what the script does meanwhile. */
function showNativePopup(): void {
  const dialog = document.createElement('dialog');
  dialog.className = 'native-popup';
  dialog.innerHTML = '<form method="dialog">A popup of the native part <button>Close it</button></form>';
  dialog.addEventListener('close', () => {
    dialog.remove();
    changeObservable('IsNativeShowingPopup', false);
  });
  document.body.append(dialog);
  dialog.show();
  changeObservable('IsNativeShowingPopup', true);
}

deviceChannel.listen(message => {
  if (message.to === 'app' && message.do === 'showNativePopup') showNativePopup();
});
