/**
 * English button labels for watching a video, by key.
 */
export default {
  w2e_powerups_watch_button: 'Watch',
  w2e_watch_another_video: 'Watch another',
};
