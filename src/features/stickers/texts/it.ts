export default {
  inventory_stickers_header_title: 'Sticker',
  stickers_owned_section: 'Tuoi',
  inventory_stickers_none: 'Ancora nessuno sticker. Arrivano con forzieri e premi.',
  gameboard_stickers_drawer_tooltip_ftue: 'Aggiungi uno sticker alla parola!',
  gameboard_stickers_drawer_tooltip_invalid: 'Prima la parola, poi lo sticker',
  gameboard_stickers_reminder_drawer_title: 'Ci metti uno sticker?',
  gameboard_stickers_reminder_drawer_button: 'No, grazie',
  season_pass_rewards_sticker_normal: 'Sticker «%s»: per la chat o insieme a una parola.',
  sticker_how_to_earn: 'Esce dai forzieri e arriva con i premi.',
};
