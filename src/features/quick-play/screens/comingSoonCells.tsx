import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors, radii } from '@/ui/theme/tokens';
import { QuickPlayColors } from '../featureColours';
import { GameCard } from './GameCard';

/** The game that comes next. The event may bring its pictures. */
export const QuickPlayEventListGameModeComingSoonCell = observer(function QuickPlayEventListGameModeComingSoonCell() {
  const isNarrow = useIsNarrow();
  const { assets } = DependencyContainer.get(ScreenStoreTypes.QuickPlayEvents);
  return (
    <GameCard
      ground={QuickPlayColors.rivalsGround}
      back={QuickPlayColors.rivalsBack}
      logo={assets.coming_soon_icon_url ?? Images.qpe_logo_word_rivals}
      picture={assets.coming_soon_background_url}
      isNarrow={isNarrow}
    >
      <View style={[styles.texts, isNarrow && styles.narrowTexts]}>
        <FittingText role="heading" numberOfLines={2} style={styles.title}>
          {loc('quick_play_rivals_title')}
        </FittingText>
        <FittingText numberOfLines={3} style={styles.message}>
          {loc('lrm3_quick_play_game_mode_coming_soon')}
        </FittingText>
      </View>
    </GameCard>
  );
});

/** There will be more, and nobody says what. */
export const QuickPlayEventListGenericComingSoonCell = observer(function QuickPlayEventListGenericComingSoonCell() {
  return (
    <View style={styles.more}>
      <Image source={Images.qpe_coming_soon_card} />
      <FittingText numberOfLines={2} style={styles.moreText}>
        {loc('lrm3_quick_play_more_games_coming_soon')}
      </FittingText>
    </View>
  );
});

const styles = StyleSheet.create({
  texts: { flex: 1, justifyContent: 'center', marginLeft: 166, marginRight: 18 },
  narrowTexts: { marginLeft: 122, marginRight: 14 },
  title: { fontFamily: FontNames.museo900, fontSize: 25, lineHeight: 27, color: NeutralColors.white },
  message: { marginTop: 6, fontFamily: FontNames.museo300, fontSize: 16, lineHeight: 20, color: NeutralColors.white },
  more: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 88,
    paddingHorizontal: 18,
    paddingVertical: 12,
    borderRadius: radii.panel,
    backgroundColor: QuickPlayColors.soonGround,
  },
  moreText: { flex: 1, fontFamily: FontNames.museo300, fontSize: 17, lineHeight: 21, color: QuickPlayColors.soonText },
});
