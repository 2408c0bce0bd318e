export default {
  inventory_stickers_header_title: 'Stickers',
  stickers_owned_section: 'Yours',
  inventory_stickers_none: 'No stickers yet. Boxes and prizes bring the first ones.',
};
