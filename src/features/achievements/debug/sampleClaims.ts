import * as ids from '@/core/catalogue/productIds';
import { type ClaimAnswer, ClaimType } from '@/features/economy';

type Contents = Readonly<Record<string, number>>;

let lastId = 1_000_000_000;

/** As the server answers the claim of a level’s reward. */
function entry(granting_level: number, contents: Contents, reward = granting_level): ClaimAnswer {
  const package_identifier = `level_up_reward_${reward}`;
  const data = { claim_type: ClaimType.AchievementLevelUpReward, granting_level, package_identifier };
  return { [(lastId += 1)]: [{ data, package: { ...contents, claimed_package: package_identifier } }] };
}

const box = (level: number, tilesetId: string) =>
  entry(level, {
    common_roll_group: 5,
    [ids.kMysteryBoxCoinProductId]: level > 17 ? 15 : 10,
    [ids.kStoreHeatMapProductId]: 2,
    [ids.kStoreHindsightProductId]: 2,
    [ids.kStoreSwapPlusProductId]: 2,
    [ids.kStoreWordFinderProductId]: 2,
    [tilesetId]: 5,
  });
const tileset = (level: number, tilesetId: string) =>
  entry(level, { [tilesetId]: 100, [ids.kProductIdTilesetCompleted]: 1 });
const frame = (level: number, place: number, frameId: string) => entry(level, { [frameId]: 1 }, 50 + place);

const all = (...entries: readonly ClaimAnswer[]): ClaimAnswer => Object.assign({}, ...entries) as ClaimAnswer;

const levels14To20 = () =>
  all(
    box(14, 'tileset_coral'),
    tileset(15, 'tileset_night'),
    ...[16, 17, 18, 19].map(level => box(level, 'tileset_coral')),
    tileset(20, 'tileset_marble'),
  );
const frames = ['laurel', 'wordsmith', 'gilded', 'feather', 'crown'].map(name => `profile_frame_${name}`);

/** What developers can look at without having reached it. */
export const sampleClaims: Readonly<Record<string, () => ClaimAnswer>> = {
  'One mystery box': () => box(19, 'tileset_coral'),
  'One tile style': () => tileset(20, 'tileset_marble'),
  'Three tile styles': () =>
    all(tileset(5, 'tileset_coral'), tileset(10, 'tileset_night'), tileset(15, 'tileset_marble')),
  'Levels 14 to 20': levels14To20,
  'Levels 14 to 20 and five frames': () =>
    all(levels14To20(), ...frames.map((id, index) => frame(10 * (index + 1), index + 1, id))),
  'One of each kind': () => all(box(14, 'tileset_coral'), tileset(15, 'tileset_night'), frame(10, 1, frames[0]!)),
  'One profile frame': () => frame(10, 1, frames[0]!),
};
