import { useStep } from '@/Interface/Composed';
import { useMount } from '@/hooks';

type Chosen = string | { _id: string };

const idOf = (one: Chosen) => (typeof one === 'string' ? one : one._id);

/** What is chosen on a step. Its header sends it, once there is something to send. */
export function useChoice<One extends Chosen>({
  isMultiple,
  initial = [],
  scrollable,
}: {
  isMultiple: boolean;
  initial?: One[];
  /** False for a list that scrolls by itself. */
  scrollable: boolean;
}) {
  const { params, navigation } = useStep();
  const selected = (params.selected ?? initial) as One[];
  const select = (next: One[]) =>
    navigation.setParams({ selected: next, valid: next.length > 0, scrollable });
  useMount(() => select(initial));

  const isSelected = (one: Chosen) => selected.some((other) => idOf(other) === idOf(one));
  function toggle(one: One) {
    if (!isMultiple) return select([one]);
    const others = selected.filter((other) => idOf(other) !== idOf(one));
    select(isSelected(one) ? others : [...others, one]);
  }
  return { selected, isSelected, toggle };
}
