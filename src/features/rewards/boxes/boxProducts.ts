/** Every box's package has this in its identifier. */
export const kMysteryBoxPackageMarker = 'mystery_box';
/** The beginning of each product that stands for a box: the server rolls its contents. */
export const kMysteryBoxProductPrefix = 'mystery_box_';

/** The boxes that the app can draw, by the name that a package carries as its picture. */
export const boxAssetNames = [
  'mystery_box_bronze_01',
  'mystery_box_bronze_02',
  'mystery_box_bronze_03',
  'mystery_box_bronze_04',
  'mystery_box_bronze_07',
  'mystery_box_silver_05',
  'mystery_box_gold_06',
  'mystery_box_platinum_07',
  'mystery_box_silver_08',
  'mystery_box_club_bronze_01',
  'mystery_box_club_silver_01',
  'mystery_box_club_gold_01',
  'mystery_box_club_platinum_01',
] as const;
export type BoxAssetName = (typeof boxAssetNames)[number];

export const isBoxAssetName = (name: string | null | undefined): name is BoxAssetName =>
  boxAssetNames.some(each => each === name);
