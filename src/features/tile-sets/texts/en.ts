export default {
  tile_default_name: 'Classic',
  tile_rarity_common: 'Common',
  tile_rarity_premium: 'Premium',
  tile_rarity_deluxe: 'Deluxe',
  tile_rarity_default: 'Classic',
  tile_basic_title: 'Tile style',
  tile_premium_title: 'Premium tile style',
  tile_deluxe_title: 'Deluxe tile style',
  tile_featured_title: 'Limited tile style',
  mystery_box_tooltip_description_tileset: '%1$s: enough of it, and the tile style “%2$s” is yours.',
  tile_letter_default_letter: 'A',
};
