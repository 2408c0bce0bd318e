type Fit = () => void;

/** The texts that fit themselves, by the box that each stands in. */
const fits = new Map<Element, Set<Fit>>();

/** The size of its box in which each text was fitted last. */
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
  // A hidden text has no room to be fitted to: it waits until it shows.
  document.fonts?.addEventListener('loadingdone', () => [...fits.keys()].forEach(fitLater));
  return new ResizeObserver(entries => fitAll(entries.filter(hasNewSize).map(({ target }) => target)));
};

/**
 * For texts that have changed. They are fitted once the page is laid out and before it is painted, or when their box shows:
 * to measure them at once would have the page laid out for each change.
 */
export function fitLater(box: Element): void {
  fittedSizes.delete(box);
  // An observer tells anew of what it begins to watch.
  observer?.unobserve(box);
  observer?.observe(box);
}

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
