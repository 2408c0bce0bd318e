export default {
  lrm3_bundle_ads_free_webstore: 'O pacote sem anúncios',
  mercova_purchase_dialog_title: 'Chegou!',
  mercova_purchase_dialog_free_gift_title: 'Um presente para você!',
  mercova_purchase_dialog_subtext: 'Da loja web, com carinho',
  mercova_purchase_dialog_message: '%s da loja web: já é seu.',
  mercova_purchase_dialog_cta: 'Ótimo!',
  mercova_ministore_cta: 'Mais moedas na loja web',
  mercova_store_card_title: 'Loja web',
  mercova_store_card_message: 'Mais moedas pelo seu dinheiro, no navegador.',
  mercova_store_card_cta: 'Visitar',
};
