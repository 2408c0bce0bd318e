export default {
  placeholder_soon: 'PRESTO',
  placeholder_soon_Guilds:
    'Otto sta ancora dipingendo le insegne sopra le porte. Non ci sono ancora club a cui unirsi.',
  placeholder_soon_InGameEvents: 'Otto sta ancora appendendo le lanterne. Non ci sono ancora eventi a cui partecipare.',
  placeholder_soon_Inventory:
    'Otto sta ancora spolverando gli scaffali per i tuoi tesori. Non c’è ancora niente da collezionare.',
  placeholder_soon_Leaderboard: 'Otto sta ancora lucidando la coppa. Non c’è ancora una classifica.',
  placeholder_soon_Social: 'Otto sta ancora sistemando le sedie per i tuoi amici. Non puoi ancora invitarli.',
  placeholder_soon_Store: 'Otto sta ancora riempiendo gli scaffali. Non c’è ancora niente da comprare.',
  placeholder_soon_TabbedProfile: 'Otto sta ancora incorniciando il tuo ritratto. Il tuo profilo non è ancora pronto.',

  placeholder_events_badge: 'NUOVO',
  placeholder_hud_word: 'CIAO',
  placeholder_hud_note: 'La tua stagione inizia presto',
  placeholder_home_your_turn: 'Tocca a te',
  placeholder_home_their_turn: 'Tocca a loro',
  placeholder_home_nudge: 'Sollecita',
  placeholder_home_free_seat: 'Un posto libero',
  placeholder_home_seat_friends: 'Per i buoni amici',
  placeholder_home_seat_rivals: 'Per i vecchi rivali',
  placeholder_home_seat_faces: 'Per facce nuove',
  placeholder_home_seat_family: 'Per la famiglia',
  placeholder_home_seat_bookworms: 'Per i topi di biblioteca',
};
