/*
 * Draws the buttons and chips for reaching a person. The round buttons depend on the member's own
 * phone and on where the page was opened from; the chips show the e-mail and phone given in
 * contactData. The two sources are separate, so a caller can leave out the chips and keep the
 * buttons. Presses on the round buttons pass through one shared throttle, and what they start is
 * left to External or Navigate.
 */
import type { MemberProfileRecord, Person } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { useUserId } from '@/core/store';
import { useRouteParams } from '@/hooks';
import { __ } from '@/i18n';
import { international } from '@/Interface/Form';
import { type IconComponent, Icons } from '@/Interface/Icons';
import { Label } from '@/Interface/Label';
import { TouchablePush } from '@/Interface/Pressable';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { External, Navigate, routeTo, tabState } from '@/navigation';
import { throttle } from '@/utils';

import { chatWith } from './PersonDrawer';

interface MemberActionsProps {
  /**
   * Both extra fields are optional, so a plain Person will do: without a phone there are no SMS
   * and call buttons, and without deletedBy the person counts as present.
   */
  member: Person & Partial<Pick<MemberProfileRecord, 'phone' | 'deletedBy'>>;
  contactData?: { phone?: string; email?: string };
  /** For somebody who can't be written to yet. */
  skipMessage?: boolean;
}

/** One guard for all the buttons: a double tap must not ring twice, nor ring and write. */
const guarded = throttle((action: () => void) => action(), 500, { trailing: false });

/** The ways to reach a person. */
export function MemberActions({
  member,
  contactData: { phone, email } = {},
  skipMessage,
}: MemberActionsProps) {
  // Coming from a chat hides the message button; being in a modal changes how the chat is opened.
  const { fromChat, isModal } = useRouteParams<'Member'>();
  const phoneNumber = member.phone?.number;
  // Nothing is drawn on the viewer's own page or for a deleted person. The hooks stand before this
  // return, as their order must be the same on each render.
  if (useUserId() === member._id || member.deletedBy) return null;

  // From a modal, the navigation state is reset to the Messages tab with the chat in it, so the
  // modal doesn't stay underneath. Elsewhere the chat opens by ordinary navigation.
  function write() {
    const chat = chatWith(member);
    if (isModal) Navigate.resetWithState(tabState('Messages', [routeTo('Chat', chat)]));
    else void Navigate.to('Chat', chat);
  }

  // The phone chip shows the number in the form that international gives it, but copies it as it
  // was passed in.
  return (
    <>
      <View style={styles.buttons}>
        {!fromChat && !skipMessage && (
          <CircleAction label={__('system.message')} Icon={Icons.Message} onPress={write} />
        )}
        {!!phoneNumber && (
          <>
            <CircleAction
              label={__('system.sms')}
              Icon={Icons.Comment}
              onPress={() => External.sms({ phoneNumber })}
            />
            <CircleAction
              label={__('system.call')}
              Icon={Icons.Phone}
              onPress={() => External.call({ phoneNumber })}
            />
          </>
        )}
      </View>
      {!!(email || phone) && (
        <View style={styles.chips}>
          {!!email && (
            <Chip
              label={email}
              Icon={Icons.Mail}
              onPress={() => External.email({ address: email })}
            />
          )}
          {!!phone && (
            <Chip
              label={international(phone)}
              Icon={Icons.Phone}
              onPress={() => External.clipboard(phone, __('system.done'))}
            />
          )}
        </View>
      )}
    </>
  );
}

interface ActionProps {
  label: string;
  Icon: IconComponent;
  onPress: () => void;
}

/**
 * All round buttons share the one guard, so a tap on Call 300 ms after a tap on SMS is dropped. It
 * isn't made up for later either, since trailing is off.
 */
function CircleAction({ label, Icon, onPress }: ActionProps) {
  const backgroundColor = useTheme().pressable.Secondary.normal;
  return (
    <TouchablePush scale={0.9} onPress={() => guarded(onPress)} style={styles.action}>
      <View style={[styles.circle, { backgroundColor }]}>
        <Icon color="ActionBlue" />
      </View>
      <Typography variant="Small">{label}</Typography>
    </TouchablePush>
  );
}

/**
 * A long address is cut in the middle, which keeps both its beginning and its domain's ending in
 * view.
 */
function Chip({ label, Icon, onPress }: ActionProps) {
  return (
    <TouchablePush hitSlop={4} onPress={onPress} style={styles.chip}>
      <Label
        size="Small"
        leftComponent={<Icon />}
        typographyProps={{ numberOfLines: 1, ellipsizeMode: 'middle' }}
      >
        {label}
      </Label>
    </TouchablePush>
  );
}

/**
 * Shared by the rows of buttons and chips; "as const" keeps the literal types that the style sheet
 * expects.
 */
const centredRow = {
  flexDirection: 'row',
  justifyContent: 'center',
  marginHorizontal: 16,
} as const;

const styles = StyleSheet.create({
  buttons: { ...centredRow, gap: 8, marginTop: 24 },
  action: { alignItems: 'center', gap: 6, minWidth: 76, borderRadius: 12 },
  circle: {
    width: 52,
    height: 52,
    borderRadius: 26,
    alignItems: 'center',
    justifyContent: 'center',
  },
  chips: { ...centredRow, flexWrap: 'wrap', gap: 8, marginTop: 16 },
  chip: { maxWidth: '100%' },
});
