import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { NotificationBadgeKey } from '@/shell/tabs/badges/NotificationBadgeKey';
import { NewsBubble } from '@/ui/controls/BadgeBubble';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Card } from '@/ui/controls/cards';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { signOf } from '../list/AchievementIcon';
import '../texts/achievementTexts';

const kShown = 4;

/** How many tiers the player has reached, the latest of them, and the way to the others. */
export default observer(function AchievementProfileCell() {
  const { completedAchievementTierCount, latestAchievements, tierCount } = DependencyContainer.get(
    DomainStoreTypes.Achievements,
  );
  const { handlePressOpenList, viewListBadgeCount, viewMapBadgeCount } = DependencyContainer.get(
    ScreenStoreTypes.LevelMap,
  );
  const { numberOfNewAchievementBadgesToShow } = DependencyContainer.get(ScreenStoreTypes.Achievement);
  const news = viewListBadgeCount.value + viewMapBadgeCount.value + numberOfNewAchievementBadgesToShow;
  return (
    <BetterTouchableOpacity
      activeOpacity={0.8}
      accessibilityLabel={loc('achievements_title')}
      onPress={handlePressOpenList}
    >
      <Card style={styles.card}>
        <View style={styles.header}>
          <FittingText numberOfLines={1} style={styles.title}>
            {loc('achievements_title')}
          </FittingText>
          {tierCount > 0 && (
            <FittingText numberOfLines={1} style={styles.count}>
              {sprintf(
                loc('lrm3_achievements_count'),
                numberText(completedAchievementTierCount),
                numberText(tierCount),
              )}
            </FittingText>
          )}
        </View>
        <View style={styles.signs}>
          {latestAchievements.slice(0, kShown).map(({ id, image }) => (
            <Image key={id} source={signOf(image)} resizeMode="contain" style={styles.sign} />
          ))}
        </View>
        {news > 0 && (
          <NewsBubble
            value={news}
            fontSize={13}
            badgeKey={NotificationBadgeKey.GamesListProfileYourInfoAchievements}
            style={styles.badge}
          />
        )}
      </Card>
    </BetterTouchableOpacity>
  );
});

const styles = StyleSheet.create({
  card: { marginTop: 14, paddingVertical: 14, paddingHorizontal: 16 },
  header: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: 10 },
  title: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 18, lineHeight: 22, color: NeutralColors.quillInk },
  count: { fontFamily: FontNames.museo500, fontSize: 14, lineHeight: 18, color: NeutralColors.slate },
  signs: { flexDirection: 'row', justifyContent: 'space-between', minHeight: 76, marginTop: 12 },
  sign: { flexShrink: 1, width: 68, height: 76 },
  badge: { position: 'absolute', top: -7, right: -4 },
});
