/*
 * Keeps one sign-on identity as JSON text in the device's storage, and reads it afresh for each
 * question.
 */
import type { RNVessikSsoBridge } from '@/net/identity/RNVessikSsoBridge';
import type { VessikUserData } from '@/net/identity/VessikUserData';
import { deviceStorage } from '../device/deviceStorage';

const kKey = 'single-sign-on';
type Identity = Pick<VessikUserData, 'user_account' | 'vessik_token'>;
const read = () => JSON.parse(deviceStorage.get(kKey) ?? 'null') as Identity | null;

const ssoBridge: RNVessikSsoBridge = {
  async getSsoToken() {
    // With nothing stored the token is undefined, but the answer keeps its shape.
    return { sso_token: { token: read()?.vessik_token?.token } };
  },
  async setSsoToken(identity) {
    // The identity is stored as it comes, so it must already be JSON text that read can parse.
    deviceStorage.set(kKey, identity);
  },
  async deleteSsoToken(userAccountId) {
    // Another account's identity stays where it is.
    if (read()?.user_account?.id === userAccountId) deviceStorage.remove(kKey);
  },
};

export default ssoBridge;
