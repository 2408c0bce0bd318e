export default {
  tile_default_name: 'Classico',
  tile_rarity_common: 'Comune',
  tile_rarity_premium: 'Premium',
  tile_rarity_deluxe: 'Deluxe',
  tile_rarity_default: 'Classico',
  tile_basic_title: 'Stile di tessere',
  tile_premium_title: 'Stile di tessere premium',
  tile_deluxe_title: 'Stile di tessere deluxe',
  tile_featured_title: 'Stile di tessere a tempo',
  mystery_box_tooltip_description_tileset: '%1$s: con quella che basta, le tessere «%2$s» sono tue.',
  tile_letter_default_letter: 'A',
};
