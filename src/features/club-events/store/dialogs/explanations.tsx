/*
 * Explains the clubs' store in two dialogs: the ways to earn coins, with buttons that lead there,
 * and the rules. Both are made of Line, which draws a button only when it is given onGo, and are
 * opened by showHowToEarnCoins and showHowItWorks. The earning dialog gets a source, which goes
 * into its tracking events and also tells a first visit from a later one. Its buttons close the
 * dialog before they lead on.
 */
import { observer } from 'mobx-react-lite';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { PersonalGoalsSection } from '@/features/personal-goals';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { GuildsLeaderboardFeatureTaxonomy } from '../../leagues/taxonomy/GuildsLeaderboardFeatureTaxonomy';
import { GuildsLeaderboardTaxonomy } from '../../leagues/taxonomy/GuildsLeaderboardTaxonomy';
import { playNow } from '../models/itemUses';
import '../texts/storeTexts';

interface LineProps {
  icon: ImageSourcePropType;
  text: string;
  /** What the player can do about it. */
  onGo?: () => unknown;
}

/**
 * The accessibility label adds the line's text, as the buttons of one dialog otherwise read the
 * same.
 */
const Line = ({ icon, onGo, text }: LineProps) => (
  <View style={styles.line}>
    <Image source={icon} resizeMode="contain" style={styles.icon} />
    <FittingText adjustsFontSizeToFit={false} style={styles.text}>
      {text}
    </FittingText>
    {onGo && (
      <StandardPrimaryButton
        buttonSize="small"
        disableUpperCasing
        accessibilityLabel={`${loc('guilds_store_earn_go')}: ${text}`}
        onPress={onGo}
      >
        {loc('guilds_store_earn_go')}
      </StandardPrimaryButton>
    )}
  </View>
);

function showLeague(): void {
  // The navigation is not awaited, so the event below goes out once it has been started, not once
  // it has finished.
  void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName: NavigationRouteName.Guilds });
  DependencyContainer.get(ServiceTypes.EventEmitter).emit(AppEvents.ShowGuildsLeaderboardTab);
}

const showClubGoal = (source: string) =>
  DependencyContainer.get(ScreenStoreTypes.PersonalGoals).showPersonalGoals(
    source,
    null,
    PersonalGoalsSection.GuildsSharedGoals,
  );

/** What pays club coins, with the way there. */
export const GuildsHowToEarnCoinsDialog = observer(function GuildsHowToEarnCoinsDialog({ source }: { source: string }) {
  const controller = useDialogController();
  // The source alone marks a first visit, so whoever opens the dialog there has to pass exactly
  // storeFtue.
  const isFirst = source === GuildsLeaderboardFeatureTaxonomy.storeFtue;
  // A first visit sends two view events, its own and the general one, so the general count
  // includes first visits.
  useMountEffect(() => {
    if (isFirst) GuildsLeaderboardTaxonomy.trackStoreGetMoreClubCoinFTUEViewed();
    GuildsLeaderboardTaxonomy.trackHowToEarnCoinsDialogView(source);
    return () => GuildsLeaderboardTaxonomy.trackHowToEarnCoinsDialogDismiss(source);
  });
  // Wraps a way out into a button handler. go(playNow) tracks the click on a first visit, waits
  // for the dialog to be dismissed and then calls playNow, so the next screen does not open under
  // a dialog still closing. Without a controller the way is taken at once; a dismissal that
  // rejects keeps it from being taken.
  const go = (way: () => unknown) => async () => {
    if (isFirst) GuildsLeaderboardTaxonomy.trackStoreGetMoreClubCoinFTUEClicked();
    await controller?.dismiss();
    way();
  };
  // find may give nothing, and undefined === true is false, so the line about the club goal needs
  // a store that is both present and enabled.
  const hasClubGoal = DependencyContainer.find(DomainStoreTypes.GuildsSharedGoals)?.isEnabled === true;
  return (
    <StandardDialogWithHeader
      debugBreadcrumbName="GuildsHowToEarnCoinsDialog"
      headerImage={Images.bg_clubs_purple_tiles_large}
      title={loc('guilds_store_earn_title')}
      message={loc('guilds_store_earn_message')}
      middleContent={
        <View style={styles.lines}>
          <Line icon={Images.icon_league_shield} text={loc('guilds_store_earn_league')} onGo={go(showLeague)} />
          {hasClubGoal && (
            <Line
              icon={Images.icon_pgl_win}
              text={loc('guilds_store_earn_goal')}
              onGo={go(() => showClubGoal(source))}
            />
          )}
          <Line icon={Images.trophy_clubs_medium} text={loc('guilds_store_earn_games')} onGo={go(playNow)} />
        </View>
      }
    />
  );
});

/** The store in four lines. */
const GuildsHowItWorksDialog = () => (
  <StandardDialogWithHeader
    debugBreadcrumbName="GuildsHowItWorksDialog"
    headerImage={Images.bg_clubs_purple_tiles_large}
    title={loc('guilds_store_rules_title')}
    middleContent={
      <View style={styles.lines}>
        <Line icon={Images.icon_clubcoin_large} text={loc('guilds_store_rule_1')} />
        <Line icon={Images.icon_league_shield} text={loc('guilds_store_rule_2')} />
        <Line icon={Images.icon_lock_goldframe} text={loc('guilds_store_rule_3')} />
        <Line icon={Images.mystery_box_gold_06} text={loc('guilds_store_rule_4')} />
      </View>
    }
    buttonText={loc('dialog_ok')}
  />
);

/**
 * A function, so the dialog store is looked up at each opening and not as the module loads.
 */
const dialogs = () => DependencyContainer.get(ScreenStoreTypes.Dialog);

export const showHowToEarnCoins = (source: string) =>
  dialogs().show(() => <GuildsHowToEarnCoinsDialog source={source} />);
/**
 * Takes no source, as this dialog tracks nothing.
 */
export const showHowItWorks = () => dialogs().show(() => <GuildsHowItWorksDialog />);

/**
 * The text has flex 1, so it wraps in the space between icon and button instead of pushing the
 * button out of the line.
 */
const styles = StyleSheet.create({
  lines: { alignSelf: 'stretch', gap: 16, paddingHorizontal: 20 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { width: 38, height: 38 },
  text: { flex: 1, fontFamily: FontNames.museo500, fontSize: 17, lineHeight: 21, color: NeutralColors.quillInk },
});
