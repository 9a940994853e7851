import { useUnmount } from '@/hooks';
import { __ } from '@/i18n';
import { createHeaderStackNavigator, StackHeaderAction } from '@/Interface/Header';
import { ConfirmChanges } from '@/Interface/Table';
import { type ScreenProps, useCancel, useLeave } from '@/navigation';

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
  const leave = useLeave();
  useUnmount(clearValues);

  function onCancel() {
    if (!hasChanges) return leave();
    ConfirmChanges({
      onBack: leave,
      labels: {
        title: __('notices.create_wizard.discard.title'),
        body: __('notices.create_wizard.discard.body'),
        cancel: __('notices.create_wizard.discard.action'),
      },
    });
  }
  const cancelling = useCancel({ hasChanges, isSending, onCancel });

  const screenOptions = {
    title: __('notices.create_wizard.modal_title'),
    alwaysShowTitle: true,
    rightComponent: () => (
      <StackHeaderAction bold {...cancelling}>
        {__('system.cancel')}
      </StackHeaderAction>
    ),
  };

  return (
    <Stack.Navigator screenOptions={screenOptions}>
      {!groupId && (
        <Stack.Screen name="NoticeCreateVariant">
          {({ navigation: steps }) => (
            <NoticeCreateVariant
              onChoose={(variant) => {
                setVariant(variant);
                steps.navigate('NoticeCreateDetails');
              }}
            />
          )}
        </Stack.Screen>
      )}
      <Stack.Screen name="NoticeCreateDetails">
        {() => <NoticeCreateDetails lockedGroupId={groupId} />}
      </Stack.Screen>
    </Stack.Navigator>
  );
}
