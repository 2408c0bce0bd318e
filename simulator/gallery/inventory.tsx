/*
 * Registers two sources of sample goods and draws the section list that gathers them. The list is
 * given no goods itself: it gets just type, kingdom and ways to name, picture and check a product,
 * while the goods come through earnableSources. Registration happens at load and so precedes the
 * first render.
 */
import { Image, View } from 'react-native';
import { Images } from '@/assets/images';
import { kDayInMillis, kHourInMillis } from '@/core/time/TimeConstants';
import { CoinProductModel } from '@/features/economy/models/CoinProductModel';
import { CoinProductType } from '@/features/economy/models/CoinProductType';
import '@/features/economy/texts/economyTexts';
import { EarnableSectionList } from '@/features/inventory/parts/EarnableSectionList';
import { EarnableCategory, type EarnableGoods, earnableSources } from '@/features/inventory/slots';
import '@/features/inventory/texts/inventoryTexts';
import { say } from './frame/say';
import { States } from './frame/States';

/**
 * One name serves as identifier and as English title. The extra fields are spread last, so they
 * can replace the defaults above them.
 */
const goods = (name: string, more: Partial<EarnableGoods> = {}): EarnableGoods => ({
  product: new CoinProductModel({ product_identifier: name, client_configs: { name_localizations: { en: name } } }),
  // Resolves at once and opens nothing, so a press on a row has no screen to go to.
  show: () => Promise.resolve(),
  ...more,
});

/**
 * The cases run from days over hours to a time left of 0, with one that can be claimed. timeLeft
 * is a function in milliseconds and gives a fixed value here, so the rows do not count down.
 */
const season = [
  goods('Claimable', { isClaimable: true, timeLeft: () => 6 * kDayInMillis }),
  goods('Six days', { timeLeft: () => 6 * kDayInMillis }),
  goods('Last day', { timeLeft: () => 5 * kHourInMillis }),
  goods('Over', { timeLeft: () => 0 }),
];
/**
 * These have no timeLeft, in keeping with the permanent category they are registered under.
 */
const levels = [goods('Level 12', { isClaimable: true }), goods('Level 14')];
earnableSources.register(
  { name: 'season', category: EarnableCategory.LimitedTime, goods: () => season },
  { name: 'levels', category: EarnableCategory.Permanent, goods: () => levels },
);

/** What players can still get, as the screens behind the inventory's rows list it. */
export default function Inventory() {
  // Nothing counts as owned, so no sample is held back for that reason, and nameOf shows the
  // identifier in either language.
  return (
    <States title={say('To earn', 'Zu verdienen')}>
      <View style={{ width: '100%' }}>
        <EarnableSectionList
          type={CoinProductType.Sticker}
          kingdom="gallery"
          isOwned={() => false}
          nameOf={({ product_identifier }) => product_identifier}
          renderPicture={(_, size = 70) => (
            <Image source={Images.icon_reward_coin} resizeMode="contain" style={{ width: size, height: size }} />
          )}
        />
      </View>
    </States>
  );
}
