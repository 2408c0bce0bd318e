import axios from 'axios';
import { BridgeObservableNames } from '@/core/bridge/BridgeObservableNames';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import type { NativeGoalSwitches, RNPGLBridge } from '@/features/personal-goals/RNPGLBridge';
import type { SavedSession } from '@/net/identity/RNAuthBridge';
import { deviceStorage } from '../device/deviceStorage';
import { noteOnDevice } from '../device/DeviceChannel';
import { savedSession } from '../device/savedSession';
import { dataCache } from './gameboard/dataCache';
import { changeObservable } from './RNAppBridge';
import buildConfig from './RNBuildConfig';

/** Nobody waits longer for the goals than for the rest of home. */
const kPatience = 3000;
/** Where the last answer for the signed-in player is stored. */
const kKey = 'goals';
savedSession.whenEnded(() => deviceStorage.remove(kKey));

async function fetchSwitches({ authToken, userId }: SavedSession): Promise<NativeGoalSwitches> {
  const headers = { Authorization: authToken };
  const { data } = await axios.get<NativeGoalSwitches>(`${buildConfig.serverAddress}native/goals`, { headers });
  if (typeof data?.isEnabled !== 'boolean') throw new TypeError('This is no answer');
  if (savedSession.now.userId === userId) deviceStorage.set(kKey, JSON.stringify(data));
  return data;
}

/**
 * The server's answer for this player, or the last one where that takes long. Fails where there is neither: that is no "off".
 * An answer that comes late counts from then on.
 */
async function askForSwitches(): Promise<NativeGoalSwitches> {
  const session = savedSession.now;
  const { userId } = session;
  if (!userId) return {};
  const answer = fetchSwitches(session);
  const inTime = await promiseWithTimeout(answer, kPatience);
  if (inTime) return inTime;
  answer.then(
    ({ isEnabled = false }) => savedSession.now.userId === userId && tellApp(isEnabled),
    (error: unknown) => noteOnDevice('Nobody tells of the goals', String(error)),
  );
  const kept = deviceStorage.get(kKey);
  if (!kept) throw new Error('Nobody has told of the goals yet');
  return JSON.parse(kept) as NativeGoalSwitches;
}

function tellApp(isEnabled: boolean): void {
  changeObservable(BridgeObservableNames.PGLIsEnabled, isEnabled);
  // The board looks again whether it has a button for them.
  dataCache.merge({});
}

/** They were taken away or given while the app is open. */
export async function hearOfGoals(): Promise<void> {
  try {
    const { isEnabled = false } = await askForSwitches();
    tellApp(isEnabled);
  } catch (error) {
    noteOnDevice('Goals have changed, but nobody says how', String(error));
  }
}

const bridge: RNPGLBridge = { getOptimization: askForSwitches };

export default bridge;
