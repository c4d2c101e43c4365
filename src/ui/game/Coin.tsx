import { Image } from 'expo-image';

const pictures = {
  /** Earned by sharing, and spent in the reward store. */
  glimmo: require('../../imagesv2/standings/coin_glimmo.svg'),
  /** Rupees: cash or bonus. */
  cash: require('../../imagesv2/standings/coin_cash.svg'),
};

interface CoinProps {
  kind?: keyof typeof pictures;
  size?: number;
}

/** The symbol of a currency, beside an amount. */
export const Coin = ({ kind = 'glimmo', size = 16 }: CoinProps) => (
  <Image source={pictures[kind]} style={{ width: size, height: size }} />
);
