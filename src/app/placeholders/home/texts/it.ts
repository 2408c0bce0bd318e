export default {
  placeholder_soon: 'PRESTO',
  placeholder_soon_Guilds:
    'Otto sta ancora dipingendo le insegne sopra le porte. Non ci sono ancora club a cui unirsi.',
  placeholder_soon_Leaderboard: 'Otto sta ancora lucidando la coppa. Non c’è ancora una classifica.',
  placeholder_edit_profile: 'Modifica profilo',
  placeholder_soon_EditProfile:
    'Otto sta ancora mescolando i colori per il tuo ritratto. Non puoi ancora modificare il profilo.',
};
