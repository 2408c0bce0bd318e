/**
 * Portuguese button labels for watching a video, by key.
 */
export default {
  w2e_powerups_watch_button: 'Assistir',
  w2e_watch_another_video: 'Assistir a outro',
};
