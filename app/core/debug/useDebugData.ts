/*
 * Feeds the tools their live data: the server's look and the app version from the store, and the
 * state of the log recorder, which lives outside it.
 */
import { useEffect, useState, useSyncExternalStore } from 'react';

import { VerboseLog } from '@/core/base/VerboseLog';
import { useSelector } from '@/core/store';
import { DebugIcons } from '@/Interface/Icons';

/** The tools wear the colours of the server in use, whatever the theme. */
function lookOf(server: string) {
  // Label and icon for 'ALPHA' and for unlisted keys; the colours tell them apart. 'DEVELOPER'
  // from the server choice lands in the default, grey.
  const develop = { label: 'Develop', Icon: DebugIcons.Atom };
  switch (server) {
    case 'PRODUCTION':
      return { label: 'Production', Icon: DebugIcons.Rocket, light: '#2080ec', dark: '#1f61ad' };
    case 'STAGING':
      return { label: 'Staging', Icon: DebugIcons.Lab, light: '#f88068', dark: '#eb6142' };
    case 'ALPHA':
      return { ...develop, light: '#04b399', dark: '#048f7a' };
    default:
      return { ...develop, light: '#4e4f50', dark: '#313234' };
  }
}

export function useDebugData() {
  const server = useSelector((state) => state.debug.server);
  const version = useSelector((state) => state.device.appVersion) ?? '?';
  return { version, server: lookOf(server) };
}

/**
 * Subscribes to the recorder directly, so a start or stop from anywhere redraws the component.
 */
export const useIsRecording = () =>
  useSyncExternalStore(VerboseLog.onRecordingChange, VerboseLog.isRecording);

export const countLogs = () => VerboseLog.getRecordingStats().totalLogs;

/** Polled: drawing at every entry would itself be worth an entry. */
export function useLogCount() {
  // Passed as an initialiser, so the first draw already has the right count.
  const [count, setCount] = useState(countLogs);
  useEffect(() => {
    // An unchanged count sets the same number, for which React skips the redraw.
    const poll = setInterval(() => setCount(countLogs()), 500);
    return () => clearInterval(poll);
  }, []);
  return count;
}
