export default {
  placeholder_soon: 'PRESTO',
  placeholder_soon_Guilds:
    'Otto sta ancora dipingendo le insegne sopra le porte. Non ci sono ancora club a cui unirsi.',
  placeholder_soon_Leaderboard: 'Otto sta ancora lucidando la coppa. Non c’è ancora una classifica.',
};
