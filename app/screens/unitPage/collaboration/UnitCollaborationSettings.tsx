/*
 * Shows a modal of two screens, where the privacy of a unit's members and its membership terms are
 * set. Both values live in the outer component, so they outlast moves between the two screens and
 * are lost when it unmounts. The unit is loaded first, and a plain view stands in for the
 * navigator until it is there. The general screen shows the values and leads to the visibility
 * screen, which writes its choice straight back to the shared state.
 */
import type { UnitRecord } from '@protocol';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useMethod } from '@/api';
import { NativeAlert } from '@/core/store';
import { __, __markup } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import {
  FormItemCheckbox,
  FormItemChoice,
  FormItemLongText,
  FormLabel,
  RowValue,
} from '@/Interface/Form';
import { createHeaderStackNavigator, StackHeader, StackHeaderAction } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { ListUserItem } from '@/Interface/ListItem';
import { Loading } from '@/Interface/Loading';
import { MainView, MainViewList } from '@/Interface/MainView';
import { LiveRecord } from '@/Interface/States';
import { Typography, TypographyMarkup } from '@/Interface/Typography';
import { type ScreenProps, useLeave } from '@/navigation';
import { useUnit } from '@/screens/units';

/**
 * Neither screen takes route params, because the values reach them as props through the render
 * functions below.
 */
const Stack = createHeaderStackNavigator<{ General: undefined; Visibility: undefined }>();

/** A draft of how a unit could set its part in all groups at once. It keeps nothing yet. */
export function UnitCollaborationSettings({ route }: ScreenProps<'UnitCollaborationSettings'>) {
  const record = useUnit(route.params._id);
  const [unit] = record;
  // Visible members and empty terms are the starting values whatever the unit holds, since neither
  // is read from the record.
  const [isVisible, setVisible] = useState(true);
  const [terms, setTerms] = useState('');
  const leave = useLeave();
  // Both the waiting view and the first screen of the navigator show this button, so the modal can
  // be left in either state.
  const close = <StackHeaderAction onPress={leave}>{__('system.close')}</StackHeaderAction>;

  // The navigator takes its title from the unit's name, so it is mounted only once there is a
  // unit. Until then this header carries the close button, and the record view shows the loading
  // or the refusal. Its render function gives null because a loaded unit never gets to this
  // branch.
  if (!unit) {
    return (
      <MainView>
        <StackHeader isModal leftComponent={close} />
        <LiveRecord
          record={record}
          refusal={__('units.details.error.general.title')}
          Placeholder={Loading}
        >
          {() => null}
        </LiveRecord>
      </MainView>
    );
  }
  return (
    <Stack.Navigator screenOptions={{ title: unit.name, alwaysShowTitle: true }}>
      <Stack.Screen name="General" options={{ leftComponent: close } as object}>
        {({ navigation }) => (
          <General
            {...{ unit, isVisible, terms }}
            onChangeTerms={setTerms}
            onOpenVisibility={() => navigation.navigate('Visibility')}
          />
        )}
      </Stack.Screen>
      <Stack.Screen
        name="Visibility"
        options={{ title: __('system.member_privacy'), subtitle: unit.name } as object}
      >
        {() => <Visibility value={isVisible} onChange={setVisible} />}
      </Stack.Screen>
    </Stack.Navigator>
  );
}

interface GeneralProps {
  unit: UnitRecord;
  isVisible: boolean;
  terms: string;
  onChangeTerms: (terms: string) => void;
  onOpenVisibility: () => void;
}

function General({ unit, isVisible, terms, onChangeTerms, onOpenVisibility }: GeneralProps) {
  // Up to 999 admins are asked for in one page, and no further page is loaded. Until the answer is
  // there, the label at the end of the list stands without rows.
  const admins = useMethod('v2:teams.listAdmins', { teamId: unit._id, pageSize: 999 });
  return (
    <MainViewList>
      <TipBubble
        variant="Informative"
        icon="Idea"
        header={__('system.tip')}
        dismissKey="UNIT_SETTINGS_TIPS"
        style={styles.tip}
      >
        <TypographyMarkup
          tags={{ main: { variant: 'Description' } }}
          onLinkPress={() => NativeAlert.alert(__('units.settings.collaborators.learn_more'))}
        >
          {__markup('units.settings.collaborators.tip')}
        </TypographyMarkup>
      </TipBubble>
      <FormItemChoice
        label={__('units.settings.general.title')}
        leftComponent={isVisible ? <Icons.Eye /> : <Icons.EyeOff />}
        title={__('system.member_privacy')}
        subtitle={__(isVisible ? 'system.visible_members' : 'system.hidden_members')}
        onPress={onOpenVisibility}
      />
      <FormItemLongText
        rich
        allowEmpty
        margin="Small"
        leftComponent={<Icons.Post />}
        title={__('system.membership_terms')}
        placeholder={__('system.add')}
        value={terms}
        onChange={onChangeTerms}
      />
      <FormLabel>{__('units.settings.collaborators.title')}</FormLabel>
      {admins.result?.items.map((admin) => (
        <ListUserItem key={admin._id} user={admin} />
      ))}
    </MainViewList>
  );
}

interface VisibilityProps {
  value: boolean;
  onChange: (value: boolean) => void;
}

/**
 * One boolean drives both boxes, so exactly one of them is selected: true marks the first, false
 * the second. The handlers ignore what the box reports and pass a fixed value, so pressing the
 * selected box again sets the same value and cannot clear the choice.
 */
const Visibility = ({ value, onChange }: VisibilityProps) => (
  <MainViewList>
    <View role="radiogroup">
      <FormItemCheckbox
        selected={value}
        leftComponent={<Icons.Eye />}
        onChange={() => onChange(true)}
      >
        <Typography variant="Labels">{__('system.visible_members')}</Typography>
        <RowValue>{__('units.general.visibility.members_visible.note')}</RowValue>
      </FormItemCheckbox>
      <FormItemCheckbox
        selected={!value}
        leftComponent={<Icons.EyeOff />}
        onChange={() => onChange(false)}
      >
        <Typography variant="Labels">{__('system.hidden_members')}</Typography>
        <RowValue>{__('units.general.visibility.members_hidden.note')}</RowValue>
      </FormItemCheckbox>
    </View>
  </MainViewList>
);

const styles = StyleSheet.create({ tip: { margin: 16 } });
