import './permissionQuestion.css';
import { noteOnDevice } from './DeviceChannel';

/** The system's sheet from which players send something to others. */
export const shareSheet = {
  /** Answers whether it was sent. */
  open(text: string, title = 'Share'): Promise<boolean> {
    const dialog = document.createElement('dialog');
    dialog.className = 'permission-question';
    dialog.ariaLabel = title;
    dialog.innerHTML = `<form method="dialog"><h2>${title}</h2><p></p>
      <footer><button value="no">Cancel</button><button value="yes">Send</button></footer></form>`;
    dialog.querySelector('p')!.textContent = text;
    document.body.append(dialog);
    dialog.showModal();
    return new Promise(resolve => {
      dialog.addEventListener('close', () => {
        dialog.remove();
        const isSent = dialog.returnValue === 'yes';
        if (isSent) noteOnDevice('The player has shared something', text);
        resolve(isSent);
      });
    });
  },
};
