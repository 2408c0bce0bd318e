import { observer } from 'mobx-react-lite';
import { Fragment, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { SeasonReward } from '@/features/challenges';
import { CoinProductType, FeatureSource, type PackageProductInstanceModel } from '@/features/economy';
import { BoxPreviewLine } from '@/features/rewards';
import { HighlightText } from '@/ui/controls/HighlightText';
import { Fonts, FontNames, NeutralColors } from '@/ui/theme/tokens';
import '../../claims/texts/claimTexts';
import { countedName } from '../../models/countedName';
import { nameOfTileset } from '../../stores/RewardTexts';
import { kPathWidth } from '../pathLayout';
import { CollectionCoins } from './CollectionCoins';

interface SeasonPassRewardTooltipProps {
  reward: SeasonReward;
  /** Earlier rewards have to be claimed first. */
  showCollectEarlier: boolean;
  /** Invites the player to claim this reward. */
  showClaimFtue: boolean;
}

const kPrefix = 'season_pass_rewards_tool_tip';
const { Badge, IVRA, ProfileFrame, Sticker, Tileset } = CoinProductType;

/** What a reward holds, or why it cannot be had yet. */
export const SeasonPassRewardTooltip = observer(function SeasonPassRewardTooltip(props: SeasonPassRewardTooltipProps) {
  const { width } = useWindowDimensions();
  const { currentSeasonPassChallenge, hasVIPForCurrentSeason } = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  const { reward, showClaimFtue, showCollectEarlier } = props;
  if (!reward.packageModel) return null;
  const items: ReactNode[] = [];
  if (showCollectEarlier) items.push(<Line text={loc(`${kPrefix}_collect_earlier`)} />);
  else if (showClaimFtue) items.push(<Line text={loc(`${kPrefix}_ftue`)} />);
  else {
    items.push(...contentsOf(reward));
    if (reward.isVip && !hasVIPForCurrentSeason) {
      const isReached = reward.level <= (currentSeasonPassChallenge?.level ?? -1);
      items.push(<Line text={loc(`${kPrefix}_premium_${isReached ? 'obtain_now' : 'gain_access'}`)} />);
    }
  }
  return (
    <View style={{ maxWidth: Math.min(width, kPathWidth) / 2 - kMargin }}>
      {items.map((item, place) => (
        <Fragment key={place}>
          {place > 0 && <View style={styles.spacer} />}
          {item}
        </Fragment>
      ))}
    </View>
  );
});

const boxes = () => DependencyContainer.get(DomainStoreTypes.MysteryBox);

const Line = ({ text }: { text: string }) => (
  <HighlightText baseTextStyle={styles.text} highlightTextStyle={styles.highlight}>
    {text}
  </HighlightText>
);

/** The badge comes last, however many there are. */
function contentsOf({ isVip, packageIdentifier, packageModel }: SeasonReward): ReactNode[] {
  const products = packageModel?.package_products.filter(({ quantity }) => quantity > 0) ?? [];
  const items = products.map(each => describe(each, packageIdentifier)).filter(item => item !== null);
  if (products.some(({ product }) => product.product_type === Badge)) {
    items.push(<Line text={loc(`${kPrefix}_badge_${isVip ? 'vip' : 'free'}`)} />);
  }
  return items;
}

function describe(contents: PackageProductInstanceModel, packageId: string): ReactNode {
  const { localizedProductName, product_identifier, product_type, roll_preview } = contents.product;
  const named = (text: string, name: string | undefined) => (name ? <Line text={sprintf(text, name)} /> : null);
  switch (product_type) {
    case Badge:
      return null;
    case IVRA: {
      const previews = roll_preview ?? boxes().getMysteryBoxPreviewRewards(packageId);
      return previews ? (
        <View>
          {previews.map(preview => (
            <BoxPreviewLine
              key={preview.name}
              preview={preview}
              hideDivider
              style={styles.preview}
              textStyle={styles.text}
            />
          ))}
        </View>
      ) : null;
    }
    case ProfileFrame:
      return named(loc(`${kPrefix}_profile_frame`), localizedProductName);
    case Sticker:
      return named(loc(`${kPrefix}_sticker`), localizedProductName);
    case Tileset:
      return named(loc(`${kPrefix}_tile_style`), nameOfTileset(product_identifier));
    default: {
      if (contents.product.featureSource === FeatureSource.Collections) return <CollectionCoins contents={contents} />;
      const name = countedName(contents);
      return name ? <Line text={name} /> : null;
    }
  }
}

const kMargin = 16;

const styles = StyleSheet.create({
  text: { ...Fonts.label2, color: NeutralColors.quillInk, textAlign: 'center' },
  highlight: { fontFamily: FontNames.museo700 },
  preview: { height: 32 },
  spacer: { height: 6 },
});
