import { observer } from 'mobx-react-lite';
import { Images } from '@/assets/images';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { nativeModule } from '@/core/native/nativeModule';
import type { RNProfileBridge } from '@/features/players';
import { BullletList } from '@/ui/controls/BullletList';
import { ButtonType } from '@/ui/dialog/standard/DialogButtonSection';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useDependency } from '@/ui/hooks/useDependency';
import '../texts/chatTexts';

const rules = [1, 2, 3] as const;

/** How players are to talk with each other. */
export const GuidelinesDialog = observer(function GuidelinesDialog() {
  const conversationStore = useDependency(DomainStoreTypes.Conversation);
  const analyticsStore = useDependency(DomainStoreTypes.Analytics);
  const configStore = useDependency(DomainStoreTypes.Config);
  const count = (phylum: string) =>
    analyticsStore.count({ counter: Taxonomy.playerSafety, kingdom: 'community_guidelines', phylum });
  const agree = (how: string) => {
    conversationStore.setGuidelinesDialogFlag(true);
    count(how);
  };
  const openHelp = () => {
    count('learn_more');
    const section = configStore.getString('HelpshiftPrivacyPolicySectionId');
    nativeModule<RNProfileBridge>('RNProfileBridge')?.openHelpshiftSection?.(section);
  };
  const items = rules.map(rule => ({
    title: loc(`chat_iad_header_${rule}`),
    message: loc(`chat_iad_subtext_${rule}`),
  }));
  return (
    <StandardDialog
      bannerText={loc('chat_iad_banner_title')}
      bannerImageSource={Images.banner_player_safety}
      title={loc('chat_iad_title')}
      middleContent={<BullletList items={items} useNumberedList />}
      middleContentStyle={{ paddingHorizontal: 24 }}
      buttonText={loc('chat_iad_primary_cta')}
      onPress={() => agree(Taxonomy.continue)}
      onClosePress={() => agree(Taxonomy.dismiss)}
      secondaryButtonText={loc('chat_iad_secondary_cta')}
      secondaryButtonType={ButtonType.Text}
      secondaryButtonProps={{ keepOpenOnPress: true }}
      onPressSecondary={openHelp}
      forceFlow
    />
  );
});
