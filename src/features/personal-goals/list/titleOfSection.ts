import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { getChallengeName } from '../descriptions/getChallengeName';
import { PersonalGoalsSection } from '../models/PersonalGoalsSection';
import './texts/goalListTexts';

/** The name of its challenges. Only the week's two chains are called the same there. */
export function titleOfSection(section: PersonalGoalsSection): string {
  if (section === PersonalGoalsSection.ExtWeeklyChallenge) return loc('pgl_section_ext_weekly');
  const { challengeToSectionType } = DependencyContainer.get(ScreenStoreTypes.PersonalGoals);
  const [type] = [...challengeToSectionType].find(([, of]) => of === section) ?? [];
  return type ? getChallengeName(type) : '';
}
