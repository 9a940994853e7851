/*
 * Shows the last step before joining, or a dead end when there is no unit or the unit takes
 * nobody. SubmitRequest picks between the two. RequestForm gathers the agreement and the message
 * and hands over through `onSubmit`; the sending itself is the parent's. Its texts and fields
 * depend on whether the unit needs approval and whether its team requires an agreement. The
 * message is held by the parent, while the agreement belongs to one unit and lives in the form.
 */
import type { GroupCollaboratorRecord, GroupRecord } from '@protocol';
import { useRef, useState } from 'react';
import { Keyboard, type ScrollView, StyleSheet } from 'react-native';

import { __, __markup } from '@/i18n';
import { Button } from '@/Interface/Button';
import { FormItem, FormItemSwitch, FormTextInput } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { MainViewScroll } from '@/Interface/MainView';
import { NotFound } from '@/Interface/States';
import { Typography, TypographyMarkup } from '@/Interface/Typography';
import {
  WIZARD_FOOTER_HEIGHT,
  WizardFooterInlineActionButton,
  WizardStep,
  type WizardSteps,
} from '@/Interface/Wizard';
import { Navigate } from '@/navigation';

import { isPending, needsApproval, takesNobody } from '../joinable';
import { WaitingRequest } from '../WaitingRequest';
import { JoinUnit } from './JoinUnit';

interface SubmitRequestProps {
  group: GroupRecord;
  /**
   * Missing when the group has no unit to join through, and then the closed page shows.
   */
  unit?: GroupCollaboratorRecord;
  /** Those that could be chosen in its place. */
  units: GroupCollaboratorRecord[];
  /**
   * Undefined when this is the only step of the wizard.
   */
  steps?: WizardSteps;
  message: string;
  setMessage: (message: string) => void;
  onChangeUnit: (unit: GroupCollaboratorRecord) => void;
  processing: boolean;
  /**
   * `hasAgreed` is false only where the unit requires no agreement, as the form stops before this
   * call otherwise.
   */
  onSubmit: (through: GroupCollaboratorRecord, hasAgreed: boolean) => void;
  /** Leaves the wizard. */
  onClose: () => void;
}

/** The last step: what joining through this unit takes, and the button that does it. */
export function SubmitRequest({ unit, onClose, ...props }: SubmitRequestProps) {
  // The missing unit is tested first, because takesNobody needs one to judge. Both cases end on
  // the same page, each with its own reason.
  if (!unit || takesNobody(props.group, unit)) {
    const reason = unit
      ? __('groups.general.nobody_leads')
      : __('groups.join.submit_request.closed_group.invited_only');
    return <ClosedGroup reason={reason} onClose={onClose} />;
  }
  // The key mounts the form anew when the unit changes, so that accepting one unit's terms doesn't
  // count for another. An update to the same unit keeps the key, and with it the state of the
  // switch.
  return <RequestForm key={unit.teamId} unit={unit} {...props} />;
}

function RequestForm({
  group,
  unit,
  units,
  steps,
  message,
  setMessage,
  onChangeUnit,
  processing,
  onSubmit,
}: Omit<SubmitRequestProps, 'onClose'> & { unit: GroupCollaboratorRecord }) {
  const { teamId, team } = unit;
  const [hasAgreed, setAgreed] = useState(false);
  // Set by a submit without the required agreement and not cleared afterwards. The error also asks
  // for `!hasAgreed`, so it goes when the switch is turned on and comes back when it is turned
  // off.
  const [isMissed, setMissed] = useState(false);
  // Gives WizardStep a way to scroll the form to its end, where the inline button is.
  const form = useRef<ScrollView>(null);
  // The parent uses the same test to decide whether the message is sent, so the field shows just
  // where its text is used.
  const isAsking = needsApproval(unit);

  // The keyboard has to be dismissed by hand: with `keyboardShouldPersistTaps` set to handled, a
  // tap on the button leaves it open.
  function submit() {
    Keyboard.dismiss();
    // A required agreement that isn't given marks the switch and sends nothing. Where none is
    // required, `hasAgreed` has no say in whether the form goes through.
    if (team.customAgreementRequired && !hasAgreed) setMissed(true);
    else onSubmit(unit, hasAgreed);
  }

  // `scrolling` carries what WizardStep needs on the scroll view. It is spread first, so the ref
  // and styles set after it win. `processing` goes to the step and to the inline button alike, so
  // both reflect a request under way.
  return (
    <WizardStep
      actionVariant="Publish"
      {...{ steps, processing }}
      onScrollToEnd={() => form.current?.scrollToEnd()}
    >
      {(scrolling) => (
        <MainViewScroll
          {...scrolling}
          ref={form}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.form}
        >
          {isAsking && (
            <Typography role="heading" aria-level={2} variant="HeaderM" style={styles.text}>
              {__('groups.join.submit_request.closed_group.title')}
            </Typography>
          )}
          <Typography variant="Description" color="SecondaryGrey" style={styles.text}>
            {isAsking
              ? __('groups.join.submit_request.closed_group.description')
              : __('groups.join.submit_request.open_group.description')}
          </Typography>
          {isPending(group, unit) && <WaitingRequest units={[team]} style={styles.text} />}
          <JoinUnit {...{ group, unit, units, onChangeUnit }} />
          {team.customAgreementRequired && (
            <>
              <FormItem label={__('system.membership_terms')}>
                <TypographyMarkup
                  tags={{ main: { variant: 'Description', color: 'SecondaryGrey' } }}
                  onLinkPress={() => Navigate.to('GroupTeamAgreement', { _id: teamId })}
                  style={styles.text}
                >
                  {__markup('groups.join.submit_request.terms.note')}
                </TypographyMarkup>
              </FormItem>
              <FormItemSwitch
                leftComponent={<Icons.Licenses color="AlmostBlack" />}
                value={hasAgreed}
                error={isMissed && !hasAgreed && `${__('groups.terms.join.header')} ${team.name}`}
                onChange={() => setAgreed(!hasAgreed)}
              >
                <Typography variant="Labels">{__('system.accept_terms')}</Typography>
              </FormItemSwitch>
            </>
          )}
          {isAsking && (
            <>
              <FormTextInput
                optional
                label={__('system.message')}
                placeholder={__('groups.join.submit_request.message.placeholder')}
                numberOfLines={3}
                value={message}
                onChangeText={setMessage}
              />
              <Typography variant="Description" color="SecondaryGrey" style={styles.text}>
                {__('groups.join.submit_request.submit_request.note')}
              </Typography>
            </>
          )}
          <WizardFooterInlineActionButton processing={processing} onPress={submit}>
            {isAsking ? __('form.submit_request') : __('system.join_group')}
          </WizardFooterInlineActionButton>
        </MainViewScroll>
      )}
    </WizardStep>
  );
}

/**
 * The button reads as choosing another group, but it only calls `onClose`: it leaves the wizard
 * and opens no list itself.
 */
function ClosedGroup({ reason, onClose }: { reason: string; onClose: () => void }) {
  return (
    <NotFound
      title={__('groups.join.submit_request.closed_group.title')}
      body={reason}
      action={
        <Button variant="Primary" onPress={onClose}>
          {__('system.choose_another_group')}
        </Button>
      }
    />
  );
}

/**
 * The bottom padding is the footer's height and 8 more, so the end of the form can be scrolled
 * clear of the footer.
 */
const styles = StyleSheet.create({
  form: { gap: 12, paddingTop: 16, paddingBottom: WIZARD_FOOTER_HEIGHT + 8 },
  text: { paddingHorizontal: 16 },
});
