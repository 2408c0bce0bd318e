export default {
  placeholder_soon: 'PRONTO',
  placeholder_soon_Leaderboard: 'Otto aún está sacando brillo a la copa. Todavía no hay clasificación.',
};
