/*
 * Edits the user's own profile in a modal form. The values, the missing names, the saving and the
 * cancelling live in useProfileEdit, and the fields here report their changes to it as small
 * objects with just what changed. The phone number and the email are shown but locked, and a
 * bubble below them leads to support. The offer of a verification closes the list.
 */
import type { UserRecord } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { useUser } from '@/core/store';
import { __ } from '@/i18n';
import { TalkBubble } from '@/Interface/Bubbles';
import { Button } from '@/Interface/Button';
import { FormTextInput } from '@/Interface/Form';
import { FormHeader } from '@/Interface/Header';
import { MainView, MainViewList, useOwnScrollValue } from '@/Interface/MainView';
import { TouchablePush } from '@/Interface/Pressable';
import { Typography } from '@/Interface/Typography';
import type { ScreenProps } from '@/navigation';
import { contactSupport } from '@/screens/onboarding';
import { international } from '@/utils';

import { choosePortrait } from './choosePortrait';
import { Portrait } from './Portrait';
import { ProfileEditLocation } from './ProfileEditLocation';
import { useProfileEdit } from './useProfileEdit';
import { VerificationOffer } from './VerificationOffer';

/**
 * Keeps the store's user apart from the form, so that the form's hooks run only once there is a
 * user.
 */
export function ProfileEdit({ route }: ScreenProps<'ProfileEdit'>) {
  const user = useUser();
  // Without a user nothing is drawn. The editor mounts when one appears, and editBio then puts the
  // focus in the bio field.
  return user && <Editor user={user} editBio={route.params.editBio} />;
}

/**
 * Reads saved data from user and unsaved data from form. The picture needs both: the portrait gets
 * the form's avatar as its path, where null means none, while the caption below it goes by the
 * saved one.
 */
function Editor({ user, editBio }: { user: UserRecord; editBio?: boolean }) {
  const { form, missing, processing, change, clearError, save, cancelling } = useProfileEdit(user);
  // One scroll value is shared by the header and the list, so the header can follow the list's
  // movement. Both must get the same one.
  const scroll = useOwnScrollValue();
  // Falls back to an empty string, since both the locked field and the support bubble expect text.
  const phoneNumber = user.phone?.number ?? '';

  // Removal is offered if there is a saved picture or one in the form, so a picture just chosen
  // can be dropped before it has ever been saved.
  const choosePicture = () =>
    choosePortrait((avatar) => change({ avatar }), { remove: !!(user.avatar || form.avatar) });

  // Gives both name fields the same behaviour. The name serves as translation key, form key and
  // error key at once, so it has to match in all three.
  const nameField = (name: 'firstname' | 'lastname') => ({
    label: __(`form.${name}`),
    required: true,
    value: form[name],
    error: missing[name] && __('form.validation.required'),
    // Clears the error of this field alone; if both names are missing, the other one stays marked.
    onFocus: () => clearError(name),
    // The computed key makes a change of one field, such as { firstname: 'Kari' }.
    onChangeText: (text: string) => change({ [name]: text }),
  });

  return (
    <MainView>
      <FormHeader
        isModal
        title={__('form.edit_profile.title')}
        animatedValue={scroll}
        cancelling={cancelling}
        action={__('system.save')}
        processing={processing}
        onAction={save}
      />
      <MainViewList animatedValue={scroll} keyboardShouldPersistTaps="handled">
        <TouchablePush onPress={choosePicture} style={styles.picture}>
          <View aria-hidden>
            <Portrait user={user} path={form.avatar} size={120} />
          </View>
          <Typography variant="Labels" color="ActionBlue">
            {__(user.avatar ? 'form.edit_image' : 'form.add_image')}
          </Typography>
        </TouchablePush>

        <FormTextInput {...nameField('firstname')} placeholder="Kari" autoComplete="given-name" />
        <FormTextInput
          {...nameField('lastname')}
          placeholder="Nordmann"
          autoComplete="family-name"
        />
        <FormTextInput
          optional
          label={__('form.bio_label')}
          placeholder={__('form.bio_placeholder')}
          numberOfLines={6}
          autoFocus={editBio}
          value={form.bio}
          onChangeText={(bio) => change({ bio })}
        />
        <ProfileEditLocation value={form.location} onChange={(location) => change({ location })} />

        <FormTextInput
          disabled
          required
          label={__('system.mobile_number')}
          value={international(phoneNumber)}
        />
        <FormTextInput
          disabled
          optional
          label={__('system.email')}
          value={user.emails?.[0]?.address ?? ''}
        />
        <AskSupport phoneNumber={phoneNumber} />
        <VerificationOffer />
      </MainViewList>
    </MainView>
  );
}

/** Only support can change the number and the address. */
function AskSupport({ phoneNumber }: { phoneNumber: string }) {
  // Carries the current number, so that support can tell whose data the request is about. It is in
  // English whatever the language of the app.
  const subject = `Request to update user data: ${phoneNumber}`;
  return (
    <TalkBubble direction="Up" style={styles.bubble}>
      <Typography variant="HeaderS">{__('system.ask_to_change_user_data.title')}</Typography>
      <Typography variant="Paragraph">
        {__('system.ask_to_change_user_data.description')}
      </Typography>
      <Button
        variant="Primary"
        size="Small"
        onPress={() => contactSupport(subject)}
        style={styles.contact}
      >
        {__('onboarding.register.terms.alert.contact')}
      </Button>
    </TalkBubble>
  );
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center', alignItems: 'center', gap: 8, marginTop: 16, borderRadius: 12 },
  bubble: { margin: 16 },
  contact: { alignSelf: 'flex-start', marginTop: 12 },
});
