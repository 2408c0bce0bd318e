export default {
  tile_default_name: 'Klassik',
  tile_rarity_common: 'Einfach',
  tile_rarity_premium: 'Premium',
  tile_rarity_deluxe: 'Deluxe',
  tile_rarity_default: 'Klassik',
  tile_basic_title: 'Steindesign',
  tile_premium_title: 'Premium-Steindesign',
  tile_deluxe_title: 'Deluxe-Steindesign',
  tile_featured_title: 'Steindesign auf Zeit',
  mystery_box_tooltip_description_tileset: '%1$s: Hast du genug davon, gehören dir die Steine „%2$s“.',
  tile_letter_default_letter: 'A',
};
