/*
 * Notes that the help desk was opened and, if the app is framed, shows its page in a modal dialog.
 * Each call builds a dialog of its own, which leaves the document when it closes.
 */
import { languageNamed } from '../rules/letters';
import { noteOnDevice } from '../device/DeviceChannel';
import { isFramed } from '../device/isFramed';
import { simulatedDevice } from '../device/simulatedDevice';
import './helpDesk.css';

/** A screen of the native part, over the whole app. */
export function openHelpDesk(isConversation: boolean): void {
  noteOnDevice(isConversation ? 'Opens the conversation with the help desk' : 'Opens the help desk');
  if (!isFramed()) return;
  const language = languageNamed(simulatedDevice.settings.language);
  const dialog = document.createElement('dialog');
  dialog.className = 'help-desk';
  dialog.innerHTML = `<button aria-label="Close">✕</button>
    <iframe title="Help" src="/simulator/pages/help.html?lang=${language}${isConversation ? '&talk' : ''}"></iframe>`;
  dialog.querySelector('button')!.onclick = () => dialog.close();
  // Also covers closing with Escape, which does not pass through the button.
  dialog.onclose = () => dialog.remove();
  document.body.append(dialog);
  // Has to follow the appending: a dialog outside the document cannot be shown as modal.
  dialog.showModal();
}
