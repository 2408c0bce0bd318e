/** Rules of a browser's page that styles of React Native cannot have. The returned function adds them when it is first called. */
export function pageRules(rules: string): () => void {
  // The bench draws without a page.
  let areThere = typeof document === 'undefined';
  return () => {
    if (areThere) return;
    areThere = true;
    const style = document.createElement('style');
    style.textContent = rules;
    document.head.append(style);
  };
}
