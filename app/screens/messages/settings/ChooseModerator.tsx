import { useState } from 'react';

import { alreadyTold } from '@/api';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { Checkbox } from '@/Interface/Controls';
import { FormHeader } from '@/Interface/Header';
import { MainView, MainViewFlatList, MainViewListItem } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import { type ScreenProps, useLeave } from '@/navigation';
import { displayName, toggleItem } from '@/utils';

/** Who takes over a group chat from its last administrator. */
export function ChooseModerator({ route }: ScreenProps<'ChatSettingsChooseModerator'>) {
  const { users, action } = route.params;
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
          const isChosen = chosen.includes(item);
          const toggle = () => setChosen(toggleItem(chosen, item));
          return (
            <MainViewListItem
              leftComponent={<Avatar user={item} size={40} />}
              rightComponent={
                <Checkbox value={isChosen} aria-label={displayName(item)} onPress={toggle} />
              }
              onPress={toggle}
            >
              <Typography variant="Labels">{displayName(item)}</Typography>
            </MainViewListItem>
          );
        }}
      />
    </MainView>
  );
}
