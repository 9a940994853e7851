import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { useUnmount } from '@/hooks';
import { __ } from '@/i18n';
import { type NavigatorHeaderProps, StackHeaderAction, StackHeaderComp } from '@/Interface/Header';
import { ConfirmChanges } from '@/Interface/Table';
import { type ScreenProps, useBackQuestion, useLeave } from '@/navigation';

import { hasEntries, noticeCreate } from './draft';
import { NoticeCreateDetails } from './NoticeCreateDetails';
import { NoticeCreateVariant } from './NoticeCreateVariant';

const Stack = createNativeStackNavigator<{
  NoticeCreateVariant: undefined;
  NoticeCreateDetails: undefined;
}>();

/** Writing a post: to whom, then what. Opened for a group it has the second step only. */
export function NoticeCreate({ route }: ScreenProps<'NoticeCreate'>) {
  const { groupId } = route.params ?? {};
  const { clearValues, setVariant } = noticeCreate.useActions();
  const hasDraft = noticeCreate.useSelector(hasEntries);
  const leave = useLeave();
  useUnmount(clearValues);

  function cancel() {
    if (!hasDraft) return leave();
    ConfirmChanges({
      onBack: leave,
      labels: {
        title: __('notices.create_wizard.discard.title'),
        body: __('notices.create_wizard.discard.body'),
        cancel: __('notices.create_wizard.discard.action'),
      },
    });
  }
  useBackQuestion(hasDraft, cancel);

  const screenOptions = {
    header: (props: NavigatorHeaderProps) => <StackHeaderComp {...props} isModal />,
    title: __('notices.create_wizard.modal_title'),
    alwaysShowTitle: true,
    headerRight: () => (
      <StackHeaderAction bold onPress={cancel}>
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
