export default {
  inventory_stickers_header_title: 'Sticker',
  stickers_owned_section: 'Deine',
  inventory_stickers_none: 'Noch keine Sticker. Die ersten stecken in Boxen und Preisen.',
};
