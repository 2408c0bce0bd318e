/*
 * Shows a trophy icon beside a number, which is multiplied and takes another colour while the
 * boost is active. The boost is read from the store inside an observer, so the number redraws by
 * itself when the boost's state or multiplier changes.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { numberText } from '@/core/text/numberText';
import { FittingText } from '@/ui/platform/FittingText';
import { AccentColors, FontNames, NeutralColors } from '@/ui/theme/tokens';

/** How many trophies something brings now: more while the club's boost runs. */
export const TrophyGain = observer(function TrophyGain({ trophies }: { readonly trophies: number }) {
  // Callers pass the plain amount, not one already multiplied: 5 trophies with a multiplier of 2
  // are shown as 10.
  const { isTrophyBoostActive, trophyBoostMultiplier } = DependencyContainer.get(DomainStoreTypes.GuildsTrophy);
  return (
    <View style={styles.gain}>
      <Image source={Images.trophy_icon_clubs} style={styles.trophy} />
      <FittingText
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
        style={[styles.number, isTrophyBoostActive && styles.boosted]}
      >
        {numberText(isTrophyBoostActive ? trophies * trophyBoostMultiplier : trophies)}
      </FittingText>
    </View>
  );
});

const styles = StyleSheet.create({
  gain: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  trophy: { width: 20, height: 20, resizeMode: 'contain' },
  number: { fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 21, color: NeutralColors.quillInk },
  boosted: { color: AccentColors.mandarin },
});
