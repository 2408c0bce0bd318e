import type { HostInstance } from 'react-native';

/** While a view blocks what lies behind it, keys must not press there either. */
export const holdBackground = (front: HostInstance | null, isHeld: boolean): void => {
  let behind = (front as unknown as HTMLElement | null)?.previousElementSibling;
  for (; behind; behind = behind.previousElementSibling) behind.toggleAttribute('inert', isHeld);
};
