/** The parts of an overlay that come and go one by one. */
export enum OverlayElement {
  Logo = 'Logo',
  Banner = 'Banner',
  BannerLottie = 'BannerLottie',
  BannerText = 'BannerText',
  Subtitle = 'Subtitle',
  Title = 'Title',
  Subtext = 'Subtext',
  MiddleContent = 'MiddleContent',
  BodyText = 'BodyText',
  PrimaryButton = 'PrimaryButton',
  SecondaryButton = 'SecondaryButton',
  CloseButton = 'CloseButton',
}
