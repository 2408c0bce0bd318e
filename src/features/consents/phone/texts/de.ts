/**
 * German texts of the invitation, the number entry and the reward, found by key through loc. The
 * %s takes the player's name and the %d the coin amount, so both must survive a change of wording.
 * The first perk has two forms: '1 Münze, sofort' and '100 Münzen, sofort'. The owed message
 * promises coins at the next opening, which is when the store tries again.
 */
export default {
  vip_phone_collection_header: 'Werde Lorimo-VIP',
  vip_phone_collection_welcome_body: '<b>%s</b>, gib uns deine Telefonnummer, und das gehört dir:',
  vip_phone_collection_perk1: '%d Münze, sofort',
  vip_phone_collection_perk1_plural: '%d Münzen, sofort',
  vip_phone_collection_perk2: 'Deine Stimme bei dem, was kommt',
  vip_phone_collection_perk3: 'Neues vor allen anderen',
  vip_phone_collection_welcome_primary_cta: 'Klingt gut',
  vip_phone_collection_privacy_policy_cta: 'Datenschutz',
  vip_phone_collection_entry_title: 'Deine Telefonnummer',
  vip_phone_collection_entry_purpose:
    'Damit schreiben wir dir per SMS, was es in Lorimo Neues gibt, und fragen nach deiner Meinung. Sonst nichts.',
  vip_phone_collection_entry_consent: 'Ja, Lorimo darf mir dafür SMS schicken. Ich kann das jederzeit zurücknehmen.',
  vip_phone_collection_entry_cta: 'Senden',
  vip_phone_collection_owed_title: 'Danke!',
  vip_phone_collection_owed_message:
    'Deine Münzen brauchen noch etwas. Sie kommen, wenn du Lorimo das nächste Mal öffnest.',
  vip_phone_collection_reward_banner: 'Willkommen, VIP!',
  vip_phone_collection_reward_subtext: 'Deine Münzen sind da',
  vip_phone_collection_reward_primary_cta: 'Einsammeln',
};
