/*
 * Puts the state of the news on a panel, one switch for each yes-or-no setting.
 */
import { endPromotionSoon, news } from '../news/promotions';
import { action, service, toggle } from '../service';

type News = (typeof news)['now'];
/**
 * Fields that are not boolean become `never` and drop out of the union, so `onOff` accepts no
 * other names.
 */
type Switches = { [Name in keyof News]: News[Name] extends boolean ? Name : never }[keyof News];

/**
 * Each turn replaces the whole object and carries the other settings over.
 */
const onOff = (name: Switches) =>
  toggle(
    () => news.now[name],
    isOn => (news.now = { ...news.now, [name]: isOn }),
  );

/** The app asks when it starts. */
export default service({
  title: 'News',
  switches: {
    Promotions: onOff('hasPromotions'),
    Dialogs: onOff('hasDialogs'),
    'Takes over the word of the day': onOff('takesOverWord'),
    'The news page has its film': onOff('hasFilm'),
    'The first promotion ends in a minute': action(endPromotionSoon),
  },
});
