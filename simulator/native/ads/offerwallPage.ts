/*
 * Shows the offers in a modal dialog and, once it is closed, settles with the coins of those
 * taken, in the order of the clicks. Each call builds its own dialog and list, so an offer counts
 * once per visit but is there again on the next.
 */
import './ads.css';

export const offers = [
  { title: 'Answer three questions', coins: 40 },
  { title: 'Try Harbour Chess', coins: 120 },
  { title: 'Order a box of tea', coins: 300 },
] as const;

/** The page of the offerwall. Tests choose in their own way. */
export const offerwallPage = {
  /** The coins of what the player has done there. */
  show(): Promise<readonly number[]> {
    const dialog = document.createElement('dialog');
    dialog.className = 'offerwall';
    dialog.ariaLabel = 'Offerwall';
    dialog.innerHTML = `<header><h2>Earn coins</h2><button aria-label="Close the offers">✕</button></header>
      ${offers.map(({ title, coins }) => `<button class="offer"><span>${title}</span><b>${coins}</b></button>`).join('')}`;
    document.body.append(dialog);
    dialog.showModal();
    const earned: number[] = [];
    // The close button stands first in the markup, so the rest line up with the offers by index. A
    // button added between them would shift the coins.
    const [close, ...choices] = dialog.querySelectorAll('button');
    for (const [index, { coins }] of offers.entries()) {
      const choice = choices[index]!;
      choice.addEventListener('click', () => {
        // A disabled button takes no more clicks, so the same coins are not earned twice.
        choice.disabled = true;
        earned.push(coins);
      });
    }
    return new Promise(resolve => {
      // Taking the first and the third offer gives [40, 300]; closing without a choice gives an
      // empty list.
      const end = () => {
        dialog.remove();
        resolve(earned);
      };
      close!.addEventListener('click', end);
      // Escape closes a modal dialog through this event; without the listener the promise would
      // never settle.
      dialog.addEventListener('cancel', end);
    });
  },
};
