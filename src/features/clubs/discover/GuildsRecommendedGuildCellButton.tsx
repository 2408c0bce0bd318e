import { observer } from 'mobx-react-lite';
import { useImperativeHandle, type Ref } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { spokenLabel } from '@/core/text/spokenLabel';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { rememberPlace } from '@/shell/navigation/rememberPlace';
import { StandardGradientButton } from '@/ui/buttons/StandardGradientButton';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { LoadingSpinner } from '@/ui/loading/LoadingSpinner';
import { FittingText } from '@/ui/platform/FittingText';
import { backs, FontNames, NeutralColors, StandardGradientButtonColors } from '@/ui/theme/tokens';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { explainJoining } from '../controls/explainJoining';
import { nameOf } from '../controls/guildTexts';
import { joinStateOf } from '../controls/joinStateOf';
import { ClubSurfaceColors } from '../featureColours';
import type { GuildModel } from '../models/GuildModel';
import { showJoinError } from '../stores/JoinFlows';
import { GuildsTaxonomy } from '../taxonomy/GuildsTaxonomy';

const kTag = 'GuildsRecommendedGuildCellButton';

/** The event that opens the tooltip at a club's button. */
export const tooltipEventOf = ({ guildId }: GuildModel): string => `AppEvents.ShowGuildsRecommendedTooltip.${guildId}`;

interface ButtonProps {
  readonly guild: GuildModel;
  /** The player has found the club by a search. */
  readonly isSearch?: boolean | undefined;
  readonly ref?: Ref<{ readonly onPress: () => unknown }>;
}

/** Joins the club of its row, asks for it, or says why neither is possible. */
export const GuildsRecommendedGuildCellButton = observer(function GuildsRecommendedGuildCellButton({
  guild,
  isSearch = false,
  ref,
}: ButtonProps) {
  const guildsStore = DependencyContainer.get(DomainStoreTypes.Guilds);
  const press = useJoinPress(guild, isSearch);
  useImperativeHandle(ref, () => ({ onPress: press }));
  const state = joinStateOf(guild);
  const title = loc(`guilds_${state}_button_title`);
  const label = spokenLabel(title, nameOf(guild));
  if (state === 'pending' || guildsStore.isInCooldown(guild) || guildsStore.isGuildFull(guild)) {
    return (
      <BetterTouchableOpacity accessibilityLabel={label} onPress={press} style={styles.flat}>
        {state === 'pending' && <Image source={Images.icon_clock_normal} style={styles.clock} />}
        <Title text={title} color={NeutralColors.slate} />
      </BetterTouchableOpacity>
    );
  }
  const colours = StandardGradientButtonColors[state === 'request' ? 'Secondary' : 'Primary'].denim;
  const isBusy = DependencyContainer.get(ScreenStoreTypes.Guilds).joining.isUnderWay(guild);
  return (
    <StandardGradientButton
      accessibilityLabel={label}
      buttonStyle={colours}
      height={kHeight}
      minWidth={76}
      maxWidth={kWidest}
      shadowHeight={backs.small}
      paddingHorizontal={12}
      onPress={press}
    >
      <View style={isBusy && styles.hidden}>
        <Title text={title} color={colours.fontColor} />
      </View>
      {isBusy && <LoadingSpinner style={styles.spinner} />}
    </StandardGradientButton>
  );
});

const Title = ({ text, color }: { text: string; color: string }) => (
  <FittingText numberOfLines={1} maxFontSizeMultiplier={1.15} style={[styles.title, { color }]}>
    {text}
  </FittingText>
);

function useJoinPress(guild: GuildModel, isSearch: boolean): () => Promise<void> {
  const guildsStore = DependencyContainer.get(DomainStoreTypes.Guilds);
  const guildsUIStore = DependencyContainer.get(ScreenStoreTypes.Guilds);
  const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
  return async () => {
    const isFull = guildsStore.isGuildFull(guild);
    if (isFull || guildsStore.isInCooldown(guild)) {
      explainJoining(guild, tooltipEventOf(guild));
      return GuildsTaxonomy.trackErrorJoin(guildsStore.cooldownType(guild), guild.guildId, isFull);
    }
    const isStillHere = rememberPlace();
    try {
      const hasAsked = await guildsUIStore.onJoinPress(guild, isSearch);
      if (!isStillHere()) return;
      if (hasAsked && navigationService.currentRoute === NavigationRouteName.GuildsInfo) {
        navigationService.navigateBack();
      } else {
        explainJoining(guild, tooltipEventOf(guild), hasAsked);
      }
    } catch (error) {
      void showJoinError(guild, error, kTag);
    }
  };
}

export const GuildsRecommendedGuildCellButtonWithTooltip = withTooltip(GuildsRecommendedGuildCellButton);

const kHeight = 36;
const kWidest = 132;

const styles = StyleSheet.create({
  flat: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    minWidth: 76,
    maxWidth: kWidest,
    height: kHeight,
    paddingHorizontal: 12,
    borderRadius: kHeight / 2,
    backgroundColor: ClubSurfaceColors.flat,
  },
  clock: { width: 14, height: 14, tintColor: NeutralColors.slate },
  title: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 16, lineHeight: 20 },
  hidden: { opacity: 0 },
  spinner: { position: 'absolute', width: 22, height: 22 },
});
