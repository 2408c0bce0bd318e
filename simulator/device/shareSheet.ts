import { noteOnDevice } from './DeviceChannel';
import { showSystemWindow } from './systemWindow';

/** The system's sheet from which players send something to others. */
export const shareSheet = {
  /** Answers whether it was sent. */
  async open(text: string, title = 'Share'): Promise<boolean> {
    const answer = await showSystemWindow({
      kind: 'question',
      title,
      content: `<p></p><footer><button value="no">Cancel</button><button value="yes">Send</button></footer>`,
      texts: { p: text },
    });
    const isSent = answer === 'yes';
    if (isSent) noteOnDevice('The player has shared something', text);
    return isSent;
  },
};
