import { expect, it } from 'vitest';
import { Images } from '@/assets/images';
import { DooberEventChallenge, type DooberEventChallengeModel } from './DooberEventChallenge';

const challenge = (model: Partial<DooberEventChallengeModel>) =>
  new DooberEventChallenge({ numGoals: 0, numGoalsCompleted: 0, ...model });

it('orders its rewards by the way to them, whatever their keys look like', () => {
  const rewards = challenge({ interval_rewards: { 'step.50': { a: 1 }, 'step.5': { a: 2 }, first: { a: 3 } } });
  expect(rewards.intervalRewards).toEqual([
    { a: 3, percent: 0, previousRewardPercent: 0 },
    { a: 2, percent: 0.05, previousRewardPercent: 0 },
    { a: 1, percent: 0.5, previousRewardPercent: 0.05 },
  ]);
});

it('is never further than its end, and takes only safe pictures and colours', () => {
  const scored = (current_score: number, score_to_win: number) =>
    challenge({ win_conditions: [{ score: { current_score, score_to_win } }] }).percentComplete;
  expect([scored(5, 20), scored(30, 20), scored(5, 0)]).toEqual([0.25, 1, 0]);

  const drawn = (doober_image_base_url: string, web_view_nav_bar_color: string) =>
    challenge({
      challenge_config_data: { config: { doober_image_base_url, doober_image_name: 'shell', web_view_nav_bar_color } },
    });
  const safe = drawn('https://cdn.lorimo.example/', '0X123456');
  expect([safe.dooberImageSource, safe.webViewNavBarColor]).toEqual([
    { uri: 'https://cdn.lorimo.example/shell@3x.png' },
    '#123456',
  ]);
  const unsafe = drawn('http://cdn.lorimo.example/', 'red');
  expect([unsafe.dooberImageSource, unsafe.webViewNavBarColor]).toEqual([Images.header_banner_placeholder, null]);
});
