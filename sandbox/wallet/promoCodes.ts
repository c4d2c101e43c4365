/*
 * Decides which promo codes a user sees, may apply and gets a discount from. The codes are shared
 * by all users: general ones exist from the start, and `offerFor` adds those of a match. What a
 * single user has done with a code is kept apart in `uses`. Applying, computing the discount and
 * counting the use are separate steps: `apply` marks a code, `discount` only calculates, and the
 * caller must call `redeem` to use one up.
 */
import type { PromoCodeEntry, PromoCodeRule } from '../../src/core/records/offers';
import { refuse } from '../http';
import { day } from '../time';
import type { World } from '../world';

declare module '../world' {
  interface World {
    readonly promoCodes: PromoCodes;
  }
}

interface Offer {
  code: string;
  title: string;
  description: string;
  /**
   * Uses that each user has from the start. With 0, the code is a prize: it is hidden and unusable
   * until `award` adds a use.
   */
  uses: number;
  color: string;
  rule: PromoCodeRule;
}

interface PromoCode extends Offer {
  id: number;
  /** Set if the code is for one match. It expires when the match starts. */
  match?: { readonly startsAt: number };
  /** For other codes: days from the start of the world until the code expires. */
  days?: number;
}

interface PromoLeague {
  id: number;
  league_type: string;
  entry_fee: number;
}

/**
 * `amount` is in rupees. `squads` are positions in the order in which the user's squads join a
 * league: 1 is the first.
 */
export interface Discount {
  amount: number;
  squads: readonly number[];
}

/** Codes with negative `days` have expired. */
const offers: (Offer & { days: number })[] = [
  {
    code: 'SUPER25',
    title: '25% off',
    description: '25% off your first squad in a Superstar league',
    uses: 5,
    days: 20,
    color: '#5956D6',
    rule: {
      type: 'league_type',
      league_type: 'pyramid',
      nThSquad: [1],
      discount_type: 'discount',
      discount: 25,
    },
  },
  {
    code: 'DUELFREE',
    title: 'Free duel',
    description: 'Your first squad in a head-to-head league plays for free',
    uses: 1,
    days: 7,
    color: '#E22EA6',
    rule: {
      type: 'league_type',
      league_type: 'head_to_head',
      discount_type: 'free',
      nThSquad: [1],
    },
  },
  {
    code: 'STAR49',
    title: '50% off ₹49',
    description: '50% off the ₹49 All Star leagues',
    uses: 3,
    days: 14,
    color: '#00A86B',
    rule: {
      type: 'league_type_entry_fee',
      league_type: 'all_star',
      entry_fee: 49,
      squad_position: 'any',
      discount_type: 'discount',
      discount: 50,
    },
  },
  {
    code: 'CHAMPION',
    title: 'Free All Star entry',
    description: 'You have won it: your first squad in an All Star league plays for free',
    uses: 0,
    days: 60,
    color: '#F08C28',
    rule: { type: 'league_type', league_type: 'all_star', discount_type: 'free', nThSquad: [1] },
  },
  {
    code: 'LASTYEAR',
    title: 'Free entry',
    description: 'This offer is over',
    uses: 1,
    days: -30,
    color: '#F08C28',
    rule: { type: 'league_type', league_type: 'pyramid', discount_type: 'free' },
  },
];

interface Match {
  readonly id: number;
  readonly startsAt: number;
  readonly record: { t1_short_name?: string; t2_short_name?: string };
  readonly leagues: readonly { readonly record: PromoLeague }[];
}

/** Codes for single leagues of a match. */
const matchOffers = [
  {
    code: 'HALF',
    color: '#5956D6',
    // The fee has to match exactly, because the texts of the offer mention it. A match without
    // such a league doesn't get the code.
    fits: ({ league_type, entry_fee }: PromoLeague) =>
      league_type === 'pyramid' && entry_fee === 149,
    title: '50% off',
    description: 'Your first squad in the ₹149 league costs half',
    rule: { discount_type: 'discount', discount: 50, nThSquad: [1], promoType: 'discount' },
  },
  {
    code: 'FREE',
    color: '#E22EA6',
    fits: ({ league_type, entry_fee }: PromoLeague) =>
      league_type === 'head_to_head' && entry_fee === 100,
    title: 'Free entry',
    description: 'Beat one rival without paying for it',
    rule: { discount_type: 'free', nThSquad: [1], promoType: 'n_free' },
  },
  {
    code: 'MORE',
    color: '#F08C28',
    fits: ({ league_type, entry_fee }: PromoLeague) =>
      league_type === 'pyramid' && entry_fee === 59,
    title: 'Join 1, get 2 free',
    description: 'Your second and third squad in the mega league play for free',
    rule: { discount_type: 'free', nThSquad: [2, 3], promoType: 'n+m_free' },
  },
] as const;

