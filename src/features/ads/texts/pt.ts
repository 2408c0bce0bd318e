export default {
  w2e_ccpa_opt_out_title: 'Sem vídeos por enquanto',
  w2e_ccpa_opt_out_subtitle:
    'Os vídeos vivem de publicidade, e você pediu para não compartilharmos seus dados. Dá para mudar isso nos ajustes.',
  w2e_video_error_title: 'Sem vídeo agora',
  w2e_video_error_message: 'Não há nenhum no momento. Tente de novo daqui a pouco.',
  w2e_solo_error_title: 'Sem vídeo agora',
  w2e_solo_error_message: 'Não há nenhum no momento. Você pode seguir sem ele.',
  w2e_reward_error_title: 'As moedas estão atrasadas',
  w2e_reward_config_error_message:
    'Ainda não sabemos quantas moedas o próximo vídeo rende. Tente de novo daqui a pouco.',
  w2e_reward_claim_error_message: 'Elas são suas mesmo assim e chegam com o próximo vídeo.',
  w2e_no_reward_title: 'Sem prêmio desta vez',
  w2e_no_reward_message: 'Ele chega no fim do vídeo.',
  w2e_reward_title: 'Valeu por assistir!',
  w2e_feature_carousel_title: 'Moedas por um vídeo',
  w2e_feature_carousel_description: 'Assista até o fim e ganhe %d moedas.',
  w2e_feature_carousel_watch_button: 'Assistir',
  banner_ad_remove: 'Remover anúncios',
};
