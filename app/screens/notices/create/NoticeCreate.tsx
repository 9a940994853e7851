/*
 * Runs the steps of writing a post in one stack and ties the shared draft to its own lifetime. The
 * first step reports a variant, which is stored here before the second step opens; that step reads
 * the draft from the store, so no params pass between them. The seed is made here and handed on
 * for the create call.
 */
import { useSeed, useUnmount } from '@/hooks';
import { __ } from '@/i18n';
import { createHeaderStackNavigator } from '@/Interface/Header';
import { useWizard } from '@/Interface/Wizard';
import type { ScreenProps } from '@/navigation';

import { hasEntries, noticeCreate } from './draft';
import { NoticeCreateDetails } from './NoticeCreateDetails';
import { NoticeCreateVariant } from './NoticeCreateVariant';

const Stack = createHeaderStackNavigator<{
  NoticeCreateVariant: undefined;
  NoticeCreateDetails: undefined;
}>();

/** Writing a post: to whom, then what. Opened for a group it has the second step only. */
export function NoticeCreate({ route }: ScreenProps<'NoticeCreate'>) {
  const { groupId } = route.params ?? {};
  const { clearValues, setVariant } = noticeCreate.useActions();
  const hasChanges = noticeCreate.useSelector(hasEntries);
  const isSending = noticeCreate.useSelector(({ isPublishing }) => isPublishing);
  const seed = useSeed();
  // The draft sits in the store, outside this component, so without this the next opening would
  // begin with the old text, group and units.
  useUnmount(clearValues);

  const { screenOptions } = useWizard({
    title: __('notices.create_wizard.modal_title'),
    question: __('notices.create_wizard.discard.title'),
    hasChanges,
    isSending,
  });

  return (
    <Stack.Navigator screenOptions={screenOptions}>
      {!groupId && (
        <Stack.Screen name="NoticeCreateVariant">
          {({ navigation: steps }) => (
            <NoticeCreateVariant
              onChoose={(variant) => {
                // Stored before moving on, because the next step picks its audience fields by the
                // variant. Going back and choosing the same one keeps the units; the other one
                // empties group and units.
                setVariant(variant);
                steps.navigate('NoticeCreateDetails');
              }}
            />
          )}
        </Stack.Screen>
      )}
      <Stack.Screen name="NoticeCreateDetails">
        {() => <NoticeCreateDetails seed={seed} lockedGroupId={groupId} />}
      </Stack.Screen>
    </Stack.Navigator>
  );
}
