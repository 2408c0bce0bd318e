export default {
  w2e_ccpa_opt_out_title: 'Pas de vidéo pour l’instant',
  w2e_ccpa_opt_out_subtitle:
    'Les vidéos vivent de la publicité, et tu nous as demandé de ne pas partager tes données pour elle. Tu peux changer ça dans les réglages.',
  w2e_video_error_title: 'Pas de vidéo en ce moment',
  w2e_video_error_message: 'Il n’y en a aucune pour le moment. Réessaie un peu plus tard.',
  w2e_solo_error_title: 'Pas de vidéo en ce moment',
  w2e_solo_error_message: 'Il n’y en a aucune pour le moment. Tu peux continuer sans.',
  w2e_reward_error_title: 'Les pièces se font attendre',
  w2e_reward_config_error_message:
    'On ne sait pas encore combien de pièces rapporte la prochaine vidéo. Réessaie un peu plus tard.',
  w2e_reward_claim_error_message: 'Elles sont à toi quand même, et arriveront avec ta prochaine vidéo.',
  w2e_no_reward_title: 'Pas de récompense cette fois',
  w2e_no_reward_message: 'Elle arrive à la fin de la vidéo.',
  w2e_reward_title: 'Merci d’avoir regardé !',
  w2e_feature_carousel_title: 'Des pièces pour une vidéo',
  w2e_feature_carousel_description: 'Regarde jusqu’au bout et gagne %d pièces.',
  w2e_feature_carousel_watch_button: 'Regarder',
  banner_ad_remove: 'Supprimer les pubs',
};
