export { DebugMenuSectionPersonalGoals } from './DebugMenuSectionPersonalGoals';
