import type { ScrollValue } from '@/Interface/Header';
import { SelectedModalItem, type SelectedPerson } from '@/Interface/ListItem';
import { MainViewFlatList, rowKey } from '@/Interface/MainView';

interface SelectedPeopleProps<Selected> {
  people: readonly Selected[];
  /** Without it nobody can be taken out. */
  onRemove?: (person: Selected) => void;
  /** Who stays whatever is pressed. */
  isFixed?: (person: Selected) => boolean;
  animatedValue?: ScrollValue;
}

/** The people who have been chosen, each with a button that takes them out again. */
export const SelectedPeople = <Selected extends SelectedPerson>({
  people,
  onRemove,
  isFixed,
  animatedValue,
}: SelectedPeopleProps<Selected>) => (
  <MainViewFlatList
    skipHeader
    animatedValue={animatedValue}
    data={people}
    keyExtractor={rowKey}
    renderItem={({ item, index }) => (
      <SelectedModalItem
        {...item}
        first={index === 0}
        last={index === people.length - 1}
        onPress={onRemove && !isFixed?.(item) ? () => onRemove(item) : undefined}
      />
    )}
  />
);
