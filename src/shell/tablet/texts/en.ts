export default {
  tablet_close_column: 'Close',
  tablet_side_panel_chat: 'Chat',
  tablet_side_panel_dictionary: 'Dictionary',
  tablet_stage_title: 'Room for more',
  tablet_stage_note: 'Whatever you open lies here, right beside your games.',
};
