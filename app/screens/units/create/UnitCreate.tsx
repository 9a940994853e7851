/*
 * Holds the form for a new unit and sends it. The organisations are loaded here, because the first
 * one serves as the default and the field below shows the same answer. A press on the create
 * button turns on the error texts, checks the name and the organisation, and then creates the unit
 * under a processing state that the wizard and the button share. Success leads to the new unit's
 * page.
 */
import type { Organisation } from '@protocol';
import { useRef, useState } from 'react';
import { Keyboard, type ScrollView, StyleSheet } from 'react-native';

import { alreadyTold } from '@/api';
import { useProcessing, useSeed } from '@/hooks';
import { __ } from '@/i18n';
import { FormItemAvatar, FormItemLongText, FormTextInput } from '@/Interface/Form';
import { FormHeader } from '@/Interface/Header';
import { MainViewScroll } from '@/Interface/MainView';
import {
  useWizard,
  WIZARD_FOOTER_HEIGHT,
  WizardFooterInlineActionButton,
  WizardStep,
} from '@/Interface/Wizard';
import { Navigate } from '@/navigation';

import { unitServerActions } from '../actions';
import { OrganizationField, useOrganizations } from './OrganizationField';

/** Founds a unit, and then opens its page. */
export function UnitCreate() {
  // Stays undefined without a picture, and createFromOrganization then skips the logo.
  const [avatar, setAvatar] = useState<string>();
  const [name, setName] = useState('');
  const [description, setDescription] = useState('');
  // Holds only a choice made by hand; the default is worked out below and not stored.
  const [chosen, setChosen] = useState<Organisation>();
  // Set at the first attempt and not reset, so the errors stay hidden until then and afterwards
  // follow the input.
  const [isChecked, setChecked] = useState(false);
  const [isSending, run] = useProcessing();
  const seed = useSeed();
  const scroll = useRef<ScrollView>(null);

  const organizations = useOrganizations();
  // With A and B loaded and nothing chosen this is A; after choosing B it is B. It is undefined
  // while the list is loading, or when it is empty.
  const organization = chosen ?? organizations.result?.items[0];

  function create() {
    Keyboard.dismiss();
    setChecked(true);
    // Comes after setChecked, so that the missing field shows its error when creation stops here.
    // A name of blanks counts as missing, but the trim serves only this test: the name is sent as
    // typed.
    if (!name.trim() || !organization) return;
    const fields = { name, description, avatar, accountId: organization._id };
    // If the creation rejects, openUrl is not reached and the form keeps its input. A logo that
    // cannot be stored does not reject, since storeLogo catches that failure, so the page still
    // opens.
    void run(async () => {
      const unitId = await unitServerActions.createFromOrganization(seed, fields);
      Navigate.openUrl(`/units/${unitId}`);
    }, alreadyTold);
  }

  const title = __('units.create.title');
  // The organisation does not count as a change: choosing only that leaves hasChanges false.
  const { cancelling } = useWizard({
    title,
    question: __('units.create.cancel_title'),
    hasChanges: !!(avatar || name || description),
    isSending,
  });

  // The create button is disabled until the organisations have loaded, so after that a missing
  // organisation means an empty list.
  return (
    <WizardStep
      actionVariant="Publish"
      processing={isSending}
      onScrollToEnd={() => scroll.current?.scrollToEnd()}
    >
      {({ animatedValue }) => (
        <>
          <FormHeader isModal title={title} animatedValue={animatedValue} cancelling={cancelling} />
          <MainViewScroll
            ref={scroll}
            animatedValue={animatedValue}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.form}
          >
            <FormItemAvatar
              shape="Square"
              value={avatar}
              onChange={setAvatar}
              addLabel={__('units.general.avatar.add')}
              editLabel={__('units.general.avatar.edit')}
            />
            <FormTextInput
              required
              label={__('system.name')}
              placeholder={__('units.general.name.placeholder')}
              description={__('units.general.name.note')}
              error={isChecked && !name.trim() && __('system.name_is_required')}
              value={name}
              onChangeText={setName}
            />
            <FormItemLongText
              allowEmpty
              title={__('units.settings.description.title')}
              placeholder={__('units.settings.description.placeholder')}
              description={__('units.settings.description.tip')}
              value={description}
              onChange={setDescription}
            />
            <OrganizationField
              purpose={__('units.create.organization.bottom_sheet_title')}
              answer={organizations}
              value={organization}
              isMissing={isChecked && !organization}
              onChange={setChosen}
            />
            <WizardFooterInlineActionButton
              disabled={!organizations.result}
              processing={isSending}
              onPress={create}
            >
              {__('units.create.action_label')}
            </WizardFooterInlineActionButton>
          </MainViewScroll>
        </>
      )}
    </WizardStep>
  );
}

/**
 * The added height keeps the end of the form clear of the wizard's footer when scrolled down.
 */
const styles = StyleSheet.create({ form: { paddingBottom: WIZARD_FOOTER_HEIGHT + 8 } });
