export default {
  placeholder_soon: 'PRONTO',
  placeholder_soon_Guilds:
    'Otto aún está pintando los letreros de las puertas. Todavía no hay clubes a los que unirse.',
  placeholder_soon_InGameEvents: 'Otto aún está colgando los farolillos. Todavía no hay eventos en los que participar.',
  placeholder_soon_Inventory:
    'Otto aún está limpiando los estantes para tus tesoros. Todavía no hay nada que coleccionar.',
  placeholder_soon_Leaderboard: 'Otto aún está sacando brillo a la copa. Todavía no hay clasificación.',
  placeholder_soon_Social: 'Otto aún está colocando sillas para tus amigos. Todavía no puedes invitarlos.',
  placeholder_soon_Store: 'Otto aún está llenando los estantes. Todavía no hay nada que comprar.',
  placeholder_soon_TabbedProfile: 'Otto aún está enmarcando tu retrato. Tu perfil no está listo.',

  placeholder_events_badge: 'NUEVO',
  placeholder_hud_word: 'HOLA',
  placeholder_hud_note: 'Tu temporada empieza pronto',
  placeholder_home_your_turn: 'Te toca',
  placeholder_home_their_turn: 'Les toca',
  placeholder_home_nudge: 'Dar un toque',
  placeholder_home_free_seat: 'Un sitio libre',
  placeholder_home_seat_friends: 'Para buenos amigos',
  placeholder_home_seat_rivals: 'Para viejos rivales',
  placeholder_home_seat_faces: 'Para caras nuevas',
  placeholder_home_seat_family: 'Para la familia',
  placeholder_home_seat_bookworms: 'Para ratones de biblioteca',
};
