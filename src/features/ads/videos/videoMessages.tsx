import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { DefaultInlineNotification } from '@/ui/notices/DefaultInlineNotification';

const messages = {
  optedOut: () => [loc('w2e_ccpa_opt_out_title'), loc('w2e_ccpa_opt_out_subtitle')],
  noFilm: () => [loc('w2e_video_error_title'), loc('w2e_video_error_message')],
  noFeatureFilm: () => [loc('w2e_solo_error_title'), loc('w2e_solo_error_message')],
  noReward: () => [loc('w2e_reward_error_title'), loc('w2e_reward_config_error_message')],
};

const VideoMessage = ({ kind }: { kind: keyof typeof messages }) => {
  const [title, message] = messages[kind]();
  return <StandardDialog title={title} message={message} buttonText={loc('dialog_ok')} />;
};

/** Says why there is no film, or no amount for one. */
export const showVideoMessage = (kind: keyof typeof messages) =>
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <VideoMessage kind={kind} />);

/**
 * For players who have left a film early, or whose film has broken off. A notice is enough: they know why there is no
 * reward.
 */
export const showNoRewardNotice = (): void =>
  DependencyContainer.get(ScreenStoreTypes.InlineNotification).showInlineNotification({
    kind: 'answer',
    uniqueIdentifier: 'FilmWithoutReward',
    overDialogs: true,
    renderContent: () => (
      <DefaultInlineNotification title={loc('w2e_no_reward_title')} message={loc('w2e_no_reward_message')} />
    ),
    showClose: true,
  });
