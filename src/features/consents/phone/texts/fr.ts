/**
 * French texts of the invitation, the number entry and the reward, addressing the player as "tu".
 * The welcome body needs its %s for the name and its <b> marks for HighlightText; the first perk
 * needs %d in the singular and in the plural form. Apostrophes are written ’, which lets the
 * strings stay in single quotes without escaping.
 */
export default {
  vip_phone_collection_header: 'Deviens VIP de Lorimo',
  vip_phone_collection_welcome_body: '<b>%s</b>, laisse-nous ton numéro de téléphone, et ceci est à toi :',
  vip_phone_collection_perk1: '%d pièce, tout de suite',
  vip_phone_collection_perk1_plural: '%d pièces, tout de suite',
  vip_phone_collection_perk2: 'Ton mot à dire sur la suite',
  vip_phone_collection_perk3: 'Les nouveautés avant tout le monde',
  vip_phone_collection_welcome_primary_cta: 'Ça me va',
  vip_phone_collection_privacy_policy_cta: 'Confidentialité',
  vip_phone_collection_entry_title: 'Ton numéro de téléphone',
  vip_phone_collection_entry_purpose:
    'Pour t’envoyer par SMS les nouveautés de Lorimo et te demander ton avis. Rien d’autre.',
  vip_phone_collection_entry_consent: 'Oui, je veux recevoir ces SMS. Je peux les arrêter à tout moment.',
  vip_phone_collection_entry_cta: 'Envoyer',
  vip_phone_collection_owed_title: 'Merci !',
  vip_phone_collection_owed_message:
    'Tes pièces ont un peu de retard. Elles arrivent la prochaine fois que tu ouvres Lorimo.',
  vip_phone_collection_paid_message: 'Tu as déjà reçu tes pièces.',
  vip_phone_collection_reward_banner: 'Bienvenue, VIP !',
  vip_phone_collection_reward_subtext: 'Tes pièces sont là',
  vip_phone_collection_reward_primary_cta: 'Récupérer',
};
