import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import {
  AfterTurnBaseCell,
  type AfterTurnCard,
  type AfterTurnCellData,
  type AfterTurnCellProps,
  AfterTurnCellType,
  AfterTurnConstants,
  AfterTurnTaxonomy,
  type AfterTurnUserData,
  buildUserData,
} from '@/features/after-turn';
import { getPackageImage } from '@/features/economy';
import { Avatar } from '@/ui/players/Avatar';
import { GameTypeColors, PrimaryColors } from '@/ui/theme/tokens';
import './texts/matchTexts';

interface MatchCellData extends AfterTurnCellData {
  readonly user: AfterTurnUserData;
  /** The picture of the box that there is to win. */
  readonly mysteryBoxIdentifier?: string | undefined;
}

const matchStore = () => DependencyContainer.get(DomainStoreTypes.MatchOfTheDay);

const AfterTurnMatchOfTheDayCell = observer(function AfterTurnMatchOfTheDayCell({
  model,
  onRemoveItem,
}: AfterTurnCellProps<MatchCellData>) {
  const userStore = DependencyContainer.get(DomainStoreTypes.User);
  return (
    <AfterTurnBaseCell
      model={model}
      onRemoveItem={onRemoveItem}
      stripeColor={GameTypeColors.motd}
      subtitleStyle={styles.subtitle}
      buttonIcon={model.mysteryBoxIdentifier ? getPackageImage(model.mysteryBoxIdentifier) : undefined}
    >
      <Avatar
        user={userStore.getUser(model.user.hubixId)}
        size={AfterTurnConstants.avatarSize}
        onImageError={AfterTurnTaxonomy.motdAvatarLoadError}
      />
    </AfterTurnBaseCell>
  );
});

const styles = StyleSheet.create({ subtitle: { color: PrimaryColors.denim } });

export default {
  build() {
    const { rewardPackage, user } = matchStore();
    if (!user || !rewardPackage) return [];
    return [
      {
        cellType: AfterTurnCellType.Motd,
        buttonText: loc('atux_button_text_start'),
        title: user.displayName,
        subtitle: loc('motd_gameslistcell_subtitle'),
        user: buildUserData(user),
        mysteryBoxIdentifier: rewardPackage.thumbnail_image,
      },
    ];
  },
  leavesDrawer: true,
  async press({ user }) {
    const match = DependencyContainer.get(DomainStoreTypes.User).getUser(user.hubixId);
    const game = match && (await DependencyContainer.get(ScreenStoreTypes.MatchOfTheDay).play(match));
    return { shouldRemoveCell: false, isInVain: !game };
  },
  isOver: ({ user }) => !matchStore().isAvailable || matchStore().user?.id !== user.hubixId,
  Cell: AfterTurnMatchOfTheDayCell,
} satisfies AfterTurnCard<MatchCellData>;
