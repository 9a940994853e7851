/*
 * Lets the person switch on what the group will be used for, limited to what the chosen
 * organisation offers. The organisation's id comes from the draft, its details are fetched, and
 * the loaded flags decide which choices appear. Each choice reads and toggles the list of features
 * in the same draft. Next needs no feature to be switched on.
 */
import type { MethodResult } from '@protocol';
import { StyleSheet } from 'react-native';

import { useMethod } from '@/api';
import { __ } from '@/i18n';
import { RowValue } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { MainViewScroll } from '@/Interface/MainView';
import { LoadedRecord } from '@/Interface/States';
import { Typography } from '@/Interface/Typography';
import { WIZARD_FOOTER_HEIGHT, WizardStep } from '@/Interface/Wizard';

import { NoFeatures, SettingChoice, SettingTip } from '../frame/rows';
import { groupCreate } from './draft';

/** The second step: what the group can be used for, as far as its organisation offers it. */
export function GroupCreateVariant({ onNext }: { onNext: () => void }) {
  const organization = groupCreate.useSelector((draft) => draft.organization);
  // The first step stores an organisation before it moves on, so the id is there when this screen
  // is reached in order.
  const answer = useMethod('v2:accounts.details', { accountId: organization?._id });

  return (
    <WizardStep steps={[2, 3]} onActionPress={onNext}>
      {(scrolling) => (
        <LoadedRecord answer={answer}>
          {(offers) => (
            <MainViewScroll {...scrolling} contentContainerStyle={styles.form}>
              <Features {...offers} />
            </MainViewScroll>
          )}
        </LoadedRecord>
      )}
    </WizardStep>
  );
}

/**
 * Just the two flags that decide what is shown, though the whole answer is spread into the
 * component.
 */
type Offers = Pick<
  MethodResult<'v2:accounts.details'>,
  'featureEventsEnabled' | 'featureRequestsEnabled'
>;

/**
 * With both offers the tip and two choices appear, with one offer that choice alone, and with none
 * the notice that there are no features. The tip is left out for a single offer.
 */
function Features({ featureEventsEnabled, featureRequestsEnabled }: Offers) {
  const { features } = groupCreate.useSelector();
  // Adds the feature if it is absent and removes it if it is there. The names differ between the
  // two sides: the offer featureRequestsEnabled belongs to the feature TASK_SHARING.
  const { toggleFeature } = groupCreate.useActions();
  return (
    <>
      {featureEventsEnabled && featureRequestsEnabled && (
        <SettingTip header={__('groups.settings.features.title')}>
          {__('groups.create_wizard.variant.tip')}
        </SettingTip>
      )}
      {!featureEventsEnabled && !featureRequestsEnabled && <NoFeatures />}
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
    </>
  );
}

/**
 * Keeps the last choice from ending up behind the footer of the wizard.
 */
const styles = StyleSheet.create({ form: { paddingBottom: WIZARD_FOOTER_HEIGHT } });
