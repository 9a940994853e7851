import { __ } from '@/i18n';
import { StackHeader, StackHeaderAction } from '@/Interface/Header';
import { SelectedModalItem, type SelectedPerson } from '@/Interface/ListItem';
import { MainView, MainViewFlatList, rowKey, useOwnScrollValue } from '@/Interface/MainView';
import { type ScreenProps, useLeave } from '@/navigation';

declare module '@/navigation/routes' {
  interface DeclaredRoutes {
    SelectedModal: {
      selected?: SelectedPerson[];
      /** Told of each person who is taken out. Without it nobody can be. */
      onChange?: (person: SelectedPerson) => void;
    };
  }
}

/** The people whom another screen has selected. */
export function SelectedModal({ route, navigation }: ScreenProps<'SelectedModal'>) {
  const { selected = [], onChange } = route.params;
  const animatedValue = useOwnScrollValue();
  const leave = useLeave();

  function remove(person: SelectedPerson) {
    onChange?.(person);
    navigation.setParams({ selected: selected.filter(({ _id }) => _id !== person._id) });
  }

  return (
    <MainView>
      <StackHeader
        title={__('system.selected_people')}
        alwaysShowTitle
        border
        animatedValue={animatedValue}
        rightComponent={<StackHeaderAction onPress={leave}>{__('system.close')}</StackHeaderAction>}
      />
      <MainViewFlatList
        skipHeader
        animatedValue={animatedValue}
        data={selected}
        keyExtractor={rowKey}
        renderItem={({ item, index }) => (
          <SelectedModalItem
            {...item}
            first={index === 0}
            last={index === selected.length - 1}
            onPress={onChange && (() => remove(item))}
          />
        )}
      />
    </MainView>
  );
}
