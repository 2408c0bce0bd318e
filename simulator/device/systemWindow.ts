import './systemWindow.css';

interface SystemWindow {
  /** A question in the middle, or a sheet from below. */
  readonly kind: 'question' | 'sheet';
  readonly title: string;
  /** HTML below the title, with a button for each answer. */
  readonly content: string;
  /** By selector: texts that may hold anything, and are put in as they stand. */
  readonly texts?: Readonly<Record<string, string>>;
  /** Its name for screen readers, where that is not the title. */
  readonly label?: string;
  /** Escape and the back button do not close it. */
  readonly mustAnswer?: boolean;
}

/** Shows a window of the system over the app. Answers the value of the pressed button, or an empty text. */
export function showSystemWindow(shown: SystemWindow): Promise<string> {
  const { kind, title, content, texts = {}, label = title, mustAnswer = false } = shown;
  const dialog = document.createElement('dialog');
  dialog.className = `system-window system-${kind}`;
  dialog.ariaLabel = label;
  dialog.innerHTML = `<form method="dialog"><h2></h2>${content}</form>`;
  for (const [selector, text] of Object.entries({ h2: title, ...texts })) {
    dialog.querySelector(selector)!.textContent = text;
  }
  document.body.append(dialog);
  if (mustAnswer) dialog.addEventListener('cancel', event => event.preventDefault());
  dialog.showModal();
  return new Promise(resolve => {
    dialog.addEventListener('close', () => {
      dialog.remove();
      resolve(dialog.returnValue);
    });
  });
}
