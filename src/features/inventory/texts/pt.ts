export default {
  inventory_category_awards_header_title: 'Seus prêmios',
  inventory_category_cosmetics_header_title: 'Seu estilo',
};
