/*
 * Sells a fixed list of products for Glimmo and remembers in memory who bought what. The
 * constructor turns `products` into `offers` once, and `redeem` charges the user, lowers the
 * shared stock and stores a reward. Delivery progress is never stored: `redeemedBy` works it out
 * from `claimed_at` and the world's clock on each call, so parcels move on without a timer.
 */
import type { RedeemedReward, RewardOffer } from '../../src/core/records/social';
import { hour } from '../time';
import type { User } from '../users/users';
import { changeGlimmo } from '../wallet/bonuses';
import type { World } from '../world';

type Address = NonNullable<RedeemedReward['delivery_address']>;

interface Product {
  title: string;
  subTitle: string;
  category: string;
  type: 'common' | 'rare' | 'epic' | 'legendary';
  cost: number;
  left: number;
  picture: string;
  /** The promo code that is sold. Products without one are delivered. */
  code?: string;
}

/**
 * Titles must stay unique, since `redeem` finds a product's promo code by its title.
 */
const products: readonly Product[] = [
  {
    title: '25% off',
    subTitle: 'Superstar leagues',
    category: 'Promo code',
    type: 'common',
    cost: 50,
    left: 120,
    picture: 'store-coupon',
    code: 'SUPER25',
  },
  {
    title: '50% off',
    subTitle: 'All Star leagues of ₹49',
    category: 'Promo code',
    type: 'rare',
    cost: 90,
    left: 8,
    picture: 'store-coupon',
    code: 'STAR49',
  },
  {
    title: 'Zorvani Cap',
    subTitle: 'One size fits all',
    category: 'Fan wear',
    type: 'rare',
    cost: 200,
    left: 15,
    picture: 'store-cap',
  },
  {
    title: 'Wireless Earphones',
    subTitle: 'For the commentary',
    category: 'Gadgets',
    type: 'epic',
    cost: 1500,
    left: 3,
    picture: 'store-earphones',
  },
  {
    title: 'Signed Bat',
    subTitle: 'By a whole first eleven',
    category: 'Collectibles',
    type: 'legendary',
    cost: 5000,
    left: 1,
    picture: 'store-bat',
  },
  {
    title: 'Team Scarf',
    subTitle: 'In your colours',
    category: 'Fan wear',
    type: 'common',
    cost: 120,
    left: 0,
    picture: 'store-scarf',
  },
];

/** In ms after the purchase. */
const deliverySteps = [
  ['Ordered', 0],
  ['Packed', 5 * hour],
  ['Shipped', 22 * hour],
  ['Out for delivery', 45 * hour],
  ['Delivered', 52 * hour],
] as const;

type Offer = RewardOffer & { id: number; reward_cost: number; coupons_left: number };

/** Sells promo codes and goods for Glimmo. */
export class RewardStore {
  readonly offers: readonly Offer[];
  private readonly redeemed = new Map<User, RedeemedReward[]>();

  constructor(private readonly world: World) {
    // Runs once per store, so ids and stock counts are shared by all users and last as long as the
    // store does.
    this.offers = products.map((product) => {
      // The `code` itself isn't copied to the offer, which tells only that it is a promo code.
      // Buyers get theirs through `redeem`.
      const { type, title, subTitle, category, cost, left, code } = product;
      const picture = (name: string) => world.file(`pictures/${name}.svg`);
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
          reward_image_small: picture(product.picture),
          reward_image_original: [picture(product.picture), picture('gift')],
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
    // The rewards are copied below, so the stored ones keep their delivery data without `status`.
    // A reward bought without an address has no `delivery_status` and gets no steps.
    const bought = this.redeemed.get(user) ?? [];
    return bought.map((reward) => ({
      ...reward,
      delivery_status: reward.delivery_status && {
        ...reward.delivery_status,
        status: this.deliveryStepsSince(Date.parse(reward.claimed_at ?? '')),
      },
    }));
  }

  /** Returns completed steps and the next one. The last step is shown only when it is completed. */
  private deliveryStepsSince(orderedAt: number) {
    const steps = deliverySteps.map(([name, after]) => {
      const at = orderedAt + after;
      const completed = at <= this.world.now();
      return { name, time: completed ? new Date(at).toISOString() : '', completed };
    });
    // Six hours after the order, 2 steps are done and max(2, min(3, 4)) shows 3, the last being
    // 'Shipped' without a time. After 46 hours, 4 are done and 4 are shown, so 'Delivered' stays
    // hidden. After 52 hours all 5 appear.
    const done = steps.filter(({ completed }) => completed).length;
    return steps.slice(0, Math.max(done, Math.min(done + 1, steps.length - 1)));
  }

  /** Takes the price, and gives a promo code or starts a delivery. */
  redeem(user: User, offer: Offer, address: Address | undefined, at = this.world.now()): void {
    const { title } = offer.data ?? {};
    // Charged first: if this throws, neither the stock nor the user's list has changed. A past
    // `at` dates the purchase back, and the delivery steps follow it.
    changeGlimmo(this.world, user, -offer.reward_cost, title, at);
    // Changes the offer that all users see. The reward copies the offer afterwards, so it records
    // the stock left after this purchase.
    offer.coupons_left--;
    const code = products.find((product) => product.title === title)?.code;
    // Stays undefined for products without a code, and spreading it below then adds no fields.
    const promo = code && this.world.promoCodes.award(user.id, code);
    const reward: RedeemedReward = {
      ...offer,
      claimed_at: new Date(at).toISOString(),
      ...(promo && {
        promo_code: promo.promo_code,
        promocode_description: promo.description,
        expiry_date: promo.expiry_date,
      }),
      ...(address && {
        delivery_address: address,
        delivery_status: {
          courier_service: 'Desh Courier',
          tracking_number: `DC${this.world.nextId()}`,
        },
      }),
    };
    this.redeemed.set(user, [reward, ...(this.redeemed.get(user) ?? [])]);
  }
}
