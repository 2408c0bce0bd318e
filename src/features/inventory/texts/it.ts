export default {
  inventory_category_awards_header_title: 'I tuoi premi',
  inventory_category_cosmetics_header_title: 'Il tuo stile',
};