/**
 * The state of one code for one user.
 */
interface Use {
  isApplied: boolean;
  redeemed: number;
  /** Additional uses, won as a prize or bought in the reward store. */
  won: number;
  feedback?: 'LIKE' | 'DISLIKE';
}

export class PromoCodes {
  private readonly codes: PromoCode[];
  /**
   * Keys consist of the user id and the code id, such as `7/12`.
   */
  private readonly uses = new Map<string, Use>();

  constructor(private readonly world: World) {
    this.codes = offers.map((offer) => ({ ...offer, id: world.nextId() }));
  }

  /** Creates the codes of a match. */
  offerFor(match: Match): void {
    const { t1_short_name: home = '', t2_short_name: away = '' } = match.record;
    for (const { code, color, fits, title, description, rule } of matchOffers) {
      // Takes the first league that fits, so there is at most one code of each sort per call. Each
      // call adds to the list, so it should run once per match.
      const league = match.leagues.find(({ record }) => fits(record))?.record;
      if (!league) continue;
      this.codes.push({
        id: this.world.nextId(),
        code: `${code}${match.id}`,
        title,
        description: `${description}, ${home} vs ${away}`,
        uses: rule.nThSquad.length,
        color,
        match,
        rule: {
          ...rule,
          nThSquad: [...rule.nThSquad],
          type: 'league',
          league_id: league.id,
          match_id: match.id,
        },
      });
    }
  }

  /**
   * Creates the record on first access, even when a code is merely listed. Callers get the stored
   * object, so changing its fields is enough to save them.
   */
  private use(userId: number, { id }: PromoCode): Use {
    const key = `${userId}/${id}`;
    const use = this.uses.get(key) ?? { isApplied: false, redeemed: 0, won: 0 };
    this.uses.set(key, use);
    return use;
  }

  /**
   * The start of the match takes precedence. Other codes count from the start of the world, so -30
   * days is in the past from the beginning.
   */
  private expiryOf({ days = 0, match }: PromoCode): number {
    return match?.startsAt ?? this.world.startsAt + days * day;
  }

  private isOver(code: PromoCode): boolean {
    // A code is already over at the very moment of its expiry, so one for a match can't be used
    // once the match starts.
    return this.expiryOf(code) <= this.world.now();
  }

  private entry(userId: number, code: PromoCode) {
    const use = this.use(userId, code);
    const { title, description, color, rule } = code;
    return {
      id: code.id,
      promo_code: code.code,
      title,
      description,
      expiry_date: new Date(this.expiryOf(code)).toISOString(),
      is_applied: use.isApplied,
      redeemed_count: use.redeemed,
      redemption_count: code.uses + use.won,
      user_feedback: use.feedback,
      data: {
        ...rule,
        title,
        details: description,
        promoTitle: title,
        promoDescription: description,
        color,
      },
    } satisfies PromoCodeEntry;
  }

  /** Without expired codes, and without prizes that the user has not won. */
  listFor(userId: number): PromoCodeEntry[] {
    return this.codes
      .filter((code) => !this.isOver(code) && code.uses + this.use(userId, code).won > 0)
      .map((code) => this.entry(userId, code));
  }

  /** Adds one use of a code: a prize, or a purchase in the reward store. */
  award(userId: number, text: string) {
    // The code must exist and be written exactly as in the list; unlike `usable`, this ignores
    // neither case nor an unknown text. Expiry isn't checked either.
    const code = this.codes.find((other) => other.code === text)!;
    this.use(userId, code).won++;
    return this.entry(userId, code);
  }

