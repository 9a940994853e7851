/*
 * Collects the name of the new group, shows whether it may be found and starts the publishing.
 * Name and visibility come from the shared draft, so both survive a move between the screens. The
 * visibility is changed on a screen of its own, and the link here shows the result because it
 * reads the same draft. The parent does the sending; this step just checks that there is a name.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';

import { __ } from '@/i18n';
import { FormItemLink, FormTextInput } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { MainView, MainViewScroll } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import { WIZARD_FOOTER_HEIGHT, WizardFooterInlineActionButton } from '@/Interface/Wizard';
import { Navigate } from '@/navigation';

import { groupCreate } from './draft';

interface GroupCreateDetailsProps {
  /**
   * Shown on the button as processing while the parent is sending.
   */
  isPublishing: boolean;
  onPublish: () => void;
}

/** The last step: the group's name, and whether it may be found. */
export function GroupCreateDetails({ isPublishing, onPublish }: GroupCreateDetailsProps) {
  const { name, visibility } = groupCreate.useSelector();
  const { setName } = groupCreate.useActions();
  // Set by a press without a name and cleared as soon as the field gets the focus, so the error
  // does not stay while it is being corrected.
  const [isMissing, setMissing] = useState(false);
  const isPrivate = visibility === 'PRIVATE';

  function publish() {
    Keyboard.dismiss();
    // A name of three spaces trims to an empty string and counts as missing. The trimming serves
    // this test alone, and the draft keeps the name as typed.
    if (name.trim()) onPublish();
    else setMissing(true);
  }

  return (
    <MainView>
      <MainViewScroll
        keyboardDistance={72}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.form}
      >
        <FormTextInput
          required
          label={__('system.name')}
          placeholder={__('groups.create.name.placeholder')}
          description={__('groups.create.name.note')}
          error={isMissing && __('system.name_is_required')}
          value={name}
          onFocus={() => setMissing(false)}
          onChangeText={setName}
        />
        <FormItemLink
          label={__('system.public_recruitment')}
          description={__('groups.create.visibility.note')}
          leftComponent={isPrivate ? <Icons.Lock /> : <Icons.Tuvo />}
          onPress={() => Navigate.to('GroupCreateVisibility')}
        >
          <Typography>{__(isPrivate ? 'system.do_not_allow' : 'system.allow')}</Typography>
        </FormItemLink>
        <WizardFooterInlineActionButton scrolledToEnd processing={isPublishing} onPress={publish}>
          {__('system.create_new_group')}
        </WizardFooterInlineActionButton>
      </MainViewScroll>
    </MainView>
  );
}

/**
 * Leaves 24 more than the height of the footer below the form.
 */
const styles = StyleSheet.create({ form: { paddingBottom: WIZARD_FOOTER_HEIGHT + 24 } });
