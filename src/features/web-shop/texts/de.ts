export default {
  lrm3_bundle_ads_free_webstore: 'Das Paket ohne Werbung',
  mercova_purchase_dialog_title: 'Es ist da!',
  mercova_purchase_dialog_free_gift_title: 'Ein Geschenk für dich!',
  mercova_purchase_dialog_subtext: 'Aus dem Webshop, mit Liebe',
  mercova_purchase_dialog_message: '%s aus dem Webshop: alles deins.',
  mercova_purchase_dialog_cta: 'Toll!',
  mercova_ministore_cta: 'Mehr Münzen im Webshop',
  mercova_store_card_title: 'Webshop',
  mercova_store_card_message: 'Mehr Münzen für dein Geld, in deinem Browser.',
  mercova_store_card_cta: 'Besuchen',
};
