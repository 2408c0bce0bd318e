export default {
  tablet_close_column: 'Fermer',
  tablet_side_panel_chat: 'Discussion',
  tablet_side_panel_dictionary: 'Dictionnaire',
  tablet_stage_title: 'De la place en plus',
  tablet_stage_note: 'Ce que tu ouvres s’installe ici, juste à côté de tes parties.',
};
