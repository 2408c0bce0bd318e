import { AccentColors, MainColors, NeutralColors, semantic } from '@/ui/theme/tokens';

/** The case in which badges lie, and what stands above it. */
export const BadgeColors = {
  gold: semantic.reward,
  goldBack: '#B5650C',
  /** Its velvet, from the upper edge down. */
  lit: ['#5C4BB4', '#43368F'],
  velvet: '#43368F',
  foot: ['#43368F', '#33297A'],
  plate: ['#FFE08A', '#FFB935'],
  plateText: semantic.textOnReward,
  plateCount: '#FFF6DA',
  filter: [NeutralColors.white, '#EFE9FA'],
  filterBack: '#C9BFE0',
  filterText: '#43368F',
  filterChosenEdge: '#2A2060',
  week: [MainColors.cardBackground, '#FFF5E3'],
  weekBack: semantic.cardToActOnBack,
  track: '#E5D8C6',
  link: AccentColors.aubergine,
} as const;
