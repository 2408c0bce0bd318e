/**
 * German button labels for watching a video, by key.
 */
export default {
  w2e_powerups_watch_button: 'Ansehen',
  w2e_watch_another_video: 'Noch ein Video',
};
