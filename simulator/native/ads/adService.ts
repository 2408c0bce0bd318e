import { savedSession } from '../../device/savedSession';
import buildConfig from '../RNBuildConfig';

/** What the ad service hears from its part in the app. It tells the game server itself: the app has no say in it. */
export const adService = {
  async report(what: 'films' | 'offers', details: object): Promise<void> {
    const headers = { 'Content-Type': 'application/json' };
    const body = JSON.stringify({ player: savedSession.now.userId, ...details });
    await fetch(`${buildConfig.serverAddress}adservice/${what}`, { method: 'POST', headers, body });
  },
};
