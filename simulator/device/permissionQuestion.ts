import './permissionQuestion.css';

/** The system's question whether the app may notify the player. Tests answer in its place. */
export const permissionQuestion = {
  ask(): Promise<boolean> {
    const dialog = document.createElement('dialog');
    dialog.className = 'permission-question';
    dialog.ariaLabel = 'Notifications';
    dialog.innerHTML = `<form method="dialog"><h2>Lorimo would like to send you notifications</h2>
      <p>They may include alerts, sounds and badges.</p>
      <footer><button value="no">Don’t allow</button><button value="yes">Allow</button></footer></form>`;
    document.body.append(dialog);
    dialog.addEventListener('cancel', event => event.preventDefault());
    dialog.showModal();
    return new Promise(resolve => {
      dialog.addEventListener('close', () => {
        dialog.remove();
        resolve(dialog.returnValue === 'yes');
      });
    });
  },
};
