import { Image } from 'expo-image';

const pictures = {
  /** Earned by sharing, spent in the reward store. */
  glimmo: require('../imagesv2/standings/coin_glimmo.svg'),
  /** Rupees, in cash or as a bonus. */
  cash: require('../imagesv2/standings/coin_cash.svg'),
};

interface CoinProps {
  kind?: keyof typeof pictures;
  size?: number;
}

/** Tells beside a figure what it counts. */
export const Coin = ({ kind = 'glimmo', size = 16 }: CoinProps) => (
  <Image source={pictures[kind]} style={{ width: size, height: size }} />
);
