import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { UserModel } from '@/features/players';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Piece } from '@/ui/controls/Piece';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, radii, StreakColors } from '@/ui/theme/tokens';
import '../texts/profileTexts';
import { profileStyles } from './profileStyles';

/** How long the player and this one have played day after day. */
export const StreakSection = observer(function StreakSection({ user }: { user: UserModel }) {
  const streaksUIStore = DependencyContainer.get(ScreenStoreTypes.Streaks);
  const rivalry = DependencyContainer.get(DomainStoreTypes.Stats).getRivalryStatForOpponent(user.id);
  if (!rivalry || !streaksUIStore.shouldShowOnOpponentProfile || !streaksUIStore.isStreakValid(rivalry)) return null;
  const isExpiring = streaksUIStore.isStreakExpiringForUser(user.id);
  const flame = streaksUIStore.getImageUriForStreakLevel(streaksUIStore.getLevelForStreak(rivalry));
  return (
    <BetterTouchableOpacity
      onPress={() => void streaksUIStore.showStreaksInfoDialog(String(user.id), Taxonomy.profile)}
      style={styles.touchable}
    >
      <Piece
        face={StreakColors.cardGradient}
        back={StreakColors.cardBack}
        depth={3}
        radius={radii.card}
        faceStyle={styles.face}
      >
        <Image source={isExpiring ? Images.icon_streaks_warning : flame} resizeMode="contain" style={styles.flame} />
        <View style={styles.texts}>
          <FittingText numberOfLines={1} style={profileStyles.heading}>
            {sprintf(loc('streaks_days_in_a_row'), rivalry.streak)}
          </FittingText>
          <FittingText numberOfLines={2} style={styles.note}>
            {loc(isExpiring ? 'streaks_expiring' : 'profile_streak_active')}
          </FittingText>
        </View>
      </Piece>
    </BetterTouchableOpacity>
  );
});

const styles = StyleSheet.create({
  touchable: { marginTop: 18, marginBottom: 5 },
  face: { flexDirection: 'row', justifyContent: 'flex-start', gap: 14, padding: 14 },
  flame: { width: 44, height: 50 },
  texts: { flex: 1 },
  note: { ...Fonts.label3, marginTop: 2, color: StreakColors.cardText },
});
