import { StyleSheet, View } from 'react-native';

import { useMethod } from '@/api';
import { useEqualEffect } from '@/hooks';
import { __ } from '@/i18n';
import { TalkBubble } from '@/Interface/Bubbles';
import { FormItemFailed, FormItemLoading } from '@/Interface/Form';
import { Picture } from '@/Interface/Illustrations';
import { MainView, PrioritizedDivider } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import { WIZARD_FOOTER_HEIGHT } from '@/Interface/Wizard';

import { EventFormGroup } from '../form/EventFormGroup';
import type { EventFormProps } from '../form/useEventForm';
import { gatheringFriends } from './gatheringFriends';
import { NextButton } from './NextButton';

interface EventCreateGroupsProps extends EventFormProps {
  /** Chosen for the person as soon as it is known that they may publish there. */
  wantedGroupId?: string;
  onNext: () => void;
}

/** The first step: in which groups? */
export function EventCreateGroups({ event, wantedGroupId, onNext }: EventCreateGroupsProps) {
  const { result, err, fetch } = useMethod('v2:groups.listForNewEvents', { pageSize: 999 });
  const wanted = result?.items.find(({ _id }) => _id === wantedGroupId);
  useEqualEffect(() => {
    if (wanted) event.change({ groups: [wanted] });
  }, [wanted]);

  const next = () => event.check(['groups']).length === 0 && onNext();
  const label = __('groups.action_sheet.sections.group');
  return (
    <MainView>
      <PrioritizedDivider
        priority="Lower"
        minUpperComponentHeight={240}
        upperComponent={
          <View style={styles.decor}>
            <TalkBubble style={styles.tip}>
              <Typography>{__('events.create_wizard.group_and_organizer_tip')}</Typography>
            </TalkBubble>
            <View style={styles.drawing}>
              <Picture drawing={gatheringFriends} width="100%" height="100%" />
            </View>
          </View>
        }
        lowerComponent={
          <View style={styles.field}>
            {err ? (
              <FormItemFailed label={label} onRetry={fetch} />
            ) : result ? (
              <EventFormGroup event={event} offered={result.items} />
            ) : (
              <FormItemLoading label={label} />
            )}
          </View>
        }
      />
      <NextButton steps={[1, 4]} onPress={next} />
    </MainView>
  );
}

const styles = StyleSheet.create({
  decor: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, paddingTop: 16 },
  tip: { width: 260, flexShrink: 0 },
  drawing: { flex: 1, width: '85%', maxHeight: 260 },
  field: { paddingBottom: WIZARD_FOOTER_HEIGHT + 8 },
});
