export default {
  link_missing_title: 'This table isn’t set yet',
  link_missing_message: 'Your link leads to a part of the game that Otto is still building. Come back soon!',
  create_sorry_title: 'Sorry',
  create_error_yourself: 'You can’t start a game against yourself. You’d always know the letters.',
};
