import { autorun } from 'mobx';
import { expect, it } from 'vitest';
import appBridge, { changeObservable } from '@simulator/native/RNAppBridge';
import { readJson } from '../model/mapping';
import { object } from '../model/schemas';
import { BridgeObservable } from './BridgeObservable';
import { BridgeObservableNames } from './BridgeObservableNames';

const { IsRNShowingPopup, SettingsSoundEnabled, WhirraConnected } = BridgeObservableNames;

it('is set from either side and observed on this one', async () => {
  const sound = new BridgeObservable(SettingsSoundEnabled, true);
  const other = new BridgeObservable(IsRNShowingPopup, false);
  const seen: boolean[] = [];
  const stop = autorun(() => seen.push(sound.value));
  sound.set(false);
  await expect(appBridge.getObservable(SettingsSoundEnabled)).resolves.toBe(false);
  changeObservable(SettingsSoundEnabled, true);
  expect(seen).toEqual([true, false, true]);
  expect(other.value).toBe(false);
  stop();
});

it("comes back from storage with its name and takes the native part's value where it has none", async () => {
  changeObservable(SettingsSoundEnabled, false);
  const restore = (json: object) => readJson<BridgeObservable<boolean>>(object(BridgeObservable), json);
  const withoutValue = restore({ name: SettingsSoundEnabled, value: null });
  await withoutValue.updateFromNative();
  expect(withoutValue.value).toBe(false);
  restore({ name: SettingsSoundEnabled, value: true }).notifyNative();
  await expect(appBridge.getObservable(SettingsSoundEnabled)).resolves.toBe(true);
});

it('keeps its value when the native part knows none or answers after a change', async () => {
  const connected = new BridgeObservable(WhirraConnected, false);
  await connected.updateFromNative();
  expect(connected.value).toBe(false);
  changeObservable(WhirraConnected, false);
  const answered = connected.updateFromNative();
  connected.set(true);
  await answered;
  expect(connected.value).toBe(true);
});
