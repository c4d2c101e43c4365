/** Numbers are sorted before strings, and missing values come last. */
type Value = number | string | null | undefined;

const typeOrder = (value: Value): number => {
  if (typeof value === 'number' && !Number.isNaN(value)) return 0;
  return typeof value === 'string' ? 1 : 2;
};

function compare(a: Value, b: Value): number {
  const difference = typeOrder(a) - typeOrder(b);
  if (difference !== 0 || typeOrder(a) === 2) return difference;
  if (a === b) return 0;
  return a! < b! ? -1 : 1;
}

/** Returns a sorted copy. Equal items keep their order. */
export function orderBy<Item>(
  list: readonly Item[],
  valueOf: (item: Item) => Value,
  descending = false,
): Item[] {
  const direction = descending ? -1 : 1;
  return list
    .map((item) => ({ item, value: valueOf(item) }))
    .sort((a, b) => direction * compare(a.value, b.value))
    .map(({ item }) => item);
}

/** Keeps the order of the items. Leaves out items without a key. */
export function groupBy<Item>(
  list: readonly Item[],
  keyOf: (item: Item) => string | undefined,
): Record<string, Item[]> {
  const groups = new Map<string, Item[]>();
  for (const item of list) {
    const key = keyOf(item);
    if (!key) continue;
    const group = groups.get(key);
    if (group) group.push(item);
    else groups.set(key, [item]);
  }
  return Object.fromEntries(groups);
}

/** Servers send numbers as strings, too. Returns NaN for others, such as "unlimited". */
export const toNumber = (value: number | string | null | undefined): number =>
  value === null || value === '' ? NaN : Number(value);

/** Like `toNumber`, but returns 0 instead of NaN, for sums. */
export const orZero = (value: number | string | null | undefined): number => toNumber(value) || 0;

/** Keeps the position of the first item with a key, but the value of the last one. */
export const uniqueBy = <Item>(
  list: readonly Item[],
  keyOf: (item: Item, index: number) => unknown,
): Item[] => [...new Map(list.map((item, index) => [keyOf(item, index), item])).values()];

export function shuffled<Item>(items: readonly Item[], random = Math.random): Item[] {
  const order = [...items];
  for (let index = order.length - 1; index > 0; index--) {
    const other = Math.floor(random() * (index + 1));
    [order[index], order[other]] = [order[other]!, order[index]!];
  }
  return order;
}
