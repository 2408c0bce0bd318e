export default {
  placeholder_soon: 'PRESTO',
  placeholder_soon_Leaderboard: 'Otto sta ancora lucidando la coppa. Non c’è ancora una classifica.',
};
