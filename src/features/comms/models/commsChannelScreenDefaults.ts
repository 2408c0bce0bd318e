/*
 * Fallback values for a news page and its parts, used where the server's configuration leaves
 * something out. The root values are spread beneath a page's configuration. The values for parts
 * also serve as a guide to types: fieldsOf reads just the names listed here and compares the type
 * of what was sent with that of the default. Addresses that depend on the configuration store or
 * on the app's domain are getters, so they are worked out when a field is read and not while this
 * module is being imported.
 */
import { AppInfoService } from '@/core/build/AppInfoService';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { NeutralColors, PrimaryColors } from '@/ui/theme/tokens';

/** What holds where the configuration of a news page says nothing. Texts are keys. */

/** What stands in for a picture or film that nobody has named. */
const sample = (file: string) =>
  `${DependencyContainer.get(DomainStoreTypes.Config).getString('CommsSampleUrl')}${file}`;

export const CommsChannelScreenMinimumVersionDefaults = { android: '15.1', ios: '15.1' } as const;

export const CommsChannelScreenRootDefaults = {
  bodyBackgroundColor: 'white',
  bodyBackgroundImageResizeMode: 'stretch',
  bodyBackgroundImageURI: '',
  commsHeaderParams: {
    headerBackgroundColor: PrimaryColors.denim,
    headerText: 'tile_rarity_default',
    headerTextColor: 'white',
  },
  justifyContent: null,
  modules: [],
  scrollLock: false,
  unjustifiedVerticalMargin: 0,
} as const;

export const ImageModuleDefaults = {
  align: 'center',
  get source() {
    return sample('comms_sample.webp');
  },
} as const;

export const TextModuleDefaults = {
  fontSize: 19,
  fontWeight: 300,
  text: 'auth_generic_error_okay',
  textAlign: 'center',
  textColor: 'black',
} as const;

/**
 * Null here means a text or nothing: fieldsOf takes a sent text for such a field and gives null
 * for any other type. A list sent as allDefinitions therefore comes out of fieldsOf as null and
 * has to be read from the module itself.
 */
export const DefinitionModuleDefaults = {
  allDefinitions: null,
  audioURI: null,
  backgroundColor: 'transparent',
  definitionTextColor: null,
  discardDictionaryDefinitions: false,
  example: null,
  exampleTextColor: null,
  hideOrigin: false,
  pronunciationTextColor: null,
  soundButtonTextColor: null,
  word: null,
} as const;

export const VideoModuleDefaults = {
  autoplay: false,
  backgroundColor: 'transparent',
  controls: true,
  get posterURI() {
    return sample('comms_sample.png');
  },
  repeat: false,
  showPosterOnEnd: false,
  get source() {
    return sample('comms_sample.mp4');
  },
  startVolume: 0,
} as const;

export const ButtonModuleDefaults = {
  backgroundColor: PrimaryColors.denim,
  borderColor: PrimaryColors.denim,
  borderRadius: 27,
  borderWidth: 2,
  buttonHeight: 48,
  buttonText: 'mystery_box_ok',
  buttonWidth: 325,
  fontSize: 22,
  onDownBackgroundColor: NeutralColors.darkBlue,
  onDownBorderColor: PrimaryColors.denim,
  onDownTextColor: 'white',
  // Asks for the domain at each read. A target that was sent as null does not end up here, since
  // fieldsOf leaves it null.
  get onPressTargetURI() {
    return `https://${AppInfoService.webDomain()}/`;
  },
  shareMessageText: null,
  textColor: 'white',
} as const;
