/*
 * Builds a system window with one button per entry, whose value is its index, and passes the
 * answer on to that button.
 */
import type { AlertButton, AlertOptions } from 'react-native';
import { showSystemWindow } from '../device/systemWindow';

/** The system's own window with a few buttons. */
export const Alert = {
  alert(title: string, message = '', buttons: readonly AlertButton[] = [{ text: 'OK' }], options?: AlertOptions): void {
    const shown = showSystemWindow({
      kind: 'question',
      title,
      content: `<p></p><footer>${buttons.map((_, index) => `<button value="${index}"></button>`).join('')}</footer>`,
      texts: {
        p: message,
        ...Object.fromEntries(buttons.map(({ text = '' }, index) => [`button[value="${index}"]`, text])),
      },
      mustAnswer: options?.cancelable === false,
    });
    // Answer `1` presses the second button. The empty one is caught first, because `Number('')` is
    // 0.
    void shown.then(answer => answer !== '' && buttons[Number(answer)]?.onPress?.());
  },
};
