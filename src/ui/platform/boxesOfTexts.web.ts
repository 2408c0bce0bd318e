type Fit = () => void;

/** The texts that fit themselves, by the box that each stands in. */
const fits = new Map<Element, Set<Fit>>();

const fitAll = (boxes: Iterable<Element>) => {
  for (const box of boxes) fits.get(box)?.forEach(fit => fit());
};

let observer: ResizeObserver | undefined;

/** One for all texts, since lists come with hundreds of them. */
const observe = (): ResizeObserver => {
  document.fonts?.addEventListener('loadingdone', () => fitAll(fits.keys()));
  return new ResizeObserver(entries => fitAll(entries.map(({ target }) => target)));
};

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
