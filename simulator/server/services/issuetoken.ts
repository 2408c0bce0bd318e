/*
 * Exchanges an auth code for an access token, once per code, for requests that carry no
 * authorization header.
 */
import { memory, now, refuse, service } from '../service';

const usedCodes = memory(() => new Set<string>());

export default service({
  title: 'Token issuer',
  routes: {
    'GET issuetoken': ({ headers }) => {
      if (headers.authorization) return refuse(400, { message: 'A token is issued to nobody who is signed in' });
      // An empty header counts as missing too.
      const missing = ['app-id', 'auth-code', 'network-app-id', 'network-id'].filter(name => !headers[name]);
      if (missing.length > 0) return refuse(400, { message: `Missing: ${missing.join(', ')}` });
      const code = String(headers['auth-code']);
      if (usedCodes.now.has(code)) return refuse(400, { message: 'The code was used before' });
      // Remembered only after all checks, so a request that lacked a header can be repeated with
      // the same code.
      usedCodes.now.add(code);
      return {
        accessToken: `issued for ${code}`,
        appId: headers['network-app-id'],
        expiration: Math.floor(now() / 1000) + 3600,
      };
    },
  },
});
