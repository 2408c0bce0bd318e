export default {
  inventory_stickers_header_title: 'Sticker',
  stickers_owned_section: 'Tuoi',
  inventory_stickers_none: 'Ancora nessuno sticker. Arrivano con scatole e premi.',
};
