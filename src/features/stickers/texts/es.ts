export default {
  inventory_stickers_header_title: 'Stickers',
  stickers_owned_section: 'Tuyos',
  inventory_stickers_none: 'Aún no hay stickers. Llegan en cajas y premios.',
};
