import { StyleSheet } from 'react-native';

import { useMethod } from '@/api';
import { __ } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { RowValue } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { Loading } from '@/Interface/Loading';
import { MainViewScroll } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import { WIZARD_FOOTER_HEIGHT, WizardStep } from '@/Interface/Wizard';

import { SettingChoice } from '../frame/rows';
import { groupCreate } from './draft';

/** The second step: what the group can be used for, as far as its organisation offers it. */
export function GroupCreateVariant({ onNext }: { onNext: () => void }) {
  const { organization, features } = groupCreate.useSelector();
  const { toggleFeature } = groupCreate.useActions();
  const { result, err } = useMethod('v2:accounts.details', { accountId: organization?._id });
  const { featureEventsEnabled, featureRequestsEnabled } = result ?? {};

  return (
    <WizardStep steps={[2, 3]} onActionPress={onNext}>
      {(scrolling) =>
        result || err ? (
          <MainViewScroll {...scrolling} contentContainerStyle={styles.form}>
            {featureEventsEnabled && featureRequestsEnabled && (
              <TipBubble
                variant="Informative"
                icon="Idea"
                header={__('groups.settings.features.title')}
                style={styles.tip}
              >
                {__('groups.create_wizard.variant.tip')}
              </TipBubble>
            )}
            {featureEventsEnabled && (
              <SettingChoice
                leftComponent={<Icons.Calendar />}
                title={__('nav.events')}
                value={features.includes('EVENTS')}
                onChange={() => toggleFeature('EVENTS')}
              >
                <Typography variant="DescriptionBold" color="SecondaryGrey">
                  {__('groups.create_wizard.variant.events_description')}
                </Typography>
                <RowValue>{__('groups.create_wizard.variant.events_details')}</RowValue>
              </SettingChoice>
            )}
            {featureRequestsEnabled && (
              <SettingChoice
                leftComponent={<Icons.Wave />}
                title={__('system.requests')}
                value={features.includes('TASK_SHARING')}
                onChange={() => toggleFeature('TASK_SHARING')}
              >
                <Typography variant="DescriptionBold" color="SecondaryGrey">
                  {__('groups.create_wizard.variant.requests_description')}
                </Typography>
                <RowValue>{__('groups.create_wizard.variant.requests_details')}</RowValue>
              </SettingChoice>
            )}
          </MainViewScroll>
        ) : (
          <Loading />
        )
      }
    </WizardStep>
  );
}

const styles = StyleSheet.create({
  form: { paddingBottom: WIZARD_FOOTER_HEIGHT },
  tip: { margin: 16 },
});
