/*
 * Lets the viewer edit the custom fields that a unit keeps about a member. The screen loads the
 * member as seen in that unit and hands them to the editor, which holds only what was typed, apart
 * from the stored values. Saving sends those changes alone and then clears what was sent, while
 * leaving with unsaved changes asks first.
 */
import type { CustomFieldName, MemberProfileRecord } from '@protocol';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { alreadyTold, runAction, serverClient } from '@/api';
import { useProcessing } from '@/hooks';
import { __, __markup, escapeMarkup } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { FormTextInput } from '@/Interface/Form';
import { StackHeader, StackHeaderAction } from '@/Interface/Header';
import { Loading } from '@/Interface/Loading';
import { MainView, MainViewScroll } from '@/Interface/MainView';
import { ConfirmChanges } from '@/Interface/Overlays';
import { LiveRecord, NotFound } from '@/Interface/States';
import { TypographyMarkup } from '@/Interface/Typography';
import { type ScreenProps, useCancel, useLeave } from '@/navigation';
import { displayName } from '@/utils';

import { useMember } from '../useMember';
import { supportedFields } from './supportedFields';

/** What a unit keeps about one of its members, such as a number. */
export function MemberCustomFields({ route }: ScreenProps<'MemberCustomFields'>) {
  // CustomFieldsLink passes the person as _id, which stands in when there is no userId.
  const { _id, userId = _id, unitId } = route.params ?? {};
  const record = useMember(userId, unitId);
  // Without teamDetails there is no unit whose fields could be edited. This flag also decides who
  // draws the header: the editor brings its own with a save action, and otherwise the plain one
  // above gives a way back.
  const isShown = !!record[0]?.teamDetails;
  return (
    <MainView>
      {!isShown && (
        <StackHeader
          alwaysShowTitle
          title={__('units.members.custom_fields.screen_title')}
          leftComponent="Back"
        />
      )}
      <LiveRecord
        record={record}
        refusal={__('units.details.error.general.title')}
        Placeholder={Loading}
      >
        {(member) => (isShown ? <Editor member={member} /> : <NotFound />)}
      </LiveRecord>
    </MainView>
  );
}

// The screen draws its own header in either case, so the navigator's would be a second one.
MemberCustomFields.navigationOptions = { headerShown: false };

type Values = Partial<Record<CustomFieldName, string>>;

function Editor({ member }: { member: MemberProfileRecord }) {
  const { _id: forUserId, teamDetails: unit, customFields, customFieldConfigs } = member;
  const { _id: unitId = '', name: team = '' } = unit ?? {};
  // customFields has entries by unit, and an entry's _id is that of the unit, not of the person.
  // No entry means nothing is stored yet.
  const stored: Values = customFields?.find(({ _id }) => _id === unitId) ?? {};
  // Holds typed fields only. An input shows the change, else the stored value, else an empty text.
  // Clearing a stored '12' leaves '' here, which ?? lets through, so the input stays empty and the
  // '' is sent. Typing '12' again still counts as a change.
  const [changes, setChanges] = useState<Values>({});
  const [isSending, run] = useProcessing();
  const leave = useLeave();
  const hasChanges = Object.keys(changes).length > 0;

  const save = (andThen?: () => void) =>
    void run(async () => {
      // Here changes is what it was when save was pressed, and the filter below compares with that
      // same object. If '12' was sent and the input has since become '123', the values differ and
      // '123' stays; a field still at '12' is dropped.
      const fields = Object.entries(changes).map(([field, value]) => ({ field, value }));
      await runAction({
        call: () =>
          serverClient.call('v2:users.updateCustomField', { forUserId, teamIds: [unitId], fields }),
        success: __('units.members.custom_fields.save_success'),
        error: __('units.members.custom_fields.save_error'),
      });
      // What was typed meanwhile is still to be saved.
      setChanges((now) =>
        Object.fromEntries(
          Object.entries(now).filter(
            ([field, value]) => value !== changes[field as CustomFieldName],
          ),
        ),
      );
      // Comes after the awaited call, so a rejection skips it and the editor stays open with its
      // changes.
      andThen?.();
    }, alreadyTold);

  const onCancel = () =>
    hasChanges ? ConfirmChanges({ onBack: leave, onSave: () => save(leave) }) : leave();
  const cancelling = useCancel({ hasChanges, isSending, onCancel });

  return (
    <>
      <StackHeader
        alwaysShowTitle
        title={__('units.members.custom_fields.screen_title')}
        subtitle={__('units.members.custom_fields.subtitle', { user: displayName(member), team })}
        leftComponent="Back"
        backAction={cancelling.onPress}
        rightComponent={
          <StackHeaderAction
            bold
            disabled={!hasChanges}
            processing={isSending}
            onPress={() => save()}
          >
            {__('system.save')}
          </StackHeaderAction>
        }
      />
      <MainViewScroll keyboardShouldPersistTaps="handled">
        <TipBubble variant="Informative" icon="Info" header={__('system.info')} style={styles.tip}>
          <TypographyMarkup tags={{ main: { variant: 'Description' } }}>
            {__markup('units.members.custom_fields.tip', { team: escapeMarkup(team) })}
          </TypographyMarkup>
        </TipBubble>
        {supportedFields(customFieldConfigs ?? []).map(({ field, title, placeholder }) => (
          <FormTextInput
            key={field}
            margin="Small"
            label={title}
            placeholder={placeholder}
            value={changes[field] ?? stored[field] ?? ''}
            onChangeText={(text) => setChanges((earlier) => ({ ...earlier, [field]: text }))}
          />
        ))}
      </MainViewScroll>
    </>
  );
}

const styles = StyleSheet.create({ tip: { margin: 16 } });
