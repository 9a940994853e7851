/** Takes an item out of a list, or puts it at the end if it is not there. */
export const toggleItem = <Item>(items: readonly Item[], item: Item) =>
  items.includes(item) ? items.filter((other) => other !== item) : [...items, item];

/** The same for records, which are known by their id. */
export function toggleRecord<Item extends { _id: string }>(records: readonly Item[], record: Item) {
  const others = records.filter(({ _id }) => _id !== record._id);
  return others.length < records.length ? others : [...records, record];
}
