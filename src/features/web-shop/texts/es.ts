export default {
  lrm3_bundle_ads_free_webstore: 'El paquete sin anuncios',
  mercova_purchase_dialog_title: '¡Ya está aquí!',
  mercova_purchase_dialog_free_gift_title: '¡Un regalo para ti!',
  mercova_purchase_dialog_subtext: 'De la tienda web, con cariño',
  mercova_purchase_dialog_message: '%s de la tienda web: ya es tuyo.',
  mercova_purchase_dialog_cta: '¡Genial!',
  mercova_ministore_cta: 'Más monedas en la tienda web',
  mercova_store_card_title: 'Tienda web',
  mercova_store_card_message: 'Más monedas por tu dinero, en tu navegador.',
  mercova_store_card_cta: 'Visitar',
};
