export default {
  inventory_stickers_header_title: 'Stickers',
  stickers_owned_section: 'Tuyos',
  inventory_stickers_none: 'Aún no hay stickers. Llegan en cajas y premios.',
  gameboard_stickers_drawer_tooltip_ftue: '¡Añade un sticker a tu palabra!',
  gameboard_stickers_drawer_tooltip_invalid: 'Primero la palabra, luego el sticker',
  gameboard_stickers_reminder_drawer_title: '¿Le pones un sticker?',
  gameboard_stickers_reminder_drawer_button: 'No, gracias',
  season_pass_rewards_sticker_normal: 'Sticker «%s»: para el chat o junto a una palabra.',
  sticker_how_to_earn: 'Sale de cajas y llega con premios.',
};
