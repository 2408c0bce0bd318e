export default {
  inventory_category_awards_header_title: 'Tus premios',
  inventory_category_cosmetics_header_title: 'Tu estilo',
};
