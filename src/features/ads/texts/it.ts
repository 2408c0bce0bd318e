export default {
  w2e_ccpa_opt_out_title: 'Niente video per ora',
  w2e_ccpa_opt_out_subtitle:
    'I video vivono di pubblicità, e ci hai chiesto di non condividere i tuoi dati. Puoi cambiarlo nelle impostazioni.',
  w2e_video_error_title: 'Nessun video al momento',
  w2e_video_error_message: 'Per ora non ce ne sono. Riprova tra poco.',
  w2e_solo_error_title: 'Nessun video al momento',
  w2e_solo_error_message: 'Per ora non ce ne sono. Puoi andare avanti lo stesso.',
  w2e_reward_error_title: 'Le monete sono in ritardo',
  w2e_reward_config_error_message: 'Non sappiamo ancora quante monete porta il prossimo video. Riprova tra poco.',
  w2e_reward_claim_error_message: 'Sono tue lo stesso e arrivano con il prossimo video.',
  w2e_no_reward_title: 'Niente premio stavolta',
  w2e_no_reward_message: 'Arriva alla fine del video.',
  w2e_reward_title: 'Grazie per aver guardato!',
  w2e_feature_carousel_title: 'Monete per un video',
  w2e_feature_carousel_description: 'Guardalo fino alla fine e ottieni %d monete.',
  w2e_feature_carousel_watch_button: 'Guarda',
  banner_ad_remove: 'Rimuovi gli annunci',
};
