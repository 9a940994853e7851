/*
 * Shows a unit's settings and saves what was changed. The outer component reads the unit to decide
 * who draws the header, and UnitFrame lets the editor appear only for those who can edit. The
 * editor keeps just the person's own changes and lays them over the live record on each render.
 * Saving hands the difference to the update action and then leaves the screen.
 */
import type { UnitRecord } from '@protocol';
import { useState } from 'react';

import { alreadyTold } from '@/api';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { FormImage, FormItemAvatar, FormItemLongText, FormTextInput } from '@/Interface/Form';
import { FormHeader } from '@/Interface/Header';
import { MainView, MainViewScroll, useOwnScrollValue } from '@/Interface/MainView';
import { type ScreenProps, useCancel, useLeave } from '@/navigation';
import { changedFields } from '@/utils';

import { unitServerActions } from '../actions';
import { UnitFrame } from '../UnitFrame';
import { useUnit } from '../useUnit';

/** A unit's settings, for its admins. */
export function UnitEdit({ route }: ScreenProps<'UnitEdit'>) {
  const unitId = route.params._id;
  const [known] = useUnit(unitId);
  const leave = useLeave();
  // Without a record, or without canEdit, this plain header offers the way out; otherwise Editor
  // draws its own, with the save action. UnitFrame tests the same canEdit by default. If the two
  // conditions drift apart, the screen shows two headers or none.
  return (
    <MainView>
      {!known?.canEdit && (
        <FormHeader
          isModal
          title={__('units.settings.general.title')}
          cancelling={{ onPress: leave }}
        />
      )}
      <UnitFrame unitId={unitId}>{(unit) => <Editor unit={unit} />}</UnitFrame>
    </MainView>
  );
}

/** Pictures by their address, on the web or still on the device. */
const formOf = (unit: UnitRecord) => ({
  name: unit.name,
  description: unit.description,
  terms: unit.customAgreement,
  avatar: unit.avatar?.secure_url ?? null,
  coverImage: unit.coverImage?.secure_url ?? null,
});

/**
 * An absent field is untouched, whereas null for a picture means that it was taken away.
 */
type Changes = Partial<ReturnType<typeof formOf>>;

function Editor({ unit }: { unit: UnitRecord }) {
  // Worked out anew on each render, so fields the person has not touched follow the live record.
  const stored = formOf(unit);
  const [changes, setChanges] = useState<Changes>({});
  // Builds on the earlier state, so quick successive changes all survive: a new name followed by
  // empty terms leaves both in the object.
  const change = (fields: Changes) => setChanges((earlier) => ({ ...earlier, ...fields }));
  const [isSending, run] = useProcessing();
  const animatedValue = useOwnScrollValue();
  const leave = useLeave();
  const cancelling = useCancel({ isSending, onCancel: leave });

  // Changes come last and win. A stored name "Choir" with the change "Band" gives "Band", while
  // the description stays as stored.
  const form = { ...stored, ...changes };
  const { name, description, terms, avatar, coverImage } = form;

  const save = () =>
    void run(async () => {
      // Both arguments have the same keys. The update sends the terms in a second request after
      // the other fields, so if the first one rejects, the terms are not sent.
      await unitServerActions.update(unit._id, changedFields(stored, form));
      // Reached only when the update resolves; a rejection keeps the screen open with the changes
      // in it.
      leave();
    }, alreadyTold);

  // Save needs no check of its own, because the header disables it while the trimmed name is
  // empty. The avatar's undefined is turned into null on purpose: the update takes undefined as no
  // change, and null as no picture.
  return (
    <>
      <FormHeader
        isModal
        title={__('units.settings.general.title')}
        animatedValue={animatedValue}
        cancelling={cancelling}
        action={__('system.save')}
        disabled={!name.trim()}
        processing={isSending}
        onAction={save}
      />
      <MainViewScroll animatedValue={animatedValue} keyboardShouldPersistTaps="handled">
        <FormItemAvatar
          skipClean
          shape="Square"
          value={avatar}
          onChange={(path) => change({ avatar: path ?? null })}
          addLabel={__('units.general.avatar.add')}
          editLabel={__('units.general.avatar.edit')}
        />
        <FormTextInput
          aria-label={__('system.name')}
          placeholder={__('units.general.name.placeholder')}
          description={__('units.general.name.note')}
          alwaysShowError
          error={!name.trim() && __('system.name_is_required')}
          value={name}
          onChangeText={(text) => change({ name: text })}
        />
        <FormItemLongText
          allowEmpty
          title={__('units.settings.description.title')}
          placeholder={__('units.settings.description.placeholder')}
          description={__('units.settings.description.tip')}
          value={description}
          onChange={(text) => change({ description: text })}
        />
        <FormImage
          uploadLabel={__('system.add_unit_photo')}
          description={__('units.general.cover_image.note')}
          value={coverImage}
          onChange={(path) => change({ coverImage: path })}
        />
        <FormItemLongText
          allowEmpty
          rich
          title={__('system.membership_terms')}
          placeholder={__('units.general.terms.placeholder')}
          value={terms}
          onChange={(text) => change({ terms: text })}
        />
      </MainViewScroll>
    </>
  );
}
