export default {
  tab_events: 'Événements',
  tab_games: 'Parties',
  tab_guilds: 'Clubs',
  tab_inventory: 'Inventaire',
  tab_leaderboard: 'Classement',
  tab_social: 'Amis',
  tab_store: 'Boutique',
};
