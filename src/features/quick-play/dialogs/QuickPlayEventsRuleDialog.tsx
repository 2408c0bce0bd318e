import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { TimeUtils } from '@/core/time/TimeUtils';
import { EnergyType } from '@/features/energy';
import { PriceLabel } from '@/ui/buttons/PriceLabel';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { DialogHeaderBackdrop } from '@/ui/dialog/standard/DialogHeaderBackdrop';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FittingText } from '@/ui/platform/FittingText';
import { DividerColors, FontNames, NeutralColors } from '@/ui/theme/tokens';
import { QuickPlayColors } from '../featureColours';
import type { QuickPlayGameModel } from '../models/QuickPlayGame';
import { QuickPlayEventsTaxonomy } from '../QuickPlayEventsTaxonomy';
import { playableGames } from '../slots';
import { EventListActionButtonType } from '../start/EventListActionButtonType';
import '../texts/quickPlayTexts';

interface QuickPlayEventsRuleDialogProps {
  readonly quickPlayGameModel: QuickPlayGameModel;
  /** Its button begins the game, and names the price. */
  readonly startGameCTA: boolean;
}

/** How a game goes. Its result is true when the player wants to play. */
export const QuickPlayEventsRuleDialog = observer(function QuickPlayEventsRuleDialog({
  quickPlayGameModel,
  startGameCTA,
}: QuickPlayEventsRuleDialogProps) {
  const dialogController = useDialogController();
  useMountEffect(() => QuickPlayEventsTaxonomy.trackRulesDialogViewed(quickPlayGameModel.gameType));
  const game = playableGames.find(quickPlayGameModel.gameType);
  const { headerImage, rules = [] } = game?.rules() ?? {};
  const ticketRule = useTicketRule(startGameCTA);
  return (
    <StandardDialogWithHeader
      debugBreadcrumbName="QuickPlayEventsRuleDialog"
      topOverflowContent={headerImage && <Image source={headerImage} resizeMode="contain" style={styles.logo} />}
      topOverflowContentHeight={kLogo.height}
      title={game?.title()}
      headerSectionOverrides={{
        backdrop: <DialogHeaderBackdrop colors={game?.ground ?? QuickPlayColors.duelGround} />,
        style: styles.header,
      }}
      middleContent={[...rules, ...ticketRule].map(({ image, text }, place) => (
        <View key={text} style={[styles.rule, place > 0 && styles.further]}>
          <View style={styles.plate}>
            <Image source={image} resizeMode="contain" style={styles.picture} />
          </View>
          <FittingText numberOfLines={3} style={styles.text}>
            {text}
          </FittingText>
        </View>
      ))}
      buttonText={
        startGameCTA ? <StartLabel game={quickPlayGameModel} /> : loc('lrm3_quick_play_events_rules_dismiss_button')
      }
      onPress={() => dialogController?.setResult(startGameCTA)}
    />
  );
});

/** Before the first game the rules also say what tickets are: one page is enough. */
function useTicketRule(startsGame: boolean) {
  const store = DependencyContainer.get(ScreenStoreTypes.QuickPlayEvents);
  const [isDue] = useState(startsGame && !store.hasSeenTicketTimerFTUEOverlay);
  useMountEffect(() => {
    if (isDue) store.onSeenTicketTimerFTUEOverlay();
  });
  if (!isDue) return [];
  const energyStore = DependencyContainer.get(DomainStoreTypes.Energy);
  const { regenerationRate } = energyStore.getOrAddModel(EnergyType.QuickPlayEvent);
  const time = TimeUtils.getLocalizedLongTimeIntervalText(regenerationRate);
  return [{ image: Images.qpe_icon_ticket_large, text: sprintf(loc('quick_play_tickets_message'), time) }];
}

/** A game that is running costs nothing again. */
const StartLabel = observer(function StartLabel({ game }: { game: QuickPlayGameModel }) {
  const button = DependencyContainer.get(ScreenStoreTypes.QuickPlayEvents).eventListActionButtonType(game);
  if (button === EventListActionButtonType.Continue) return loc('quick_play_continue');
  return (
    <PriceLabel
      text={loc('lrm3_quick_play_events_rules_start_game_button')}
      currency={Images.qpe_icon_ticket_small}
      price={game.energyCost}
    />
  );
});

const kLogo = { width: 148, height: 130 };

const styles = StyleSheet.create({
  logo: kLogo,
  header: { marginTop: -kLogo.height / 2, marginBottom: 6, paddingTop: kLogo.height / 2 + 14, paddingBottom: 18 },
  rule: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 76,
    marginHorizontal: 20,
    paddingVertical: 8,
  },
  further: { borderTopWidth: 1, borderTopColor: DividerColors.grey },
  plate: { borderRadius: 14, backgroundColor: QuickPlayColors.rulePicture },
  picture: { width: 92, height: 60 },
  text: { flex: 1, fontFamily: FontNames.museo300, fontSize: 17, lineHeight: 22, color: NeutralColors.quillInk },
});
