import { StyleSheet } from 'react-native-web';

const styles = StyleSheet.create({ none: { pointerEvents: 'none' }, boxOnly: { pointerEvents: 'box-only' } });

/**
 * As on devices, nothing inside a view can be touched that takes no touches for its children. React Native for Web lets
 * those through that say how they take theirs. The selector names the class twice to outweigh them.
 */
const rules = Object.values(styles).map(style => {
  const [name] = StyleSheet.resolve([style]);
  return `.${name}.${name} * { pointer-events: none !important }`;
});

if (globalThis.document) {
  const element = document.createElement('style');
  element.textContent = rules.join('\n');
  document.head.append(element);
}
