/**
 * Portuguese texts of the invitation, the number entry and the reward, addressing the player as
 * "você". Keys are shared with the code and must not be translated, and neither may %s, %d and the
 * <b> marks. The purpose and the consent belong together: the player agrees to just the messages
 * that the purpose describes, so a change to one touches the other.
 */
export default {
  vip_phone_collection_header: 'Seja VIP do Lorimo',
  vip_phone_collection_welcome_body: '<b>%s</b>, deixe seu número de telefone e isto é seu:',
  vip_phone_collection_perk1: '%d moeda, na hora',
  vip_phone_collection_perk1_plural: '%d moedas, na hora',
  vip_phone_collection_perk2: 'Sua voz no que vem por aí',
  vip_phone_collection_perk3: 'As novidades antes de todos',
  vip_phone_collection_welcome_primary_cta: 'Gostei',
  vip_phone_collection_privacy_policy_cta: 'Privacidade',
  vip_phone_collection_entry_title: 'Seu número de telefone',
  vip_phone_collection_entry_purpose:
    'Para enviar por SMS as novidades do Lorimo e perguntar o que você acha. Nada mais.',
  vip_phone_collection_entry_consent: 'Sim, quero receber esses SMS. Posso cancelar quando quiser.',
  vip_phone_collection_entry_cta: 'Enviar',
  vip_phone_collection_owed_title: 'Obrigado!',
  vip_phone_collection_owed_message:
    'Suas moedas vão demorar um pouco. Elas chegam na próxima vez que você abrir o Lorimo.',
  vip_phone_collection_paid_message: 'As moedas já estão com você.',
  vip_phone_collection_reward_banner: 'Boas-vindas, VIP!',
  vip_phone_collection_reward_subtext: 'Suas moedas chegaram',
  vip_phone_collection_reward_primary_cta: 'Coletar',
};
