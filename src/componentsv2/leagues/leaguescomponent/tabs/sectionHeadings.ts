import type { ImageSource } from 'expo-image';

import type { SectionName } from './superstarSections';

interface SectionHeading {
  source: ImageSource;
  /** If missing, the league contains the title. */
  title?: string;
  description: string;
}

export const sectionHeadings: Record<SectionName, SectionHeading> = {
  welcome: {
    source: require('../../../../imagesv2/leagues/welcome_league.svg'),
    title: 'Welcome League',
    description: 'Exclusive league for new players',
  },
  revival: {
    source: require('../../../../imagesv2/leagues/revive_league.svg'),
    title: 'Revival League',
    description: 'Less competition - Win easily',
  },
  elastic: {
    source: require('../../../../imagesv2/leagues/elastic_icon.svg'),
    title: 'Elastic League',
    description: 'Winnings will increase with more slots filled',
  },
  mega: {
    source: require('../../../../imagesv2/leagues/mega_contests.svg'),
    title: 'Mega Leagues',
    description: 'Multiple Winners',
  },
  super: {
    source: require('../../../../imagesv2/leagues/pyramid_small.svg'),
    title: 'Super League',
    description: 'Multiple Winners',
  },
  blogger: {
    source: require('../../../../imagesv2/leagues/special_league.svg'),
    description: 'Special leagues just for you',
  },
  infinity: {
    source: require('../../../../imagesv2/leagues/infinity_battle.svg'),
    title: 'Infinity Battle',
    description: 'More players, More winnings',
  },
};
