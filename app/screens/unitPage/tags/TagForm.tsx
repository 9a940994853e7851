/*
 * Creates or renames a tag through one shared form. The two screens supply the texts and the save
 * function, while the form holds the typed text, sends it and closes itself. When editing, the
 * current label is fetched first: the header stands at once, and the field is wrapped in
 * LoadedRecord.
 */
import { type ReactElement, type ReactNode, useState } from 'react';

import { alreadyTold, useMethod } from '@/api';
import { useProcessing, useSeed } from '@/hooks';
import { __ } from '@/i18n';
import { FormTextInput } from '@/Interface/Form';
import { FormHeader } from '@/Interface/Header';
import { MainView, MainViewScroll } from '@/Interface/MainView';
import { LoadedRecord } from '@/Interface/States';
import { Navigate, type ScreenProps, useCancel, useLeave } from '@/navigation';
import { unitServerActions } from '@/screens/units';

export function UnitTagCreate({ route }: ScreenProps<'UnitTagCreate'>) {
  const unitId = route.params._id;
  const seed = useSeed();
  return (
    <TagForm
      title={__('units.create_tag.title')}
      action={__('system.create')}
      onSave={(label) => unitServerActions.createTag(seed, unitId, { label })}
      onSaved={(tagId) => void Navigate.to('UnitTag', { _id: String(tagId) })}
    />
  );
}

export function UnitTagEdit({ route }: ScreenProps<'UnitTagEdit'>) {
  const tagId = route.params._id;
  const answer = useMethod('v2:tags.single', { tagId });
  // Until the answer is there, initial is undefined and the form falls back to an empty label,
  // which keeps the save button disabled.
  return (
    <TagForm
      title={__('units.edit_tag.title')}
      action={__('system.save')}
      initial={answer.result?.label}
      onSave={(label) => unitServerActions.updateTag(tagId, { label })}
    >
      {(field) => <LoadedRecord answer={answer}>{() => field}</LoadedRecord>}
    </TagForm>
  );
}

interface TagFormProps<Result> {
  title: string;
  action: string;
  initial?: string;
  onSave: (label: string) => Promise<Result>;
  /** Called once the form has gone. */
  onSaved?: (result: Result) => void;
  /** What stands under the header, when it isn't the field alone. */
  children?: (field: ReactElement) => ReactNode;
}

function TagForm<Result>({
  title,
  action,
  initial = '',
  onSave,
  onSaved,
  children = (field) => field,
}: TagFormProps<Result>) {
  // Undefined means that nobody has typed yet, and label then follows initial even if that arrives
  // after the first render. Had initial been copied into the state, the field would keep the empty
  // text from before the answer. A cleared field is '' and not undefined, so it stays empty and
  // shows the error.
  const [typed, setLabel] = useState<string>();
  const label = typed ?? initial;
  const [isSending, run] = useProcessing();
  const leave = useLeave();
  const cancelling = useCancel({ isSending, onCancel: leave });

  const save = () =>
    void run(async () => {
      // An unchanged label is not sent: saving "Red" as "Red" just closes the form, and onSaved is
      // not called.
      if (label === initial) return leave();
      // If this rejects, the lines below are skipped, and the form stays open with what was typed.
      const result = await onSave(label);
      // Leaving comes before onSaved because creation opens the new tag's page there, and the form
      // should be gone by then.
      leave();
      onSaved?.(result);
    }, alreadyTold);

  return (
    <MainView>
      <FormHeader
        isModal
        title={title}
        cancelling={cancelling}
        action={action}
        disabled={!label.trim()}
        processing={isSending}
        onAction={save}
      />
      {children(
        <MainViewScroll keyboardShouldPersistTaps="handled">
          <FormTextInput
            aria-label={__('system.name')}
            placeholder={__('system.name')}
            description={__('units.general.tag_form.note')}
            alwaysShowError
            error={typed !== undefined && !typed.trim() && __('system.name_is_required')}
            value={label}
            onChangeText={setLabel}
          />
        </MainViewScroll>,
      )}
    </MainView>
  );
}

// The form draws its own FormHeader, so the navigator's header is switched off here and below to
// avoid showing two.
UnitTagCreate.navigationOptions = { headerShown: false };
UnitTagEdit.navigationOptions = { headerShown: false };
