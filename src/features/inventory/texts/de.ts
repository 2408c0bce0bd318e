export default {
  inventory_category_awards_header_title: 'Deine Auszeichnungen',
  inventory_category_cosmetics_header_title: 'Dein Look',
};
