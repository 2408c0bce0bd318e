export default {
  inventory_category_awards_header_title: 'Your awards',
  inventory_category_cosmetics_header_title: 'Your looks',
};
