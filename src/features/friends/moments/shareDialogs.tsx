/*
 * Asks the player where to share a moment, and thanks them in a second dialog. The choice leaves
 * the first dialog as its result, through the controller of the dialog stack, so the sharing
 * itself is left to whoever opened it. Views and closings are counted here with the moment and its
 * number.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { ShareOption } from '../share/ShareOption';
import './texts/momentTexts';
import type { Moment } from './moments';
import { ShareableMomentsTaxonomy as taxonomy } from './ShareableMomentsTaxonomy';

/**
 * The keys do double duty: they are the dialog's results, and their order here is the order of the
 * buttons. Labels are kept as text keys and looked up on render.
 */
const targets = {
  snapchat: { image: Images.button_share_snapchat, label: 'shareable_moments_share_options_dialog_snapchat' },
  instagram: { image: Images.button_share_instagram, label: 'shareable_moments_share_options_dialog_instagram' },
  facebook: { image: Images.button_share_facebook, label: 'shareable_moments_share_options_dialog_facebook' },
  more: { image: Images.button_share_more, label: 'shareable_moments_share_options_dialog_more' },
} as const;
/**
 * Derived from the table, so a new entry there widens the type and adds a button at once.
 */
export type ShareTarget = keyof typeof targets;

interface ShareOptionsDialogProps {
  /**
   * Used for the analytics only; the options are the same for each moment.
   */
  readonly moment: Moment;
  /** The moment's number. */
  readonly threshold: number;
}

/** Its result is where the player wants to share the moment. */
export const ShareOptionsDialog = observer(({ moment, threshold }: ShareOptionsDialogProps) => {
  // May be absent, in which case pressing an option does nothing.
  const controller = useDialogController();
  // Counts the view once on mount, not on each render.
  useMountEffect(() => taxonomy.trackShareView(moment, threshold));
  // Pressing an option passes its key to dismiss, so "more" comes out as the result "more". No
  // count is made here for that press; the handler for closing counts only a dismissal.
  return (
    <StandardDialog
      debugBreadcrumbName="ShareOptionsDialog"
      title={loc('shareable_moments_share_options_dialog_title')}
      message={loc('shareable_moments_share_options_dialog_message')}
      middleContent={
        <View style={styles.row}>
          {(Object.keys(targets) as ShareTarget[]).map(target => (
            <ShareOption
              key={target}
              imageSource={targets[target].image}
              buttonLabel={loc(targets[target].label)}
              onPress={() => void controller?.dismiss(target)}
            />
          ))}
        </View>
      }
      onClosePress={() => taxonomy.trackShareDismiss(moment, threshold)}
    />
  );
});

/**
 * Takes no moment and counts nothing, so it suits whichever moment was shared.
 */
export const ThankYouDialog = observer(() => (
  <StandardDialog
    debugBreadcrumbName="ThankYouDialog"
    bannerText={loc('shareable_moments_thank_you_dialog_ribbon_text')}
    title={loc('shareable_moments_thank_you_dialog_title')}
    message={loc('shareable_moments_thank_you_dialog_message')}
    middleContent={<Image source={Images.image_under_construction} style={styles.otto} />}
    buttonText={loc('shareable_moments_thank_you_dialog_button_text')}
  />
));

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center' },
  otto: { alignSelf: 'center' },
});
