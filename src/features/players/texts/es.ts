export default {
  lrm2_solo_play_cell_view_title: 'Práctica en solitario',
  solo_play_bot_name: 'Otto',
};
