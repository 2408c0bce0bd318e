import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { TrophySourcesType } from '@/features/clubs';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { FittingText } from '@/ui/platform/FittingText';
import { boxShadows, ClubPrimaryColors, FontNames, MainColors, NeutralColors, radii } from '@/ui/theme/tokens';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { TrophyColors } from '../../featureColours';
import { GuildsLeaderboardTaxonomy } from '../../leagues/taxonomy/GuildsLeaderboardTaxonomy';
import type { TrophyCardData } from './cardData';
import { GuildsTrophySourcesCell } from './GuildsTrophySourcesCell';

const CapsuleButtonWithTooltip = withTooltip(CapsuleButton);
/** More rows are folded away. */
const kRows = 2;

interface TrophyCardProps {
  data: TrophyCardData;
  type: TrophySourcesType;
  /** Its place on the screen. */
  index: number;
}

/** One way to earn trophies, with its steps. A press anywhere leads there. */
export const GuildsTrophyCard = observer(function GuildsTrophyCard({ data, type, index }: TrophyCardProps) {
  const [isContentExpanded, setExpanded] = useState(false);
  const { ctaTitle, footerOverride, isCtaDisabled, onCtaPress, title, tooltipText, trophyInfoData: rows } = data;
  const event = `${AppEvents.ShowGuildsTrophySourcesTooltip}${type}${index}`;
  const press = () => {
    if (isCtaDisabled) DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(event, {});
    else onCtaPress();
  };
  function toggle(): void {
    if (!isContentExpanded) GuildsLeaderboardTaxonomy.trackTrophyScreenViewMoreClicked(type);
    setExpanded(!isContentExpanded);
  }
  return (
    <BetterTouchableOpacity activeOpacity={1} accessible={false} onPress={press} style={styles.card}>
      <View style={styles.top}>
        <FittingText numberOfLines={2} minimumFontScale={0.8} style={styles.title}>
          {title}
        </FittingText>
        <CapsuleButtonWithTooltip
          event={event}
          tooltipText={tooltipText ?? ''}
          tooltipPosition="above"
          arrowAlignment="right"
          useStandardTooltip
          useDynamicPositioning
          tooltipMinScreenMargin={16}
          onTooltipShown={() => {
            if (type === TrophySourcesType.TrophySourceWatchToEarn)
              GuildsLeaderboardTaxonomy.trackWatchToEarnTooltipShown();
          }}
          title={ctaTitle}
          underlayColor={TrophyColors.pressed}
          borderRadius={kButton / 2}
          style={[styles.button, isCtaDisabled && styles.disabled]}
          titleStyle={[styles.buttonText, isCtaDisabled && styles.disabledText]}
          onPress={press}
        />
      </View>
      {rows.slice(0, isContentExpanded ? rows.length : kRows).map(({ criteria, trophies }, place) => (
        <GuildsTrophySourcesCell
          key={place}
          index={place}
          criteria={criteria}
          reward={trophies}
          style={rows.length <= kRows && place === kRows - 1 && styles.last}
        />
      ))}
      {footerOverride ??
        (rows.length > kRows && (
          <CapsuleButton
            title={loc(isContentExpanded ? 'guilds_trophy_card_view_less' : 'guilds_trophy_card_view_more')}
            debounceDuration={0}
            underlayColor={TrophyColors.pressed}
            style={styles.more}
            titleStyle={styles.moreText}
            innerContentWrapper={(text, isPressed) => (
              <View style={styles.moreContent}>
                {text}
                <Image
                  source={Images.icon_chevron_off}
                  style={[styles.chevron, isContentExpanded && styles.up, isPressed && styles.chevronPressed]}
                />
              </View>
            )}
            onPress={toggle}
          />
        ))}
    </BetterTouchableOpacity>
  );
});

const kButton = 34;
const styles = StyleSheet.create({
  card: {
    marginTop: 12,
    marginHorizontal: 12,
    overflow: 'visible',
    borderRadius: radii.card,
    backgroundColor: MainColors.cardBackground,
    boxShadow: boxShadows.card,
  },
  top: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 58,
    paddingHorizontal: 15,
    paddingVertical: 10,
    gap: 12,
  },
  title: { flex: 1, fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 21, color: NeutralColors.quillInk },
  button: {
    position: 'relative',
    minWidth: 74,
    height: kButton,
    paddingHorizontal: 14,
    borderColor: ClubPrimaryColors.purple,
  },
  buttonText: { fontFamily: FontNames.museo700, fontSize: 16, color: ClubPrimaryColors.purple },
  disabled: { borderColor: TrophyColors.disabled, backgroundColor: TrophyColors.disabled },
  disabledText: { color: NeutralColors.slate },
  last: { borderBottomLeftRadius: radii.card, borderBottomRightRadius: radii.card },
  more: {
    position: 'relative',
    alignSelf: 'center',
    height: 36,
    marginVertical: 4,
    paddingHorizontal: 14,
    borderWidth: 0,
  },
  moreText: { fontFamily: FontNames.museo700, fontSize: 15, color: ClubPrimaryColors.purple },
  moreContent: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  chevron: {
    width: 12,
    height: 12,
    resizeMode: 'contain',
    tintColor: ClubPrimaryColors.purple,
  },
  up: { transform: [{ rotate: '180deg' }] },
  chevronPressed: { tintColor: NeutralColors.white },
});
