/*
 * Sets a label, a currency picture and a formatted amount in one run.
 */
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { numberText } from '@/core/text/numberText';

/**
 * Functions, not finished elements: styles is declared further down and could not be read yet
 * while this object is built.
 */
const currencies = {
  coins: () => <Image source={Images.icon_reward_coin} resizeMode="contain" style={styles.currency} />,
  tokens: () => <Image source={Images.icon_sc_token} resizeMode="contain" style={styles.currency} />,
  tickets: () => <Image source={Images.sc_ticket_small} resizeMode="contain" style={styles.currency} />,
} as const;

/**
 * Taken from the keys above, so a new currency needs only its entry there.
 */
export type Currency = keyof typeof currencies;

interface PriceProps {
  label: string;
  currency: Currency;
  amount: number;
}

/** What a dialog's button does, and what that costs. */
export const Price = ({ amount, currency, label }: PriceProps) => (
  <>
    {label} {currencies[currency]()} {numberText(amount)}
  </>
);

const styles = StyleSheet.create({ currency: { width: 22, height: 24, top: 4 } });
