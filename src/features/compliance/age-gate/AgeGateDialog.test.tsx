// @vitest-environment jsdom
import { fireEvent, render, screen } from '@testing-library/react';
import { afterAll, expect, it } from 'vitest';
import { ScreenStoreTypes } from '@/core/container';
import { TimeUtils } from '@/core/time/TimeUtils';
import { changeExperiment } from '@simulator/server/services/experiments';
import { phone } from '../../../../tools/test/player';
import { play } from '../../../../tools/test/players';
import { readAloud } from '../../../../tools/test/reader';

phone.addFeatures('compliance');
afterAll(phone.server.close);

it('keeps what another device has brought while the question was open', async () => {
  phone.beforeStart = () => {
    changeExperiment('RegionalAgeGate', { show: true });
    changeExperiment('AgeGateTest', { enabled_final: true });
  };
  const { app } = await play('Maya');
  const store = app.get(ScreenStoreTypes.AgeGate);
  const { AgeGateDialog } = await import('./AgeGateDialog');
  render(<AgeGateDialog />);
  fireEvent.click(screen.getByText('18+'));
  expect(readAloud()).toContain('18+, checked');
  store.mergeStorageBlobWithLocal({ answer: [TimeUtils.serverTime, false, '2015-01-01', '2017-01-01'] });
  fireEvent.click(screen.getByText('That’s me'));
  expect([store.isCompliant, store.shouldShowAgeGateAccessDenied]).toEqual([false, true]);
});
