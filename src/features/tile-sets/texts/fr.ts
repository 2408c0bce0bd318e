export default {
  tile_default_name: 'Classique',
  tile_rarity_common: 'Simple',
  tile_rarity_premium: 'Premium',
  tile_rarity_deluxe: 'Luxe',
  tile_rarity_default: 'Classique',
  tile_basic_title: 'Style de lettres',
  tile_premium_title: 'Style de lettres premium',
  tile_deluxe_title: 'Style de lettres de luxe',
  tile_featured_title: 'Style de lettres éphémère',
  mystery_box_tooltip_description_tileset: '%1$s : avec assez, les jetons « %2$s » sont à toi.',
  tile_letter_default_letter: 'A',
};
