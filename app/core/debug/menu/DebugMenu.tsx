/*
 * Lists the debug tools as titled sections of rows in a modal window, and keeps in its state which
 * follow-up dialog is open. Most rows hand over to errands or to the shared actions, which ask
 * their questions in native alerts while the menu stays up. Rows that lead to another screen close
 * the menu first. The dialogs are drawn after the window, as its siblings, so they lie on top of
 * it, and cancelling one leads back to the menu. The Workshop section is left out on a production
 * configuration, and the logout row without a user id.
 */
import { useState } from 'react';

import { serverConfig } from '@/core/base/config';
import { VerboseLog } from '@/core/base/VerboseLog';
import { coreStateActions, useDispatch, useSelector, useUser, useUserId } from '@/core/store';
import { DebugIcons, Icons } from '@/Interface/Icons';
import { Navigate } from '@/navigation';
import { HapticFeedback } from '@/utils';

import { exportLogs, refresh } from '../actions';
import { Microphone } from '../Microphone';
import { useIsRecording, useLogCount } from '../useDebugData';
import { RedirectDialog, TimestampDialog } from './dialogs';
import * as errands from './errands';
import { InfoPanel } from './InfoPanel';
import { MenuWindow } from './MenuWindow';
import { Row, Section } from './rows';

export function DebugMenu({ onClose }: { onClose: () => void }) {
  const dispatch = useDispatch();
  const userId = useUserId();
  // Takes the first team. Logged out, or in no team, this is undefined, and the two rows that need
  // a unit are left out.
  const unitId = useUser()?.teams[0]?._id;
  const showsUser = useSelector((state) => state.debug.showLoggedUser);
  // Undefined means no dialog. One value instead of two flags keeps both dialogs from being open
  // together.
  const [dialog, setDialog] = useState<'redirect' | 'timestamp'>();
  const closeDialog = () => setDialog(undefined);

  // Leaves the menu open beneath the dialog, so that a cancel has somewhere to return to.
  function askWhere() {
    HapticFeedback.selection();
    setDialog('redirect');
  }

  // The menu is a layer over the app's routes, so it has to go before the new screen can be seen.
  // The dialog is not closed separately: it is drawn by this component, and onClose is relied on
  // to take both away.
  function redirect(address: string) {
    onClose();
    Navigate.openUrl(address);
  }

  /** For screens that nothing else opens, or not in this way. */
  const opening = (open: () => unknown) => () => {
    // The same order as in redirect. The outer call builds the handler while drawing and opens
    // nothing; both steps run at the press, one straight after the other.
    onClose();
    open();
  };

  // Handlers are passed bare where they need nothing from here, since Row calls them without
  // arguments. The timestamp row wraps its errand because the dialog should open after the choice
  // in the alert, not at the press.
  return (
    <>
      <MenuWindow onClose={onClose}>
        <InfoPanel />

        <Section title="Settings">
          <Row
            icon={<DebugIcons.UserBadge />}
            isOn={showsUser}
            onPress={() => dispatch(coreStateActions.setShowLoggedUser(!showsUser))}
          >
            Toggle user badge
          </Row>
          <Row icon={<DebugIcons.Language />} onPress={errands.overwriteLanguage}>
            Overwrite language
          </Row>
          <Row icon={<Icons.MapPin />} onPress={errands.changeCountry}>
            Change location search country
          </Row>
          <Row icon={<Icons.Refresh />} onPress={refresh}>
            Refresh scripting
          </Row>
        </Section>

        <Section title="Reset app state">
          <Row icon={<Icons.Clean />} onPress={errands.purgeCache}>
            Purge cache
          </Row>
          <Row icon={<DebugIcons.Toilet />} onPress={errands.clearPersistor}>
            Clear persistor
          </Row>
          <Row
            icon={<DebugIcons.Stopwatch />}
            onPress={() => errands.chooseTimestamp(() => setDialog('timestamp'))}
          >
            Setup in-app timestamp
          </Row>
          <Row icon={<DebugIcons.Tie />} onPress={errands.clearAssistant}>
            Clear assistant
          </Row>
        </Section>

        <VerboseLogging />

        <Section title="Developer actions">
          <Row icon={<Icons.Analytics />} onPress={errands.recalculateStats}>
            Recalculate user stats
          </Row>
          <Row icon={<DebugIcons.Redirection />} onPress={askWhere}>
            Redirect to screen
          </Row>
          <Row icon={<DebugIcons.Structure />} onPress={errands.showNavigationState}>
            Get navigation state
          </Row>
        </Section>

        {!serverConfig.production && (
          <Section title="Workshop">
            <Row
              icon={<DebugIcons.Gallery />}
              onPress={opening(() => Navigate.immediate('Gallery'))}
            >
              Gallery
            </Row>
            <Row icon={<DebugIcons.List />} onPress={opening(() => Navigate.immediate('ListTest'))}>
              List test
            </Row>
            <Row
              icon={<Icons.Write />}
              onPress={opening(() => Navigate.immediate('GroupMembershipRequest'))}
            >
              Message to a group
            </Row>
            <Row
              icon={<Icons.Repeat />}
              onPress={opening(() => Navigate.immediate('RequestsAllInstances'))}
            >
              All occurrences
            </Row>
            <Row
              icon={<Icons.Passport variant="Wizard" />}
              onPress={opening(() => Navigate.immediate('AvatarStudio'))}
            >
              Avatar studio
            </Row>
            <Row icon={<Icons.Idea />} onPress={opening(() => Navigate.immediate('Learning'))}>
              Learning pages
            </Row>
            <Row icon={<Icons.Star />} onPress={opening(() => Navigate.immediate('Birthday'))}>
              Anniversary
            </Row>
            {unitId && (
              <>
                <Row
                  icon={<Icons.Handshake />}
                  onPress={opening(() =>
                    Navigate.immediate('UnitCollaborationSettings', { _id: unitId }),
                  )}
                >
                  Unit in its groups
                </Row>
                <Row
                  icon={<Icons.User variant="Request" />}
                  onPress={opening(() =>
                    Navigate.immediate('UnitInviteMembers', {
                      _id: unitId,
                      screen: 'UnitInviteMemberFromUnit',
                      initial: false,
                    }),
                  )}
                >
                  Somebody of another unit
                </Row>
              </>
            )}
            <Row
              icon={<Icons.Ticket />}
              onPress={() => {
                // Not built with opening, but in the same order. showPasses asks the server before
                // it navigates, so the menu is gone while the answer is on its way.
                onClose();
                errands.showPasses();
              }}
            >
              My passes as a list
            </Row>
          </Section>
        )}

        {!!userId && (
          <Section title="Authentication">
            <Row icon={<Icons.Exit />} onPress={() => errands.confirmLogout(onClose)}>
              Logout user
            </Row>
          </Section>
        )}
      </MenuWindow>

      {dialog === 'redirect' && <RedirectDialog onRedirect={redirect} onCancel={closeDialog} />}
      {dialog === 'timestamp' && <TimestampDialog onClose={closeDialog} />}
    </>
  );
}

/**
 * A component of its own, so that a new log count or a change of recording redraws this section
 * and not the whole menu.
 */
function VerboseLogging() {
  // Picks the icon, the label and the handler together. Being a boolean, it makes the row a switch
  // even while false, because Row tests for undefined.
  const isRecording = useIsRecording();
  // Comes from a poll, so the export and clear rows can appear or vanish up to half a second after
  // the logs change. With a count of 0 the recording row stands alone.
  const count = useLogCount();

  return (
    <Section title="Verbose logging">
      <Row
        icon={<Microphone isOn={isRecording} />}
        isOn={isRecording}
        onPress={isRecording ? VerboseLog.stopRecording : VerboseLog.startRecording}
      >
        {isRecording ? 'Recording verbose logs' : 'Start recording logs'}
      </Row>
      {count > 0 && (
        <Row icon={<Icons.Download />} preview={`${count} logs`} onPress={exportLogs}>
          Export verbose logs
        </Row>
      )}
      {count > 0 && (
        <Row icon={<Icons.Trash />} onPress={errands.clearLogs}>
          Clear verbose logs
        </Row>
      )}
    </Section>
  );
}
