import type { RedeemedReward, RewardOffer } from '../../src/core/records/social';
import type { User } from '../users/users';
import { moveGlimmo } from '../wallet/bonuses';
import { descriptionOf } from '../wallet/promoCodes';
import type { World } from '../world';
import { day } from '../time';

type Address = NonNullable<RedeemedReward['delivery_address']>;

interface Ware {
  title: string;
  subTitle: string;
  category: string;
  type: 'common' | 'rare' | 'epic' | 'legendary';
  cost: number;
  left: number;
  /** What it is a code for; anything else is delivered. */
  code?: string;
}

const wares: readonly Ware[] = [
  {
    title: '25% off',
    subTitle: 'Superstar leagues',
    category: 'Promo code',
    type: 'common',
    cost: 50,
    left: 120,
    code: 'SUPER25',
  },
  {
    title: '50% off',
    subTitle: 'All Star leagues of ₹49',
    category: 'Promo code',
    type: 'rare',
    cost: 90,
    left: 8,
    code: 'STAR49',
  },
  {
    title: 'Zorvani Cap',
    subTitle: 'One size fits all',
    category: 'Fan wear',
    type: 'rare',
    cost: 200,
    left: 15,
  },
  {
    title: 'Wireless Earphones',
    subTitle: 'For the commentary',
    category: 'Gadgets',
    type: 'epic',
    cost: 1500,
    left: 3,
  },
  {
    title: 'Signed Bat',
    subTitle: 'By a whole first eleven',
    category: 'Collectibles',
    type: 'legendary',
    cost: 5000,
    left: 1,
  },
  {
    title: 'Team Scarf',
    subTitle: 'In your colours',
    category: 'Fan wear',
    type: 'common',
    cost: 120,
    left: 0,
  },
];

type Offer = RewardOffer & { id: number; reward_cost: number; coupons_left: number };

/** What can be had for Glimmo. */
export class RewardStore {
  readonly offers: readonly Offer[];
  private readonly redeemed = new Map<User, RedeemedReward[]>();

  constructor(private readonly world: World) {
    this.offers = wares.map(({ type, title, subTitle, category, cost, left, code }, at) => {
      const picture = (name: string) => world.file(`rewards/${at + 1}-${name}.png`);
      return {
        id: world.nextId(),
        reward_cost: cost,
        reward_type: code ? 'promo_code' : 'goods',
        coupons_left: left,
        data: {
          type,
          title,
          subTitle,
          category,
          reward_image_small: picture('small'),
          reward_image_original: [picture('front'), picture('back')],
          image: picture('gift'),
          instructionTitle: 'How it works',
          instructions: code
            ? ['Copy the code from your redeemed rewards.', 'Apply it when you join a league.']
            : ['Tell us where to send it.', 'It arrives within two weeks.'],
        },
      };
    });
  }

  /** Newest first. */
  redeemedBy(user: User): readonly RedeemedReward[] {
    return this.redeemed.get(user) ?? [];
  }

  /** Takes the price and hands over the code, or sends the thing on its way. */
  redeem(user: User, offer: Offer, delivery_address: Address | undefined): void {
    const { title } = offer.data ?? {};
    moveGlimmo(this.world, user, -offer.reward_cost, title);
    offer.coupons_left--;
    const claimed_at = this.world.isoNow();
    const code = wares.find((ware) => ware.title === title)?.code;
    const reward: RedeemedReward = {
      ...offer,
      claimed_at,
      ...(code && {
        promo_code: code,
        promocode_description: descriptionOf(code),
        expiry_date: new Date(this.world.startsAt + 14 * day).toISOString(),
      }),
      ...(delivery_address && {
        delivery_address,
        delivery_status: {
          courier_service: 'Desh Courier',
          tracking_number: `DC${this.world.nextId()}`,
          status: [
            { name: 'Ordered', time: claimed_at, completed: true },
            { name: 'Shipped', time: '', completed: false },
            { name: 'Delivered', time: '', completed: false },
          ],
        },
      }),
    };
    this.redeemed.set(user, [reward, ...this.redeemedBy(user)]);
  }
}
