/** What is explained in a club, once each. Shown as dialogs. */
import { observer } from 'mobx-react-lite';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, Fonts, NeutralColors } from '@/ui/theme/tokens';
import { SpotlightStep } from '@/ui/tour/SpotlightStep';
import { ClubDialog, useEndWithClub } from '../../controls/ClubDialog';
import { ClubHead } from '../../controls/ClubHead';
import { GuildsTaxonomy } from '../../taxonomy/GuildsTaxonomy';
import { GuildsMainHeader } from '../GuildsMainHeader';
import '../texts/hubTexts';

/** Points at the club's head, which leads to its members. */
export const GuildsMoreInfoTooltipFTUE = observer(function GuildsMoreInfoTooltipFTUE() {
  // The head is not located here. The request sends refCallback along with the event, so that
  // whoever listens can answer with the element to point at. A second copy of the head is then
  // drawn as the step's content, and a press on its info button is recorded as a click.
  const events = DependencyContainer.get(ServiceTypes.EventEmitter);
  const { currentGuild } = DependencyContainer.get(DomainStoreTypes.Guilds);
  useMountEffect(() => GuildsTaxonomy.trackFTUEInfoViewed());
  // Stands before the early return on purpose: hooks have to run in the same order on every
  // render, also on the one where the club is already gone.
  useEndWithClub();
  // After leaving there is no club to draw a head for, so nothing is shown until useEndWithClub
  // has closed the dialog.
  if (!currentGuild) return null;
  return (
    <SpotlightStep
      request={refCallback => events.emitWithType(AppEvents.ShowGuildMoreInfoTooltip, { refCallback })}
      side="below"
      pointAt={0.93}
      text={loc('guilds_more_info_tooltip')}
    >
      {() => (
        <ClubHead isContinued>
          <GuildsMainHeader guild={currentGuild} onInfoButtonPressed={GuildsTaxonomy.trackFTUEInfoClicked} />
        </ClubHead>
      )}
    </SpotlightStep>
  );
});

/**
 * A function, so the texts are looked up when the dialog renders and not when the module loads, at
 * which time they might not be there yet. Each pair holds a rule and its reason. The rule's text
 * also serves as the React key, so no two rules may read the same.
 */
const rules = () => [
  [loc('guilds_community_guideline_safety_rule_1'), loc('guilds_community_guideline_safety_rule_1_1')],
  [loc('guilds_community_guideline_safety_rule_2'), loc('guilds_community_guideline_safety_rule_2_2')],
  [loc('guilds_community_guideline_safety_rule_3'), loc('guilds_community_guideline_safety_rule_3_3')],
];

/** How members speak with each other. */
export const GuildsCommunityGuidelineFTUE = observer(function GuildsCommunityGuidelineFTUE() {
  // It can be left in two ways, by the button or by the close control, and each is recorded
  // separately. It does not call useEndWithClub itself, unlike the tip above, and leaves ending
  // with the membership to ClubDialog.
  return (
    <ClubDialog
      bannerText={loc('guilds_community_guideline_banner')}
      title={loc('guilds_community_guideline_title')}
      middleContent={
        <View style={styles.rules}>
          {rules().map(([rule, reason]) => (
            <View key={rule}>
              <FittingText style={styles.rule}>{rule}</FittingText>
              <FittingText adjustsFontSizeToFit={false} style={styles.reason}>
                {reason}
              </FittingText>
            </View>
          ))}
        </View>
      }
      buttonText={loc('guilds_community_guideline_cta')}
      onPress={GuildsTaxonomy.trackChatRulesContinue}
      onClosePress={GuildsTaxonomy.trackChatRulesDismiss}
    />
  );
});

/**
 * A sign with its explanation beside it. It reads nothing but its props and so needs no observer.
 * The duty style lets the text shrink; without it a long line would keep its full width and run
 * out of the row instead of wrapping.
 */
const Role = ({ sign, text }: { sign: ImageSourcePropType; text: string }) => (
  <View style={styles.role}>
    <Image source={sign} style={styles.sign} />
    <FittingText adjustsFontSizeToFit={false} style={[styles.reason, styles.duty]}>
      {text}
    </FittingText>
  </View>
);

/** Explains the signs of the leader and the officers. */
export const GuildsLeaderOfficerFTUE = observer(function GuildsLeaderOfficerFTUE() {
  // The view is recorded on mounting and the click on the button, both with the same first
  // argument, so that the two can be matched.
  useMountEffect(() => GuildsTaxonomy.trackMultiPanelOfficerFTUE(1, Taxonomy.view));
  return (
    <ClubDialog
      title={loc('guilds_leader_officer_title')}
      middleContent={
        <View style={styles.rules}>
          <Role sign={Images.icon_club_leader} text={loc('guilds_leader_officer_leader')} />
          <Role sign={Images.icon_club_officer} text={loc('guilds_leader_officer_officer')} />
        </View>
      }
      buttonText={loc('guilds_community_guideline_cta')}
      onPress={() => GuildsTaxonomy.trackMultiPanelOfficerFTUE(1, Taxonomy.click)}
    />
  );
});

/**
 * The rules style carries both the guidelines and the roles, and reason colours the text in both,
 * so a change to either shows in two dialogs.
 */
const styles = StyleSheet.create({
  rules: { gap: 16, alignSelf: 'stretch', paddingHorizontal: 12, paddingVertical: 6 },
  rule: { fontFamily: FontNames.museo700, fontSize: 18, lineHeight: 23, color: NeutralColors.quillInk },
  reason: { ...Fonts.body, color: NeutralColors.slate },
  role: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  sign: { width: 40, height: 40, resizeMode: 'contain' },
  duty: { flexShrink: 1 },
});
