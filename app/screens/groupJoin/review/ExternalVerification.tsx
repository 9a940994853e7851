import { useEffect, useEffectEvent } from 'react';

import { useSelector } from '@/core/store';
import { __ } from '@/i18n';
import { createHeaderStackNavigator } from '@/Interface/Header';
import { useBackQuestion, useLeave } from '@/navigation';

import { ReviewChanges } from './ReviewChanges';
import { ReviewGroups } from './ReviewGroups';
import { ReviewWelcome } from './ReviewWelcome';

const Stack = createHeaderStackNavigator<{
  ExternalVerificationWelcome: undefined;
  ExternalVerificationReview: undefined;
  ExternalVerificationReviewGroups: undefined;
}>();

const stay = () => undefined;

/**
 * Some of the person's groups have come to ask for a proven identity. There is no way around it:
 * it closes once the person has proven theirs or left those groups.
 */
export function ExternalVerification() {
  const groups = useSelector(({ badges }) => badges.userVerifications.idPorten);
  const isDue = groups.length > 0;
  useBackQuestion(isDue, stay);
  const leave = useEffectEvent(useLeave());
  // Also at once: the demand may have been withdrawn while the screen was on its way.
  useEffect(() => {
    if (!isDue) leave();
  }, [isDue]);

  return (
    <Stack.Navigator screenOptions={{ alwaysShowTitle: true }}>
      <Stack.Screen name="ExternalVerificationWelcome" options={{ headerShown: false }}>
        {({ navigation }) => (
          <ReviewWelcome onNext={() => navigation.navigate('ExternalVerificationReview')} />
        )}
      </Stack.Screen>
      <Stack.Screen
        name="ExternalVerificationReview"
        options={{ title: __('system.action_required') }}
      >
        {({ navigation }) => (
          <ReviewChanges
            groups={groups}
            onShowAll={() => navigation.navigate('ExternalVerificationReviewGroups')}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name="ExternalVerificationReviewGroups" options={{ title: __('nav.groups') }}>
        {() => <ReviewGroups groups={groups} />}
      </Stack.Screen>
    </Stack.Navigator>
  );
}

ExternalVerification.navigationOptions = { headerShown: false, gestureEnabled: false };
