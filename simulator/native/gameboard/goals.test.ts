/*
 * Checks that goals appear only while their model is cached and the shared switch is true.
 */
import { expect, it } from 'vitest';
import { BridgeObservableNames } from '@/core/bridge/BridgeObservableNames';
import appBridge, { changeObservable } from '../RNAppBridge';
import { dataCache } from './dataCache';
import { goalsOnBoard } from './goals';

it('has a button for goals while the player has any, whichever side says so', () => {
  dataCache.merge({ personalGoalsListModel: { badgeVisible: true } });
  const answers = [goalsOnBoard()];
  changeObservable(BridgeObservableNames.PGLIsEnabled, true);
  answers.push(goalsOnBoard());
  // Switching off hides the goals although the model stays in the cache, hence the last undefined.
  appBridge.setObservable?.(BridgeObservableNames.PGLIsEnabled, false, true);
  answers.push(goalsOnBoard());
  expect(answers).toEqual([undefined, { badgeVisible: true }, undefined]);
});
