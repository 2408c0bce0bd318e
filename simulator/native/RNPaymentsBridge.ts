import type { Payment, RNPaymentsBridge } from '@/features/store/payments/RNPaymentsBridge';
import { deviceStorage } from '../device/deviceStorage';
import { paymentSheet } from '../device/paymentSheet';
import { simulatedDevice } from '../device/simulatedDevice';
import { coinGoods, dollarPrices } from '../rules/platformShop';

const kOpenPayments = 'openPayments';

const openPayments = () => JSON.parse(deviceStorage.get(kOpenPayments) ?? '[]') as readonly Payment[];
const keep = (payments: readonly Payment[]) => deviceStorage.set(kOpenPayments, JSON.stringify(payments));

const priceText = (dollars: number) =>
  new Intl.NumberFormat(simulatedDevice.settings.language, { style: 'currency', currency: 'USD' }).format(dollars);

/** As the platform's shop lists the goods. */
const names: Readonly<Record<string, string>> = {
  no_ads_month: '30 days without ads',
  no_ads_for_ever: 'No ads, ever',
  no_ads_new_players: 'A week without ads',
  no_banners_month: '30 days without banners',
  lrm3_bundle_ads_free: 'Ad-free bundle',
  lrm3_bundle_powerup: 'Power pack',
  lrm3_offer_tides: 'Tides pack',
  lrm3_offer_comeback: 'Back to the board',
};

const nameOf = (productId: string) => {
  const coins = coinGoods.find(({ id }) => id === productId)?.coins;
  return coins ? `${coins.toLocaleString('en')} coins` : (names[productId] ?? productId.replaceAll('_', ' '));
};

const paymentsBridge: RNPaymentsBridge = {
  async fetchPrices(productIds) {
    if (!simulatedDevice.settings.online) return {};
    const known = productIds.filter(id => dollarPrices[id] !== undefined);
    return Object.fromEntries(known.map(id => [id, priceText(dollarPrices[id]!)]));
  },
  async pay(productId, accountId) {
    const dollars = dollarPrices[productId];
    if (dollars === undefined || !simulatedDevice.settings.online) return { status: 'failed' };
    if (!(await paymentSheet.ask(nameOf(productId), priceText(dollars)))) return { status: 'cancelled' };
    if (simulatedDevice.settings.payments === 'declined') return { status: 'failed' };
    const id = crypto.randomUUID();
    const payment: Payment = { id, productId, accountId, receipt: `${productId} ${accountId} ${id}` };
    keep([...openPayments(), payment]);
    return { status: 'paid', payment };
  },
  fetchOpenPayments: async () => openPayments(),
  async confirm(paymentId) {
    keep(openPayments().filter(({ id }) => id !== paymentId));
  },
};

export default paymentsBridge;
