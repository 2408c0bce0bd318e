import { isHidden } from '../whatShows';

/** Numbers change from visit to visit. */
const inGeneral = (text: string): string =>
  text
    .replaceAll(/[\d,.]+/g, '0')
    .replaceAll(/\s+/g, ' ')
    .trim();

function textsIn(root: Node, isAll: boolean): string[] {
  const texts: string[] = [];
  const visit = (node: Node): void => {
    if (!isAll && node instanceof Element && isHidden(node)) return;
    const text = node.nodeType === Node.TEXT_NODE ? inGeneral(node.nodeValue!) : '';
    if (/\p{L}{3}/u.test(text)) texts.push(text);
    node.childNodes.forEach(visit);
  };
  visit(root);
  return texts;
}

export const textsOnScreen = (): readonly string[] => textsIn(document.body, false);

/** Notes everything that is said at any moment, and how many milliseconds after the launch it came first. */
export function listen() {
  const said = new Map<string, number>();
  const since = Date.now();
  const observer = new MutationObserver(changes => {
    for (const { target, addedNodes, type } of changes)
      for (const node of type === 'characterData' ? [target] : addedNodes)
        for (const text of textsIn(node, true)) if (!said.has(text)) said.set(text, Date.now() - since);
  });
  observer.observe(document.body, { childList: true, characterData: true, subtree: true });
  return { said, stop: () => observer.disconnect() };
}
