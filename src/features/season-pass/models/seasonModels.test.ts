/*
 * Checks what a season's model makes of the server's record: level counts, the reward behind a
 * claim, picture addresses and theme colours. Each test builds a small season through the same
 * helper and varies only the configuration or the claim, so the helper's three levels explain the
 * expected numbers.
 */
import { expect, it } from 'vitest';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { PersonalChallengeModel } from '@/features/challenges';
import { PersonalDooberEventChallengeModel } from './PersonalDooberEventChallengeModel';

const kBase = 'https://art.lorimo.example/tides/';

/**
 * The player stands on level 1, the last regular one; index 2 is the only bonus level. The
 * configuration travels as JSON text, under "config", as it does in the mock season.
 */
function season(config: object = {}) {
  const record = new PersonalChallengeModel();
  const reward = (package_identifier: string) => ({ package_identifier });
  record.update({
    id: 5,
    type: ChallengeType.SeasonPassDooberEvent,
    level: 1,
    level_rewards: [
      { level: 0, points_to_level: 0, free: reward('first') },
      { level: 1, points_to_level: 10, free: reward('free'), vip: reward('vip') },
      { level: 2, points_to_level: 15, is_bonus: true, free: reward('bonus free'), vip: reward('bonus vip') },
    ],
    challenge_config_data: JSON.stringify({ config }),
  });
  return new PersonalDooberEventChallengeModel(record);
}

it('has bonus levels after the regular ones', () => {
  const tides = season();
  expect([tides.numberOfLevels, tides.numberOfBonusLevels]).toEqual([2, 1]);
  // Level 1 reaches the last regular index, 2 - 1, but not the last of all, 3 - 1.
  expect([tides.isCompleted, tides.isBonusCompleted]).toEqual([true, false]);
  // Each sum includes the level's own points: 0, then 0 + 10, then 10 + 15.
  expect(tides.levelRewards.map(({ cumulativePointsToLevel }) => cumulativePointsToLevel)).toEqual([0, 10, 25]);
  expect(tides.levelRewards[2]!.rewardVip!.type).toBe('BonusVip');
});

it.each([
  ['of a level', { level: 1 }, 'free'],
  ['of its VIP side', { level: 1, vip: true }, 'vip'],
  ['of the bonus levels, whatever level it names', { level: 0, bonus_level: true, vip: true }, 'bonus vip'],
  ['beyond the levels', { level: 9 }, undefined],
  ['without a level', {}, undefined],
])('finds the reward that a claim pays out: %s', (_, data, paid) => {
  // A missing level is read as -1 and level 9 is past the end; both find no reward. With
  // bonus_level the last entry is taken, so level 0 is ignored.
  expect(season().getRewardForClaimable({ data })?.packageIdentifier).toBe(paid);
});

it.each([
  ['its own name', { base_url: kBase, asset_keys: {}, localized_keys: [] }, `${kBase}logo@2x.webp`],
  ['another name', { base_url: kBase, asset_keys: { logo: 'sea' }, localized_keys: [] }, `${kBase}sea@2x.webp`],
  ['an open line', { base_url: 'http://art.example/', asset_keys: {}, localized_keys: [] }, undefined],
  ['a way out', { base_url: kBase, asset_keys: { logo: '../../x?' }, localized_keys: [] }, undefined],
  ['no list of names', { base_url: kBase, asset_keys: {} }, undefined],
])('takes its pictures only from its own folder: %s', (_, assets, uri) => {
  // The key is "logo" in each case; asset_keys may map it to another file name, as "sea" shows.
  expect(season({ assets }).getAssetSourceByKey('logo')?.uri).toBe(uri);
});

it('draws only with colours', () => {
  const theme = { theme: 'light', pglSolidColor: 'url(x)', pglBorderGradient: { start: '#112233', end: '#445566' } };
  expect(season({ theme }).seasonPassThemeConfig).toMatchObject({ theme: 'light', dialogTheme: 'light' });
  // A colour that fails the check is left out of the theme, while the valid gradient beside it
  // stays.
  expect(season({ theme }).seasonPassThemeConfig.pglSolidColor).toBeUndefined();
  expect(season({ theme }).seasonPassThemeConfig.pglBorderGradient).toEqual({ start: '#112233', end: '#445566' });
});
