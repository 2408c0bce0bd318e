export default {
  inventory_stickers_header_title: 'Stickers',
  stickers_owned_section: 'À toi',
  inventory_stickers_none: 'Pas encore de stickers. Les coffres et les prix en apportent.',
  gameboard_stickers_drawer_tooltip_ftue: 'Ajoute un sticker à ton mot !',
  gameboard_stickers_drawer_tooltip_invalid: 'D’abord un mot, ensuite le sticker',
  gameboard_stickers_reminder_drawer_title: 'Un sticker avec ça ?',
  gameboard_stickers_reminder_drawer_button: 'Non merci',
  season_pass_rewards_sticker_normal: 'Sticker « %s » : pour tes discussions ou avec un mot.',
  sticker_how_to_earn: 'Il se cache dans des coffres et vient avec des prix.',
};
