import './ads.css';

/** In seconds. */
const kLength = 5;

/** A film over the whole app. Tests watch it in their own way. */
export const filmScreen = {
  /** Settles at the end of the film that plays, or played last. */
  finished: Promise.resolve(false),

  /** Whether it was seen to its end. `label` says what comes after so many seconds. */
  play(length = kLength, label = 'Reward'): Promise<boolean> {
    const dialog = document.createElement('dialog');
    dialog.className = 'ad-film';
    dialog.ariaLabel = 'Film';
    dialog.innerHTML = `<header><time></time><button aria-label="Close the film">✕</button></header>
      <p>Tidewater Tea<small>Brewed for long words.</small></p><progress max="${length}" value="0"></progress>`;
    document.body.append(dialog);
    dialog.showModal();
    return (this.finished = new Promise(resolve => {
      const begun = performance.now();
      const end = (isSeen: boolean) => {
        clearInterval(timer);
        dialog.remove();
        resolve(isSeen);
      };
      const show = () => {
        const seconds = (performance.now() - begun) / 1000;
        dialog.querySelector('progress')!.value = seconds;
        dialog.querySelector('time')!.textContent = `${label} in ${Math.max(Math.ceil(length - seconds), 0)}`;
        if (seconds >= length) end(true);
      };
      const timer = setInterval(show, 100);
      show();
      dialog.querySelector('button')!.addEventListener('click', () => end(false));
      dialog.addEventListener('cancel', event => event.preventDefault());
    }));
  },
};
