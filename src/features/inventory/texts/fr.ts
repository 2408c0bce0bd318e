export default {
  inventory_category_awards_header_title: 'Tes récompenses',
  inventory_category_cosmetics_header_title: 'Ton style',
};
