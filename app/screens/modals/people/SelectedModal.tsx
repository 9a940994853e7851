/*
 * Shows people selected elsewhere and, where the caller listens, lets them be taken out.
 * `SelectedModal` is the route and keeps the shown selection in its own params;
 * `SelectedPeopleScreen` has the layout and works from props alone, so it can also be used without
 * that route.
 */
import { __ } from '@/i18n';
import { StackHeader, StackHeaderAction } from '@/Interface/Header';
import type { SelectedPerson } from '@/Interface/ListItem';
import { MainView, useOwnScrollValue } from '@/Interface/MainView';
import { SelectedPeople } from '@/Interface/People';
import { type ScreenProps, useLeave } from '@/navigation';

declare module '@/navigation/routes' {
  interface DeclaredRoutes {
    SelectedModal: {
      /** Says for what they are selected. */
      title?: string;
      selected?: SelectedPerson[];
      /** Told of each person who is taken out. Without it nobody can be. */
      onChange?: (person: SelectedPerson) => void;
    };
  }
}

/** The people whom another screen has selected. */
export function SelectedModal({ route, navigation }: ScreenProps<'SelectedModal'>) {
  // A route opened without a selection shows an empty list.
  const { title = __('system.selected_people'), selected = [], onChange } = route.params;

  // The caller is told first, then the params get a filtered copy. Both are needed: the modal
  // draws from its params and would otherwise go on showing the person, and `filter` leaves the
  // array that was passed in unchanged.
  function remove(person: SelectedPerson) {
    onChange?.(person);
    navigation.setParams({ selected: selected.filter(({ _id }) => _id !== person._id) });
  }

  return <SelectedPeopleScreen title={title} selected={selected} onRemove={onChange && remove} />;
}

interface SelectedPeopleScreenProps {
  title: string;
  selected: readonly SelectedPerson[];
  onRemove?: (person: SelectedPerson) => void;
}

export function SelectedPeopleScreen({ title, selected, onRemove }: SelectedPeopleScreenProps) {
  const animatedValue = useOwnScrollValue();
  const leave = useLeave();
  return (
    <MainView>
      <StackHeader
        title={title}
        alwaysShowTitle
        border
        animatedValue={animatedValue}
        rightComponent={<StackHeaderAction onPress={leave}>{__('system.close')}</StackHeaderAction>}
      />
      <SelectedPeople people={selected} onRemove={onRemove} animatedValue={animatedValue} />
    </MainView>
  );
}
