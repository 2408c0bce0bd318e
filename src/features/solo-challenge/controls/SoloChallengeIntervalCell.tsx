/*
 * Draws one row of the ladder for a section: its box and two lines of text. The first claimable of
 * the section leads to a package, whose thumbnail name picks both the picture and the title of the
 * box. The status decides between two forms, completed or not, and that choice runs through the
 * text, the picture, the ground and the text colours.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { getBoxTitle, getTierBoxImage } from '@/features/rewards';
import { useDependency } from '@/ui/hooks/useDependency';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { SoloLadderColors } from '../featureColours';
import type { ISoloChallengeSection } from '../models/SoloChallenge';
import { SoloLadderCellStatus } from '../models/SoloLadderCellStatus';

/**
 * Also sets the height in the styles below, so code that reckons with this constant and the drawn
 * row stay in step.
 */
export const kIntervalCellHeight = 92;

interface SoloChallengeIntervalCellProps {
  section: ISoloChallengeSection;
  startingStatus: SoloLadderCellStatus;
}

/** The box at the top of a tier, and whom to beat for it. */
export const SoloChallengeIntervalCell = observer(function SoloChallengeIntervalCell({
  section,
  startingStatus,
}: SoloChallengeIntervalCellProps) {
  const economyStore = useDependency(DomainStoreTypes.Economy);
  // Only the first claimable counts. If no package is found, the name is undefined, and both box
  // helpers receive it so.
  const assetName = economyStore.getPackageModel(section.claimables[0] ?? '')?.thumbnail_image;
  // Any status other than Completed gets the locked text and colours.
  const isDone = startingStatus === SoloLadderCellStatus.Completed;
  const format = loc(isDone ? 'lrm3_solo_series_tier_bot_completed' : 'lrm3_solo_series_tier_locked');
  // One translated text holds both lines: "A\nB" gives the title "A" and the detail "B". Without a
  // line break the detail is undefined and its line stays empty, and anything after a second break
  // is dropped. The bot's name goes in first, the box title second.
  const [title, detail] = sprintf(format, section.localizedConfigData.bot_name ?? '', getBoxTitle(assetName)).split(
    '\n',
  );
  // The same colour twice makes a gradient that looks flat.
  const colors = isDone ? [SoloLadderColors.openedGround, SoloLadderColors.openedGround] : SoloLadderColors.boxGround;
  return (
    <Gradient colors={colors} style={styles.cell}>
      <Image source={getTierBoxImage(assetName, isDone)} resizeMode="contain" style={styles.box} />
      <View style={styles.texts}>
        <FittingText numberOfLines={1} style={[styles.title, isDone && styles.dark]}>
          {title}
        </FittingText>
        <FittingText numberOfLines={1} style={[styles.detail, isDone && styles.quiet]}>
          {detail}
        </FittingText>
      </View>
    </Gradient>
  );
});

const styles = StyleSheet.create({
  cell: {
    flexDirection: 'row',
    alignItems: 'center',
    height: kIntervalCellHeight,
    paddingLeft: 9,
    paddingRight: 14,
    gap: 12,
  },
  box: { width: 82, height: 72 },
  texts: { flex: 1 },
  title: { fontFamily: FontNames.museo700, fontSize: 19, lineHeight: 23, color: NeutralColors.white },
  detail: {
    marginTop: 2,
    fontFamily: FontNames.museo300,
    fontSize: 15,
    lineHeight: 19,
    color: SoloLadderColors.boxText,
  },
  dark: { color: NeutralColors.quillInk },
  quiet: { color: NeutralColors.slate },
});
