export default {
  inventory_stickers_header_title: 'Figurinhas',
  stickers_owned_section: 'Suas',
  inventory_stickers_none: 'Ainda sem figurinhas. Elas chegam em caixas e prêmios.',
};
