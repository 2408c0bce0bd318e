// @vitest-environment jsdom
import { render } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { expect, it } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kHourInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import type { UserModel } from '@/features/players';
import { WeeklyChallengeFacePile } from '../weekly/WeeklyChallengeFacePile';
import { WeeklyChallengeCellFooter } from '../weekly/WeeklyChallengeCellFooter';
import { ChallengeCountdown } from './ChallengeCountdown';
import { EventInfoDialogProgressBar } from './EventInfoDialogProgressBar';

/**
 * Expiry is derived from the time left, as in ChallengeModel, so no row can have time left and be
 * over at once.
 */
const running = (timeLeft: number) => ({ timeLeft, isExpired: timeLeft === 0 });

// Texts are compared whole, so the third row also shows that the clock adds no words to "Over".
// Without a challenge expiredText is not used, and an expired challenge without expiredText leaves
// the control empty.
it.each<[string, ComponentProps<typeof ChallengeCountdown>]>([
  ['', { challengeModel: null, expiredText: 'Over' }],
  ['', { challengeModel: running(0) }],
  ['Over', { challengeModel: running(0), expiredText: 'Over', hideClock: false }],
  ['59m left', { challengeModel: running(59 * kMinuteInMillis) }],
  ['New in 1h 1m', { challengeModel: running(kHourInMillis + kMinuteInMillis), stringFormat: 'New in %s' }],
])('counts down: "%s"', (text, props) => {
  expect(render(<ChallengeCountdown {...props} />).container.textContent).toBe(text);
});

const event = { progress: 5, goal: 5, completionBannerText: 'Done' };
// The event stands at 5 of 5, so with no other props the banner text replaces the count. A
// customProgress of 0 must count as given: a check for truthiness would fall back to 5 and show
// "Done". With customGoal 8 the same 5 is no longer enough.
it.each<[string, Partial<ComponentProps<typeof EventInfoDialogProgressBar>>]>([
  ['Done', {}],
  ['5 of 5', { forceProgressBar: true }],
  ['0 of 5', { customProgress: 0 }],
  ['5 of 8', { customGoal: 8 }],
])('tells of an event: "%s"', (text, props) => {
  expect(render(<EventInfoDialogProgressBar challenge={event} {...props} />).container.textContent).toBe(text);
});

// With six friends the name is that of the fourth, Dot, not of Fay at the end of the list, while
// "+5" counts everyone but the one named.
it.each([
  [1, 'Ann made it'],
  [2, 'Bob +1 made it'],
  [6, 'Dot +5 made it'],
])('names the last face of %i friends: %s', (count, text) => {
  const names = ['Ann', 'Bob', 'Cem', 'Dot', 'Eve', 'Fay'];
  const users = names.slice(0, count).map((displayName, id) => ({ id, displayName, getImageUrl: () => '' }));
  DependencyContainer.override(DomainStoreTypes.Config, { getString: () => '' } as never);
  const { container } = render(<WeeklyChallengeFacePile users={users as unknown as UserModel[]} />);
  expect(container.textContent).toContain(text);
});

it.each([
  [false, 'Reach the goal and earn a box'],
  [true, 'You made it! See you next week'],
])('says below the card what there is to win, until it is won: %s', (isCurrentChallengeComplete, text) => {
  // Both rows share this bare challenge and a null rewardPackage, so the flag alone decides the
  // text.
  DependencyContainer.override(DomainStoreTypes.Challenges, { currentWeeklyChallenge: {} } as never);
  DependencyContainer.override(ScreenStoreTypes.WeeklyChallenge, {
    facepileUsers: [],
    isCurrentChallengeComplete,
    rewardPackage: null,
  });
  expect(render(<WeeklyChallengeCellFooter />).container.textContent).toBe(text);
});
