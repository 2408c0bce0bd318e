export default {
  lrm3_bundle_ads_free_webstore: 'Le pack sans pub',
  mercova_purchase_dialog_title: 'C’est arrivé !',
  mercova_purchase_dialog_free_gift_title: 'Un cadeau pour toi !',
  mercova_purchase_dialog_subtext: 'De la boutique web, avec amour',
  mercova_purchase_dialog_message: '%s de la boutique web : c’est à toi.',
  mercova_purchase_dialog_cta: 'Super !',
  mercova_ministore_cta: 'Plus de pièces dans la boutique web',
  mercova_store_card_title: 'Boutique web',
  mercova_store_card_message: 'Plus de pièces pour ton argent, dans ton navigateur.',
  mercova_store_card_cta: 'Visiter',
};
