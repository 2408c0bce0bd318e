import axios from 'axios';
import { BridgeObservableNames } from '@/core/bridge/BridgeObservableNames';
import type { NativeGoalSwitches, RNPGLBridge } from '@/features/personal-goals/RNPGLBridge';
import { deviceStorage } from '../device/deviceStorage';
import { noteOnDevice } from '../device/DeviceChannel';
import { savedSession } from '../device/savedSession';
import { dataCache } from './gameboard/dataCache';
import { changeObservable } from './RNAppBridge';
import buildConfig from './RNBuildConfig';

/** Nobody waits longer for the goals than for the rest of home. */
const kPatience = 3000;
const keyOf = (playerId: unknown): string => `goals.${String(playerId)}`;

/** The server's answer for this player, or without a network the last one. */
async function askForSwitches(): Promise<NativeGoalSwitches> {
  const { authToken, userId } = savedSession.now;
  if (!userId) return {};
  const key = keyOf(userId);
  try {
    const headers = { Authorization: authToken };
    const request = { headers, timeout: kPatience };
    const { data } = await axios.get<NativeGoalSwitches>(`${buildConfig.serverAddress}native/goals`, request);
    if (typeof data?.isEnabled !== 'boolean') throw new TypeError('This is no answer');
    deviceStorage.set(key, JSON.stringify(data));
    return data;
  } catch (error) {
    noteOnDevice('Nobody tells of the goals', String(error));
    return JSON.parse(deviceStorage.get(key) ?? '{}') as NativeGoalSwitches;
  }
}

/** They were taken away or given while the app is open. */
export async function hearOfGoals(): Promise<void> {
  const { isEnabled = false } = await askForSwitches();
  changeObservable(BridgeObservableNames.PGLIsEnabled, isEnabled);
  // The board looks again whether it has a button for them.
  dataCache.merge({});
}

const bridge: RNPGLBridge = { getOptimization: askForSwitches };

export default bridge;
