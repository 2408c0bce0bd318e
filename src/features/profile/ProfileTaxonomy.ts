import type { CountRecord } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';

const count = (record: CountRecord) => DependencyContainer.get(DomainStoreTypes.Analytics).count(record);

const { click, clicked, close, flows, profiles, settings, view, viewed } = Taxonomy;

/** What is counted of profiles. */
export class ProfileTaxonomy {
  static readonly badges = 'badges';
  static readonly fb = 'fb';
  static readonly fbPostScreen = 'fb_post_screen';
  static readonly friendsList = 'friends_list';
  static readonly fullProfilePic = 'full_profile_pic';
  static readonly game = 'game';
  static readonly help = 'help';
  static readonly otherOptions = 'other_options_button';
  static readonly otherProfileScreen = 'other_profile_screen';
  static readonly profileScreen = 'profile_screen';
  static readonly profileShare = 'profile_share';
  static readonly profileShareOSShare = 'profile_share_os_share';
  static readonly settingsScreen = 'settings_screen';
  static readonly shareDialog = 'share_dialog';

  static trackProfileViewed = () =>
    count({ counter: flows, kingdom: profiles, phylum: ProfileTaxonomy.profileScreen, class: viewed });

  static trackHelpButtonClicked = () => countSettingsClick(ProfileTaxonomy.help);
  static trackSettingsButtonClicks = () => countSettingsClick(ProfileTaxonomy.game);

  static trackFriendsButtonClicks = () =>
    count({ counter: flows, kingdom: profiles, phylum: ProfileTaxonomy.friendsList, class: click });

  static trackBadgeCaseClicked = () =>
    count({ counter: flows, kingdom: profiles, phylum: ProfileTaxonomy.badges, class: clicked });

  static trackOtherOptionsPress = (value: string) =>
    count({
      counter: flows,
      kingdom: profiles,
      phylum: ProfileTaxonomy.otherProfileScreen,
      class: click,
      family: ProfileTaxonomy.otherOptions,
      value,
    });

  static trackOpponentProfilePicPress = (value: string) =>
    count({ counter: flows, kingdom: profiles, phylum: ProfileTaxonomy.fullProfilePic, class: viewed, value });

  static trackProfileShareButtonClicked = () =>
    count({ counter: flows, kingdom: settings, phylum: ProfileTaxonomy.profileShare, class: clicked });

  static trackProfileShareDialogView = () => countShareDialog({ kingdom: view, family: settings });
  static trackProfileShareDialogClick = (button: string) => countShareDialog({ kingdom: click, class: button });
  static trackProfileShareDialogClose = () => countShareDialog({ kingdom: close });

  static trackProfileShareFBAction = (kingdom: string) =>
    count({ counter: ProfileTaxonomy.profileShare, kingdom, phylum: ProfileTaxonomy.fbPostScreen });

  static trackProfileShareOSShareViewed = () => countSystemShare({ phylum: viewed });
  static trackProfileShareOSShareClicked = (target: string) => countSystemShare({ phylum: clicked, class: target });
}

const countSettingsClick = (family: string) =>
  count({ counter: flows, kingdom: settings, phylum: ProfileTaxonomy.settingsScreen, class: clicked, family });

const countShareDialog = (record: Omit<CountRecord, 'counter' | 'phylum'>) =>
  count({ counter: ProfileTaxonomy.profileShare, phylum: ProfileTaxonomy.shareDialog, ...record });

const countSystemShare = (record: Pick<CountRecord, 'phylum' | 'class'>) =>
  count({
    counter: flows,
    kingdom: ProfileTaxonomy.profileShareOSShare,
    family: ProfileTaxonomy.profileShare,
    ...record,
  });
