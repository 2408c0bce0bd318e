/*
 * Turns a fixed list of links into cells, in the order of the list. A tap hands the complete link,
 * domain included, to the deep link store, while the title is a shortened form for reading. To try
 * another link, add its query to the list; the title follows from it.
 */
import { queryOf } from '@/core/utils/addresses';
import type { DebugMenuStores } from '../DebugMenuStores';
import { DebugMenuItemModel } from '../menu/DebugMenuItemModel';

const kDomain = 'https://www.lorimo.example/?';

/** One of each kind, and what others get wrong. */
const links = [
  'qv_action=navigate&qv_screen=games_list&qv_games_list_section=your_turn',
  'qv_action=navigate&qv_screen=games_list&qv_games_list_section=rewards_drawer',
  'qv_action=navigate&qv_screen=leaderboard&qv_tab=average_word_points',
  'qv_action=navigate&qv_screen=events',
  'qv_action=navigate&qv_screen=guilds&qv_tab=chat',
  'qv_action=navigate&qv_screen=social',
  'qv_action=navigate&qv_screen=store&qv_tab=powerups',
  'qv_action=navigate&qv_screen=profile',
  'qv_action=navigate&qv_screen=profile_inventory',
  'qv_action=navigate&qv_screen=solo_series_ladder',
  'qv_action=navigate&qv_screen=gameboard_or_create_game',
  'qv_action=navigate&qv_screen=referrals',
  'qv_action=game&qv_game_id=17',
  'qv_action=create&qv_smart_match=true',
  'qv_action=open&qv_game=practice_mode',
  'qv_action=navigate&qv_screen=nowhere',
].map(query => kDomain + query);

/**
 * These names are dropped from titles and their values kept. Other names stay, since a bare "17"
 * or "true" would not tell what it belongs to.
 */
const namesLeftOut: readonly string[] = ['qv_action', 'qv_screen', 'qv_games_list_section'];

/** Follows links as if they had come from outside. */
export class DebugMenuSectionDeepLinks {
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Deep Links');
    this.addDeepLinks(section, stores);
    return section;
  }

  private static addDeepLinks(section: DebugMenuItemModel, { deepLinkStore }: DebugMenuStores): void {
    for (const link of links) {
      section.addCellModel({ title: this.getTitle(link), onPress: () => deepLinkStore.handleLink(link) });
    }
  }

  /** What the link says, without the names that stand in nearly every link. */
  private static getTitle(link: string): string {
    // For example, qv_action=navigate&qv_screen=store&qv_tab=powerups becomes "navigate | store |
    // qv_tab=powerups".
    const pieces = queryOf(link).map(([name, value]) => (namesLeftOut.includes(name) ? value : `${name}=${value}`));
    return pieces.join(' | ');
  }
}
