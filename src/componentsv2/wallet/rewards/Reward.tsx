/*
 * Turns one entry of the rewards list into a RewardTile, or into nothing. A truthy level is
 * checked first and wins over the type; then lucky cards and plain rewards are told apart. The
 * image, texts and date are chosen here, while the tile only lays them out. A lucky card is the
 * one kind that can be pressed, which hands the whole entry to showCard.
 */
import { formatOrdinalDate } from '../../../core/format/formatOrdinalDate';
import type { RewardEntry } from '../../../core/records/social';
import { RewardTile } from './RewardTile';

interface RewardProps {
  entry: RewardEntry;
  xp?: number;
  showCard: (card: RewardEntry) => void;
}

const formatDate = (date?: string) => formatOrdinalDate(date, 'MMM Do, YYYY');

export function Reward({ entry, xp = Number.NaN, showCard }: RewardProps) {
  const { type, amount, updatedAt, description, is_open: isOpen, level } = entry;
  // Level entries get no press handler, so their lock text is a plain statement.
  if (level) {
    const cash = entry.rewards?.find((reward) => reward.type === 'cash_bonus')?.amount;
    // With from 500 and xp 420 the tile says "Need 80 more XP to unlock". If either value is
    // missing, the result is NaN, which fails the >= 0 test, so the number is left out. A negative
    // result is dropped in the same way.
    const missing = (entry.from ?? Number.NaN) - xp;
    return (
      <RewardTile
        image={require('../../../imagesv2/wallet/locked_card.svg')}
        heading={`Level ${level} Reward`}
        label={cash ? `₹${cash} Cash Bonus` : undefined}
        lock={`Need ${missing >= 0 ? `${missing} ` : ''}more XP to unlock`}
      />
    );
  }
  if (type === 'lucky_card') {
    return (
      <RewardTile
        image={require('../../../imagesv2/wallet/tile_lucky_card.svg')}
        heading={isOpen && amount ? `₹ ${amount}` : undefined}
        label={isOpen ? 'Lucky Card Bonus' : 'Lucky Card'}
        lock={isOpen ? undefined : 'Tap to unlock'}
        date={isOpen ? formatDate(updatedAt) : undefined}
        onPressCard={() => showCard(entry)}
      />
    );
  }
  // Entries of an unknown type leave no gap in the list, because null renders nothing.
  if (type !== 'reward') return null;
  return (
    <RewardTile
      image={require('../../../imagesv2/wallet/tile_gift.svg')}
      heading={`₹${amount ?? 0}`}
      label={description}
      date={formatDate(updatedAt)}
    />
  );
}
