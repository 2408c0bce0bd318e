/**
 * Spanish label of the watch button, found by its key.
 */
export default {
  w2e_powerups_watch_button: 'Ver',
};
