export default {
  inventory_stickers_header_title: 'Stickers',
  stickers_owned_section: 'À toi',
  inventory_stickers_none: 'Pas encore de stickers. Les boîtes et les prix en apportent.',
};
