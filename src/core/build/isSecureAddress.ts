import { buildSetting } from './buildSettings';

const SECURE = /^(https|wss):\/\/[^/]/;
const OWN_MACHINE = /^(http|ws):\/\/(localhost|127\.\d+\.\d+\.\d+|\[::1\])(:\d+)?([/?#]|$)/;

/** Whether an address that came from outside may be used: only an encrypted one. Development builds also reach their own machine. */
export const isSecureAddress = (address: unknown): address is string =>
  typeof address === 'string' &&
  (SECURE.test(address) || (buildSetting('buildType') === 'dev' && OWN_MACHINE.test(address)));
