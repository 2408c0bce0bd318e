import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { WatchToEarnUIStore } from '@/features/ads';
import { DeepLinkAction } from '@/shell/links/vocabulary/deepLinkNames';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import { FadeInView } from '@/ui/animation/fadeViews';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, Fonts, semantic } from '@/ui/theme/tokens';
import { DrawerCard } from '../drawer/DrawerCard';
import { RewardDrawerContentHeader } from '../drawer/RewardDrawerContentHeader';
import { DailyLoginBonusContext } from './DailyLoginBonusConstants';
import { DailyLoginList } from './DailyLoginList';
import { DailyLoginTaxonomy } from './DailyLoginTaxonomy';

interface DailyLoginCalendarProps {
  viewContext: `${DailyLoginBonusContext}`;
}

/** The month's calendar: whole at the head of the store, in short in the drawer. */
const RewardDrawerContentDailyLoginBonus = observer(({ viewContext }: DailyLoginCalendarProps) => {
  const store = DependencyContainer.get(DomainStoreTypes.DailyLoginBonus);
  const { activeCalendar } = store;
  useMountEffect(() => {
    if (!activeCalendar) return;
    DailyLoginTaxonomy.trackViewed(activeCalendar.id, activeCalendar.data.calendar_days.length);
  });
  if (!store.shouldDisplayFeature || !activeCalendar) return null;
  const { id, data } = activeCalendar;
  const isInStore = viewContext === DailyLoginBonusContext.Store;
  return (
    <DrawerCard>
      <RewardDrawerContentHeader
        text={isInStore ? data.calendar_name.toLocaleUpperCase() : data.calendar_name}
        renderRightDecoration={() => isInStore && <NextBonus />}
        renderBottomLeftDecoration={() =>
          isInStore ? <Invitation /> : <WayToStore id={id} days={data.calendar_days.length} />
        }
      />
      {isInStore && <DailyLoginList key={id} id={id} calendar={data} />}
    </DrawerCard>
  );
});
export default RewardDrawerContentDailyLoginBonus;

/** Redrawn with its clock, alone. */
const NextBonus = observer(() => {
  const { hasCollectedToday, hasUncollectedDays, nextAvailableClaimTimestamp } = DependencyContainer.get(
    DomainStoreTypes.DailyLoginBonus,
  );
  if (!hasUncollectedDays) return <Text style={styles.small}>{loc('lrm3_daily_login_bonus_restarts_next_month')}</Text>;
  if (!hasCollectedToday) return null;
  const left = Math.max(nextAvailableClaimTimestamp - TimeUtils.serverTime, kSecondInMillis);
  TimeUtils.serverNow(left > 2 * kMinuteInMillis ? kMinuteInMillis : kSecondInMillis);
  const time = TimeUtils.getLocalizedTimeRemainingText(left);
  return (
    <FittingText numberOfLines={1} style={styles.small}>
      {sprintf(loc('lrm3_daily_login_bonus_time_until_reset'), time)}
    </FittingText>
  );
});

/** Larger than the title above they would not fit into a line. */
const kLargest = 1.15;

const late = { delay: 700, duration: 700 };
const afterDialog = { delay: 600, duration: 600 };

const nothingNow = (hasUncollectedDays: boolean) =>
  hasUncollectedDays
    ? loc('lrm3_daily_login_bonus_check_back_later_more_rewards')
    : loc('lrm3_daily_login_bonus_claimed_all_rewards');

const Invitation = observer(() => {
  const { canCollect, hasUncollectedDays } = DependencyContainer.get(DomainStoreTypes.DailyLoginBonus);
  const films = DependencyContainer.find(ScreenStoreTypes.WatchToEarn);
  if (!canCollect && films?.validSurfacingPoints.has('DailyBonus')) return <FilmInvitation films={films} />;
  if (!canCollect) return <Text style={styles.text}>{nothingNow(hasUncollectedDays)}</Text>;
  return (
    <>
      <Text maxFontSizeMultiplier={kLargest} style={styles.text}>
        {loc('lrm3_daily_login_bonus_tap_to_claim_store')}
      </Text>
      <FadeInView animationConfig={late}>
        <Text maxFontSizeMultiplier={kLargest} style={[styles.text, styles.free]}>
          {loc('lrm3_daily_login_bonus_tap_to_claim_store_free')}
        </Text>
      </FadeInView>
      <Text maxFontSizeMultiplier={kLargest} style={styles.text}>
        {loc('lrm3_daily_login_bonus_tap_to_claim_store_free_rewards')}
      </Text>
    </>
  );
});

/** Today's reward has been claimed, and a film brings more. */
const FilmInvitation = observer(({ films }: { films: WatchToEarnUIStore }) => {
  const { isDialogOpen } = DependencyContainer.get(ScreenStoreTypes.DailyLoginBonus);
  return (
    <>
      <Text style={styles.text}>{loc('lrm3_daily_login_bonus_watch_to_earn')}</Text>
      {!isDialogOpen && (
        <FadeInView animationConfig={afterDialog} style={styles.film}>
          <W2EButton
            onMount={() => films.reportSurfaced('DailyBonus')}
            onPress={() => void films.showWatchToEarn('DailyBonus', true)}
          />
        </FadeInView>
      )}
    </>
  );
});

const W2EButton = ({ onMount, onPress }: { onMount: () => void; onPress: () => void }) => {
  useMountEffect(onMount);
  return (
    <StandardSecondaryButton disableUpperCasing buttonSize="small" onPress={onPress}>
      {loc('lrm3_daily_login_bonus_watch_to_earn_button')}
    </StandardSecondaryButton>
  );
};

const WayToStore = observer(({ id, days }: { id: string; days: number }) => {
  const { canCollect, hasUncollectedDays, storeTabDeeplink } = DependencyContainer.get(
    DomainStoreTypes.DailyLoginBonus,
  );
  const openStore = () => {
    DailyLoginTaxonomy.trackStoreDeeplinkToStore(id, days);
    void DependencyContainer.get(ScreenStoreTypes.DeepLink).handleParameters({
      qv_action: DeepLinkAction.Navigate,
      qv_screen: DeepLinkScreen.Store,
      qv_store_tab_index: storeTabDeeplink,
    });
  };
  return (
    <>
      <Image source={Images.pack_coins_small} resizeMode="contain" style={styles.coins} />
      <FittingText numberOfLines={3} minimumFontScale={0.5} style={styles.way}>
        {canCollect ? loc('lrm3_daily_login_bonus_store_deeplink_text') : nothingNow(hasUncollectedDays)}
      </FittingText>
      <StandardSecondaryButton disableUpperCasing buttonSize="small" onPress={openStore}>
        {loc(`lrm3_daily_login_bonus_store_deeplink_button${canCollect ? '' : '_later'}`)}
      </StandardSecondaryButton>
    </>
  );
});

const styles = StyleSheet.create({
  small: { ...Fonts.label6, color: semantic.textOnVelvet, opacity: 0.85 },
  text: { ...Fonts.label3, marginRight: 4, color: semantic.textOnVelvet },
  free: { fontFamily: FontNames.museo700, color: semantic.reward },
  film: { marginLeft: 8 },
  coins: { width: 46, height: 40, marginRight: 10 },
  way: { ...Fonts.label3, flex: 1, marginRight: 10, color: semantic.textOnVelvet },
});