  find(userId: number, text: string): PromoCodeEntry {
    return this.entry(userId, this.usable(userId, text));
  }

  /**
   * Shared by `find` and `apply`, so looking up a code and applying it are refused for the same
   * reasons. Text typed in lower case works, as all codes are in capitals.
   */
  private usable(userId: number, text: string): PromoCode {
    const code = this.codes.find((other) => other.code === text.toUpperCase());
    if (!code) return refuse(404, 'Promo Code Not Available', 'Nobody knows this promo code.');
    if (this.isOver(code)) return refuse(400, 'Promo Code Expired', 'This promo code has expired.');
    if (this.isUsedUp(userId, code)) {
      return refuse(400, 'Promo Code Used', 'You have used this promo code as often as it allows.');
    }
    return code;
  }

  private isUsedUp(userId: number, code: PromoCode): boolean {
    const { redeemed, won } = this.use(userId, code);
    // For a prize that was not won, this compares 0 with 0, so the code counts as used up.
    return redeemed >= code.uses + won;
  }

  /** Only one code is applied at a time. */
  apply(userId: number, text: string, league: Partial<PromoLeague>): PromoCodeEntry {
    const code = this.usable(userId, text);
    if (!appliesTo(code.rule, league)) {
      return refuse(400, 'Promo Code Not Available', 'This promo code is for other leagues.');
    }
    // Runs after all checks, so a refused code leaves the one applied before in place. Going
    // through every code clears the old mark and sets the new one in one pass.
    for (const other of this.codes) this.use(userId, other).isApplied = other === code;
    return this.entry(userId, code);
  }

  removeApplied(userId: number, id: number): void {
    this.use(userId, this.withId(id)).isApplied = false;
  }

  rate(userId: number, id: number, feedback: Use['feedback']): void {
    this.use(userId, this.withId(id)).feedback = feedback;
  }

  private withId(id: number): PromoCode {
    const code = this.codes.find((other) => other.id === id);
    return code ?? refuse(404, 'Promo Code Not Available', 'Nobody knows this promo code.');
  }

  /**
   * Undefined if the code does not apply. `nextSquad` is the position of the user's next squad in
   * the league.
   */
  discount(
    userId: number,
    id: number,
    league: PromoLeague,
    nextSquad: number,
  ): Discount | undefined {
    const code = this.withId(id);
    // Checked again, since a code may have expired or been used up after it was applied.
    // `isApplied` is not consulted here: the id passed by the caller decides.
    if (this.isOver(code) || this.isUsedUp(userId, code) || !appliesTo(code.rule, league))
      return undefined;
    // A free entry is treated as a discount of 100%.
    const { nThSquad = [], squad_position, discount_type, discount = 0 } = code.rule;
    const share = discount_type === 'free' ? 100 : discount;
    // The amount isn't rounded: 50% of 149 is 74.5. Rules with fixed positions return them
    // unchanged, even if `nextSquad` is not among them, so the caller has to compare. A rule for
    // any position returns just the next squad, so STAR49 gives 24.5 for squad 4 if that comes
    // next.
    return {
      amount: (league.entry_fee * share) / 100,
      squads: nThSquad.length === 0 && squad_position === 'any' ? [nextSquad] : nThSquad,
    };
  }

  /** Counts one use. The code stays applied for the remaining ones. */
  redeem(userId: number, id: number): void {
    // Checks neither expiry nor remaining uses, so `discount` should have accepted the code first.
    this.use(userId, this.withId(id)).redeemed++;
  }
}

/**
 * The league may be incomplete when a code is applied. Rules for a single league need only its id;
 * the others need the league type, and a missing fee counts as 0.
 */
function appliesTo(rule: PromoCodeRule, league: Partial<PromoLeague>): boolean {
  const { entry_fee: fee = 0 } = league;
  if (rule.type === 'league') return rule.league_id === league.id;
  if (rule.league_type !== league.league_type) return false;
  if (rule.type === 'league_type_entry_fee') return rule.entry_fee === fee;
  // The limit itself is included: a rule with 49 accepts a fee of 49. Without a limit, any fee
  // from 0 passes.
  if (rule.type === 'league_type_entry_fee_above') return fee >= (rule.entry_fee ?? 0);
  return true;
}
