/*
 * Puts the shared terms question into registration as step 4. Agreeing saves the consent together
 * with the device's language, and Notification opens only once that has succeeded.
 */
import { deviceLanguage } from '@/i18n';
import { Navigate, type ScreenProps } from '@/navigation';

import { useStepTracking } from '../kit/tracking';
import { TermsQuestion } from '../terms/TermsQuestion';
import { saveStep, stepOptions } from './steps';

export function Terms({ navigation }: ScreenProps<'Terms'>) {
  useStepTracking('Terms');

  async function agree() {
    await saveStep({ locale: deviceLanguage, agreed: true });
    await Navigate.immediate('Notification', {}, navigation);
  }

  return <TermsQuestion onAgree={agree} />;
}

Terms.navigationOptions = () => stepOptions(4);
