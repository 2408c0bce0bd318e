// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterAll, expect, it, vi } from 'vitest';
import { ScreenStoreTypes } from '@/core/container';
import { phone } from '../../../../tools/test/player';
import { pass } from '../../../../tools/test/playInMemory';
import { playAs } from '../../../../tools/test/players';
import { SoloChallengeMultiType } from '../models/SoloChallengeMultiType';

afterAll(phone.server.close);
phone.addFeatures('rewards', 'badges');

/**
 * Passes the time one second at a time, each in its own act, so that React applies what a timer
 * set off before the next second begins.
 */
async function wait(seconds: number): Promise<void> {
  for (let passed = 0; passed < seconds; passed += 1) await act(() => pass(1000));
}

it('shows and counts the badge that all stars bring', async () => {
  const { app } = await playAs('Maya');
  const { DialogHost } = await import('@/ui/dialog/stack/DialogHost');
  const { SoloChallengeMasteryCompleteDialog } = await import('./SoloChallengeMasteryCompleteDialog');
  const { SoloChallengeTaxonomy } = await import('../SoloChallengeTaxonomy');
  // The spies have to be in place before the dialog renders, because the methods are looked up
  // when a view or a press is counted. They still call through to the real ones.
  const seen = vi.spyOn(SoloChallengeTaxonomy, 'trackBadgeGrantView');
  const pressed = vi.spyOn(SoloChallengeTaxonomy, 'trackBadgeGrantClick');
  await wait(3);
  render(<DialogHost />);
  app
    .get(ScreenStoreTypes.Dialog)
    .show(() => <SoloChallengeMasteryCompleteDialog soloChallengeMultiType={SoloChallengeMultiType.MAIN} />);
  await wait(4);
  expect(screen.getByText(/and a badge$/)).toBeTruthy();
  fireEvent.click(screen.getByText('See rewards'));
  await wait(1);
  // One view and one press, and the press carries exactly the arguments of the view.
  expect([seen.mock.calls.length, pressed.mock.calls]).toEqual([1, seen.mock.calls]);
});
