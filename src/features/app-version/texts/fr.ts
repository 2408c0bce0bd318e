export default {
  rateme_simple_dialog_title: 'Le jeu te plaît ?',
  rateme_simple_dialog_body_ios: 'Ton avis aide d’autres amoureux des mots à trouver Lorimo. Une minute suffit.',
  rateme_simple_dialog_body_android:
    'Tes étoiles aident d’autres amoureux des mots à trouver Lorimo. Une minute suffit.',
  rateme_simple_dialog_button_yes: 'Noter Lorimo',
  rateme_dialog_title: 'Que penses-tu de Lorimo ?',
  rateme_dialog_text: 'Touche une étoile pour nous le dire.',
  rateme_dialog_close: 'Pas maintenant',
  rateme_ways_title: 'Merci !',
  rateme_ways_message: 'Tu le dis aussi aux autres ? Ou écris-nous : nous lisons toutes les lettres.',
  rateme_ways_write: 'Nous écrire',
  app_update_offered_title: 'Une nouvelle version est là',
  app_update_offered_message: 'Elle est prête pour toi. Tes parties t’attendent là où tu les as laissées.',
  app_update_later: 'Plus tard',
  app_update_needed_title: 'C’est l’heure de la mise à jour',
  app_update_needed_message: 'Cette version a joué son dernier mot. Prends la nouvelle, et tes parties continuent.',
  app_update_button: 'Mettre à jour',
};
