export default {
  placeholder_home_greeting: 'Welcome to the table',
  placeholder_home_title: 'Your games will be here',
  placeholder_home_note: 'Otto is still dealing the tiles: the games list isn’t ready yet.',
  placeholder_home_sign_out: 'Sign out',
};
