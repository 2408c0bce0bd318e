export default {
  w2e_powerups_watch_button: 'Ver',
  w2e_watch_another_video: 'Ver otro',
};
