/*
 * Plays the platform's shop. A payment that the player agrees to is written to the device storage
 * and stays there until `confirm` removes it, so one that was paid but never confirmed turns up
 * again in fetchOpenPayments. Payments that wait for approval lie in the same list with a mark.
 * The device's settings decide whether a purchase is paid, declined or left waiting.
 */
import type { Payment, RNPaymentsBridge } from '@/features/store/payments/RNPaymentsBridge';
import { deviceStorage } from '../device/deviceStorage';
import { paymentSheet } from '../device/paymentSheet';
import { simulatedDevice } from '../device/simulatedDevice';
import { languageNamed } from '../rules/letters';
import { coinGoods, dollarPrices } from '../rules/platformShop';
import { localised } from '../server/localised';

const kOpenPayments = 'openPayments';

/**
 * A missing mark means the same as false: nobody has to approve the payment.
 */
type KeptPayment = Payment & { readonly isPending?: boolean };

/**
 * Read from the storage at each call, so there is no second copy that could differ. Nothing stored
 * counts as an empty list.
 */
const allPayments = () => JSON.parse(deviceStorage.get(kOpenPayments) ?? '[]') as readonly KeptPayment[];
const keep = (payments: readonly KeptPayment[]) => deviceStorage.set(kOpenPayments, JSON.stringify(payments));

/** Those that nobody has to approve any more. */
const openPayments = (): readonly Payment[] => {
  // Approval takes place here, at the next question after the setting has become `accepted`. It is
  // written back, so a later change of the setting does not undo it.
  if (simulatedDevice.settings.payments === 'accepted')
    keep(allPayments().map(payment => ({ ...payment, isPending: false })));
  return allPayments().filter(({ isPending }) => !isPending);
};

/**
 * The currency stays the dollar and only the notation follows the device: 1.99 is `$1.99` in
 * American English and `1,99 $` in German.
 */
const priceText = (dollars: number) =>
  new Intl.NumberFormat(simulatedDevice.settings.language, { style: 'currency', currency: 'USD' }).format(dollars);

/** As the platform's shop lists the goods, in all languages. */
const names: Readonly<Record<string, string>> = {
  no_ads_month:
    '30 days without ads|30 días sin anuncios|30 jours sans pub|30 Tage ohne Werbung|30 giorni senza pubblicità|30 dias sem anúncios',
  no_ads_for_ever:
    'No ads, ever|Sin anuncios para siempre|Plus jamais de pub|Nie wieder Werbung|Mai più pubblicità|Sem anúncios para sempre',
  no_ads_new_players:
    'A week without ads|Una semana sin anuncios|Une semaine sans pub|Eine Woche ohne Werbung|Una settimana senza pubblicità|Uma semana sem anúncios',
  no_banners_month:
    '30 days without banners|30 días sin banners|30 jours sans bannière|30 Tage ohne Banner|30 giorni senza banner|30 dias sem banners',
  lrm3_bundle_ads_free:
    'Ad-free bundle|Paquete sin anuncios|Pack sans pub|Paket ohne Werbung|Pacchetto senza pubblicità|Pacote sem anúncios',
  lrm3_bundle_powerup: 'Power pack|Paquete de ayudas|Pack de bonus|Powerpaket|Pacchetto bonus|Pacote de ajudas',
  lrm3_offer_tides: 'Tides pack|Paquete de mareas|Pack des vagues|Wellenpaket|Pacchetto maree|Pacote das ondas',
  lrm3_offer_comeback:
    'Back to the board|De vuelta al tablero|Retour au plateau|Zurück ans Brett|Di nuovo al tabellone|De volta ao tabuleiro',
};

/**
 * The languages stand in the same order as in the names above.
 */
const kCoins = 'coins|monedas|pièces|Münzen|monete|moedas';

const nameOf = (productId: string) => {
  const { language } = simulatedDevice.settings;
  const say = (texts: string) => localised(texts)[languageNamed(language)]!;
  // Coins are named by their number, so 1200 of them read `1,200 coins` in English. Goods that
  // have neither coins nor a name fall back on their id, with spaces for the underscores.
  const coins = coinGoods.find(({ id }) => id === productId)?.coins;
  return coins
    ? `${coins.toLocaleString(language)} ${say(kCoins)}`
    : say(names[productId] ?? productId.replaceAll('_', ' '));
};

const paymentsBridge: RNPaymentsBridge = {
  async fetchPrices(productIds) {
    if (!simulatedDevice.settings.online) return {};
    // Ids without a price are left out of the answer and do not make it fail.
    const known = productIds.filter(id => dollarPrices[id] !== undefined);
    return Object.fromEntries(known.map(id => [id, priceText(dollarPrices[id]!)]));
  },
  async pay(productId, accountId) {
    const dollars = dollarPrices[productId];
    // Checked before the sheet opens, so the player is not asked about something that cannot be
    // bought.
    if (dollars === undefined || !simulatedDevice.settings.online) return { status: 'failed' };
    // The platform takes money for it once.
    if (allPayments().some(payment => payment.isPending && payment.productId === productId))
      return { status: 'pending' };
    if (!(await paymentSheet.ask(nameOf(productId), priceText(dollars)))) return { status: 'cancelled' };
    // Declined only after the player has agreed, and before anything is stored: such a payment
    // leaves no trace in the list.
    if (simulatedDevice.settings.payments === 'declined') return { status: 'failed' };
    const id = crypto.randomUUID();
    const payment: Payment = { id, productId, accountId, receipt: `${productId} ${accountId} ${id}` };
    // The setting is read after the sheet has closed, so a change made while it was open counts.
    const isPending = simulatedDevice.settings.payments === 'pending';
    // Stored before the answer is given. If the caller never deals with the answer, the payment
    // can still be found among the open ones.
    keep([...allPayments(), { ...payment, ...(isPending && { isPending }) }]);
    return isPending ? { status: 'pending' } : { status: 'paid', payment };
  },
  fetchOpenPayments: async () => openPayments(),
  async confirm(paymentId) {
    // An id that is not in the list changes nothing, so confirming twice does no harm.
    keep(allPayments().filter(({ id }) => id !== paymentId));
  },
};

export default paymentsBridge;
