/*
 * Shows a fixed page with a picture, a headline word and a localised text; it takes no props and
 * reads no store.
 */
import { observer } from 'mobx-react-lite';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { OttoPage } from '@/ui/layout/OttoPage';
import './texts/hubTexts';

/** Keeps the league's place until there is one. */
export const GuildsComingSoonLeaderboard = observer(function GuildsComingSoonLeaderboard() {
  return (
    <OttoPage
      picture={Images.image_otto_dealing}
      word={loc('guilds_league_soon_word')}
      text={loc('guilds_league_soon')}
    />
  );
});
