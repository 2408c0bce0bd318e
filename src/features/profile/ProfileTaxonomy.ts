import { count, countFlow } from '@/core/analytics/count';
import type { CountRecord } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';

const { click, clicked, close, profiles, settings, view, viewed } = Taxonomy;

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
    countFlow({ kingdom: profiles, phylum: ProfileTaxonomy.profileScreen, class: viewed });

  static trackHelpButtonClicked = () => countSettingsClick(ProfileTaxonomy.help);
  static trackSettingsButtonClicks = () => countSettingsClick(ProfileTaxonomy.game);

  static trackFriendsButtonClicks = () =>
    countFlow({ kingdom: profiles, phylum: ProfileTaxonomy.friendsList, class: click });

  static trackBadgeCaseClicked = () => countFlow({ kingdom: profiles, phylum: ProfileTaxonomy.badges, class: clicked });

  static trackOtherOptionsPress = (value: string) =>
    countFlow({
      kingdom: profiles,
      phylum: ProfileTaxonomy.otherProfileScreen,
      class: click,
      family: ProfileTaxonomy.otherOptions,
      value,
    });

  static trackOpponentProfilePicPress = (value: string) =>
    countFlow({ kingdom: profiles, phylum: ProfileTaxonomy.fullProfilePic, class: viewed, value });

  static trackProfileShareButtonClicked = () =>
    countFlow({ kingdom: settings, phylum: ProfileTaxonomy.profileShare, class: clicked });

  static trackProfileShareDialogView = () => countShareDialog({ kingdom: view, family: settings });
  static trackProfileShareDialogClick = (button: string) => countShareDialog({ kingdom: click, class: button });
  static trackProfileShareDialogClose = () => countShareDialog({ kingdom: close });

  static trackProfileShareFBAction = (kingdom: string) =>
    count({ counter: ProfileTaxonomy.profileShare, kingdom, phylum: ProfileTaxonomy.fbPostScreen });

  static trackProfileShareOSShareViewed = () => countSystemShare({ phylum: viewed });
  static trackProfileShareOSShareClicked = (target: string) => countSystemShare({ phylum: clicked, class: target });
}

const countSettingsClick = (family: string) =>
  countFlow({ kingdom: settings, phylum: ProfileTaxonomy.settingsScreen, class: clicked, family });

const countShareDialog = (record: Omit<CountRecord, 'counter' | 'phylum'>) =>
  count({ counter: ProfileTaxonomy.profileShare, phylum: ProfileTaxonomy.shareDialog, ...record });

const countSystemShare = (record: Pick<CountRecord, 'phylum' | 'class'>) =>
  countFlow({
    kingdom: ProfileTaxonomy.profileShareOSShare,
    family: ProfileTaxonomy.profileShare,
    ...record,
  });
