/*
 * Shows the people it is given as a checklist and hands the ticked ones to the action that came
 * with them in the route params. The screen knows nothing of threads: leaveChat supplies both, and
 * its action closes the modal itself once it has succeeded. Only cancelling leaves from here.
 */
import { useState } from 'react';

import { alreadyTold } from '@/api';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { Checkbox } from '@/Interface/Controls';
import { FormHeader } from '@/Interface/Header';
import { ListUserItem } from '@/Interface/ListItem';
import { MainView, MainViewFlatList } from '@/Interface/MainView';
import { type ScreenProps, useLeave } from '@/navigation';
import { toggleItem } from '@/utils';

/** Who takes over a group chat from its last administrator. */
export function ChooseModerator({ route }: ScreenProps<'ChatSettingsChooseModerator'>) {
  const { users, action } = route.params;
  // An empty choice disables the confirm button, also after the last tick is taken away again, so
  // the action does not start without a successor.
  const [chosen, setChosen] = useState<typeof users>([]);
  const [processing, run] = useProcessing();
  const leave = useLeave();

  return (
    <MainView>
      <FormHeader
        title={__('messages.group.settings.choose_new_moderator')}
        border
        cancelling={{ onPress: leave }}
        action={__('system.ok')}
        disabled={chosen.length === 0}
        processing={processing}
        onAction={() => void run(() => action(chosen), alreadyTold)}
      />
      <MainViewFlatList
        skipHeader
        data={users}
        extraData={chosen}
        keyExtractor={({ _id }) => _id}
        renderItem={({ item }) => {
          // Compares by identity, which works because the chosen items are taken from users
          // itself. extraData is what makes the list redraw its rows when only the choice has
          // changed.
          const isChosen = chosen.includes(item);
          return (
            <ListUserItem
              variant="Table"
              role="checkbox"
              aria-checked={isChosen}
              user={item}
              rightComponent={<Checkbox aria-hidden value={isChosen} />}
              onPress={() => setChosen(toggleItem(chosen, item))}
            />
          );
        }}
      />
    </MainView>
  );
}
