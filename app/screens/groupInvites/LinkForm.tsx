/*
 * Holds the fields that creating and editing a recruitment link have in common, with the starting
 * values for both. The form keeps no state: it draws the values it is given and reports a change
 * as a partial object, which the screen merges into its own state. The choice of a unit comes in
 * as children, because the create screen has one and the edit screen doesn't.
 */
import type { GroupInviteRecord, ImageRef, UploadedImage } from '@protocol';
import type { ReactNode } from 'react';

import { __ } from '@/i18n';
import { FormItemLongText, FormItemSwitch, FormTextInput } from '@/Interface/Form';
import { Typography } from '@/Interface/Typography';

import { CoverChoice } from './CoverChoice';

export interface LinkValues {
  title: string;
  message: string;
  requiresApproval: boolean;
  hideInviteeMessage: boolean;
  imageRef: ImageRef;
}

/**
 * A new link asks for approval unless the person switches that off.
 */
export const newLink: LinkValues = {
  title: '',
  message: '',
  requiresApproval: true,
  hideInviteeMessage: false,
  imageRef: 'GROUPS_COVER_IMAGE',
};

/**
 * Fills the gaps in a stored link so that the form has a value for each field. A missing
 * requiresApproval becomes false here, unlike the true of newLink, so the two must not be swapped
 * as defaults.
 */
export const valuesOf = (link: GroupInviteRecord): LinkValues => ({
  title: link.title ?? '',
  message: link.message,
  requiresApproval: !!link.requiresApproval,
  hideInviteeMessage: !!link.hideInviteeMessage,
  imageRef: link.imageRef ?? 'GROUPS_COVER_IMAGE',
});

/**
 * The form needs no more of a group or a unit than its cover, so records of either kind fit.
 */
interface Covered {
  coverImage: UploadedImage | null;
}

interface LinkFormProps {
  values: LinkValues;
  /**
   * Gets the touched field alone; a parent that replaced its values with it would lose the others.
   */
  onChange: (change: Partial<LinkValues>) => void;
  group: Covered;
  unit?: Covered;
  /** The choice of the unit, where it is open. */
  children?: ReactNode;
}

/** What a recruitment link says and asks for. */
export function LinkForm({ values, onChange, group, unit, children }: LinkFormProps) {
  // The invitee message switch shows the opposite of what is stored: hideInviteeMessage false
  // appears as on, and pressing it reports true. Both covers are passed on even when a picture is
  // missing, and the unit's is undefined until a unit is chosen.
  return (
    <>
      <FormTextInput
        optional
        label={__('groups.invite_member.recruitment_link_form.recruitment_title.title')}
        placeholder={__('groups.invite_member.recruitment_link_form.recruitment_title.placeholder')}
        description={__('groups.invite_member.recruitment_link_form.recruitment_title.note')}
        value={values.title}
        onChangeText={(title) => onChange({ title })}
      />
      <FormItemLongText
        allowEmpty
        title={__('form.text')}
        placeholder={__('groups.invite_member.recruitment_link_form.message.placeholder')}
        description={__('groups.invite_member.recruitment_link_form.message.note')}
        value={values.message}
        onChange={(message) => onChange({ message })}
      />
      {children}
      <FormItemSwitch
        description={__('groups.invite_member.recruitment_link_form.requires_approval.note')}
        value={values.requiresApproval}
        onChange={() => onChange({ requiresApproval: !values.requiresApproval })}
      >
        <Typography variant="Labels">
          {__('groups.invite_member.recruitment_link_form.requires_approval.title')}
        </Typography>
      </FormItemSwitch>
      <FormItemSwitch
        description={__('groups.invite_member.recruitment_link_form.invitee_message.note')}
        value={!values.hideInviteeMessage}
        onChange={() => onChange({ hideInviteeMessage: !values.hideInviteeMessage })}
      >
        <Typography variant="Labels">
          {__('groups.invite_member.recruitment_link_form.invitee_message.title')}
        </Typography>
      </FormItemSwitch>
      <CoverChoice
        value={values.imageRef}
        onChange={(imageRef) => onChange({ imageRef })}
        covers={[
          { imageRef: 'GROUPS_COVER_IMAGE', image: group.coverImage },
          { imageRef: 'UNITS_COVER_IMAGE', image: unit?.coverImage },
        ]}
      />
    </>
  );
}
