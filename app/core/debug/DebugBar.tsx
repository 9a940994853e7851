/*
 * Shows the version and quick actions on a strip coloured by the server from `useDebugData`. The
 * buttons read their state from hooks and leave the changes to the shared actions, so the bar
 * itself keeps only whether its menu is open. Pressing the strip beside the buttons opens that
 * menu.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { NativeAlert, useConnection } from '@/core/store';
import { DebugIcons, Icons } from '@/Interface/Icons';
import { TouchablePush, type TouchablePushProps } from '@/Interface/Pressable';
import { Typography } from '@/Interface/Typography';
import { DEBUG_BAR_HEIGHT, useDebugBarHeight } from '@/navigation';

import {
  refresh,
  selectServer,
  setDebug,
  toggleConnection,
  toggleVerboseRecording,
} from './actions';
import { DebugMenu } from './menu/DebugMenu';
import { Microphone } from './Microphone';
import { useDebugData, useIsRecording } from './useDebugData';

const ITEM_HEIGHT = 28;

/**
 * Turning debug mode off also removes the bar, because `Debug` renders it only in that mode.
 */
function showNotice(version: string) {
  NativeAlert.alert(
    `Tuvo v${version}`,
    'You are running Tuvo in debug mode. If you encounter issues, please note the steps to reproduce and contact the development team with details.',
    [
      { text: 'Disable debug bar', style: 'destructive', onPress: () => setDebug(false) },
      { text: 'Dismiss', style: 'cancel' },
    ],
  );
}

/**
 * The pressable strip comes before the row, so the buttons lie above it and get their own taps.
 * The row keeps `DEBUG_BAR_HEIGHT`; if the hook gives more, the rest is coloured space below the
 * row that still opens the menu. The menu is mounted only while open, so its own state starts
 * afresh each time.
 */
export function DebugBar() {
  const { version, server } = useDebugData();
  const height = useDebugBarHeight();
  const [isMenuOpen, setMenuOpen] = useState(false);

  return (
    <>
      <View role="toolbar" aria-label="Debug bar" style={{ height, backgroundColor: server.dark }}>
        <TouchablePush
          aria-label="Devtools"
          scale={1}
          onPress={() => setMenuOpen(true)}
          style={[StyleSheet.absoluteFill, styles.strip]}
        />
        <View style={styles.row}>
          <TouchablePush
            onPress={() => showNotice(version)}
            style={[styles.version, { backgroundColor: server.light }]}
          >
            <Typography variant="Mini" color="White">
              {'ver. '}
              <Typography variant="SmallDescriptionBold" color="White">
                {version}
              </Typography>
            </Typography>
          </TouchablePush>
          <QuickActions />
        </View>
      </View>
      {isMenuOpen && <DebugMenu onClose={() => setMenuOpen(false)} />}
    </>
  );
}

/**
 * Icons show the present state, while labels name what a press will do: when connected, the plain
 * cloud is labelled "Disconnect". A long press on Restart calls `refresh(true)` instead of
 * `refresh()`.
 */
function QuickActions() {
  const { server } = useDebugData();
  const isRecording = useIsRecording();
  const isConnected = Boolean(useConnection().state);
  const Cloud = isConnected ? DebugIcons.Cloud : DebugIcons.CloudOff;

  return (
    <>
      <QuickAction
        aria-label={isRecording ? 'Stop recording' : 'Start recording'}
        onPress={toggleVerboseRecording}
      >
        <Microphone isOn={isRecording} color="White" />
      </QuickAction>
      <QuickAction aria-label="Restart" onPress={() => refresh()} onLongPress={() => refresh(true)}>
        <Icons.Refresh color="White" />
      </QuickAction>
      <QuickAction aria-label={`Server: ${server.label}`} onPress={selectServer}>
        <server.Icon color="White" />
      </QuickAction>
      <QuickAction aria-label={isConnected ? 'Disconnect' : 'Connect'} onPress={toggleConnection}>
        <Cloud color="White" />
      </QuickAction>
    </>
  );
}

/**
 * `style` follows the spread, so a caller can't replace it, though `scale` and `hitSlop` can be
 * overridden. A hit slop of 4 makes the 28-point button 36 wide to the finger; with the row's gap
 * of 8, neighbouring areas meet without overlapping.
 */
function QuickAction(props: TouchablePushProps) {
  return <TouchablePush scale={0.9} hitSlop={4} {...props} style={styles.action} />;
}

/**
 * `box-none` lets taps between the buttons through to the strip. The negative offset draws the
 * focus outline inside the strip's edge, and the version's automatic right margin pushes the
 * actions to the far side.
 */
const styles = StyleSheet.create({
  strip: { outlineOffset: -2 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: DEBUG_BAR_HEIGHT,
    paddingHorizontal: 12,
    pointerEvents: 'box-none',
  },
  version: {
    justifyContent: 'center',
    height: ITEM_HEIGHT,
    marginRight: 'auto',
    paddingHorizontal: 10,
    borderRadius: ITEM_HEIGHT / 2,
  },
  action: {
    alignItems: 'center',
    justifyContent: 'center',
    width: ITEM_HEIGHT,
    height: ITEM_HEIGHT,
  },
});
