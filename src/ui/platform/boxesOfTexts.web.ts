type Fit = () => void;

/** The texts that fit themselves, by the box that each stands in. */
const fits = new Map<Element, Set<Fit>>();

/** In which size of its box the texts have been fitted last. */
const fittedSizes = new WeakMap<Element, string>();

const fitAll = (boxes: Iterable<Element>) => {
  for (const box of boxes) fits.get(box)?.forEach(fit => fit());
};

/** Screens that are hidden or come back tell of all their boxes at once. Nothing has to be done for most of them. */
const hasNewSize = ({ target, contentRect: { width, height } }: ResizeObserverEntry): boolean => {
  const size = `${width} ${height}`;
  if (width === 0 || fittedSizes.get(target) === size) return false;
  fittedSizes.set(target, size);
  return true;
};

let observer: ResizeObserver | undefined;

/** One for all texts, since lists come with hundreds of them. */
const observe = (): ResizeObserver => {
  document.fonts?.addEventListener('loadingdone', () => fitAll(fits.keys()));
  return new ResizeObserver(entries => fitAll(entries.filter(hasNewSize).map(({ target }) => target)));
};

/** For texts that have changed out of sight. They are fitted when their box shows. */
export const fitLater = (box: Element): void => void fittedSizes.delete(box);

/** Calls `fit` whenever the box gets another size or a font has come, until the returned function is called. */
export function watchBox(box: Element, fit: Fit): () => void {
  observer ??= observe();
  const together = fits.get(box) ?? new Set();
  fits.set(box, together.add(fit));
  observer.observe(box);
  return () => {
    together.delete(fit);
    if (together.size > 0) return;
    fits.delete(box);
    observer!.unobserve(box);
  };
}
