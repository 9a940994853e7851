/*
 * Puts a plus in a header and opens a full-screen modal menu of things to create. The position of
 * the plus is measured in the window, so that the modal can lay its cross exactly over it and hang
 * the entries below. Two shared values drive the motion: menu for the backdrop and icons, entries
 * for the slower run of the buttons. Opening goes through show and closing through hide, which
 * lets the fade finish before the modal goes and the chosen action runs.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import Animated, {
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import { screenClosed } from '@/core/base/screenClosed';
import { useCloseWithScreen } from '@/hooks';
import { __ } from '@/i18n';
import { RootStackHeaderAction } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { palette } from '@/Interface/Theme';
import { withAlpha } from '@/utils';

import { ActionWidgetButton } from './ActionWidgetButton';
import { type CreatingGroup, useCreateActions } from './useCreateActions';

/**
 * One STEP of 175 ms opens or closes the menu itself; the entries share a course of 3 * 175 = 525
 * ms, so that they can arrive one after another.
 */
const STEP = 175;
const STAGGER = 3 * STEP;
/** The second tap of a double tap on the plus falls on the cross, and must not close the menu. */
const DOUBLE_TAP = 300;

interface ActionWidgetProps {
  /** Creates inside this group, by the rights that the person has there. */
  group?: CreatingGroup;
  /** That of the header which holds it. */
  scheme?: string;
}

/** The plus in a header, and its menu: a new help request, event or post. */
export function ActionWidget({ group, scheme }: ActionWidgetProps) {
  // An empty list hides the plus altogether, but only further down, after the last hook.
  const actions = useCreateActions(group);
  const trigger = useRef<View>(null);
  const [isShown, setIsShown] = useState(false);
  // The top left corner of the plus in window coordinates. With x 300 and y 50, the cross lies at
  // 300, 50, and the bar starts at 98 and is 336 wide, with its entries aligned to the right edge.
  const [{ x, y }, setPosition] = useState({ x: 0, y: 0 });
  const menu = useSharedValue(0);
  const entries = useSharedValue(0);

  // Refs, not state: the time of opening and the closing timer are read in handlers and need no
  // render.
  const shownAt = useRef(0);
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);
  // A header that unmounts while the menu closes drops the timer, so neither the state change nor
  // the pending action runs afterwards.
  useEffect(() => () => clearTimeout(closing.current), []);

  function measure() {
    // A view that isn't on the screen answers with the origin.
    trigger.current?.measureInWindow((x, y) => (x || y) && setPosition({ x, y }));
  }

  function animateTo(value: number) {
    menu.set(withTiming(value, { duration: STEP }));
    entries.set(withTiming(value, { duration: STAGGER }));
  }

  // Measures again, as the header may have moved since its last layout. Resetting closing matters
  // too: the ref keeps the id of the last timer after it has fired, and hide would take that for a
  // close still under way and do nothing.
  function show() {
    measure();
    closing.current = undefined;
    shownAt.current = performance.now();
    setIsShown(true);
    animateTo(1);
  }

  // Only the first call counts until the next show, so two quick taps on an entry open one screen.
  // The action waits in next until the modal has been told to hide, 175 ms later; called without
  // it, the menu just closes.
  function hide(next?: () => void) {
    if (closing.current) return;
    screenClosed.emit();
    animateTo(0);
    closing.current = setTimeout(() => {
      setIsShown(false);
      next?.();
    }, STEP);
  }

  useCloseWithScreen(isShown, hide);

  const darkening = useAnimatedStyle(() => ({ opacity: menu.get() }));
  // Reaches full opacity when menu is at 0.5, so the content is solid while the backdrop still
  // darkens. Closing runs the same way back: it starts to fade only in the second half.
  const appearing = useAnimatedStyle(() => ({ opacity: Math.min(1, 2 * menu.get()) }));
  const dropping = useAnimatedStyle(() => ({ transform: [{ translateY: 24 * menu.get() - 24 }] }));

  if (actions.length === 0) return null;

  return (
    <View ref={trigger} onLayout={measure} style={styles.trigger}>
      <RootStackHeaderAction
        variant={scheme === 'Transparent' ? 'Transparent' : 'Primary'}
        aria-label={__('system.create')}
        aria-expanded={isShown}
        onPress={show}
      >
        <Turning progress={menu} degrees={[0, 45]}>
          <Icons.Add size={18} color="White" />
        </Turning>
      </RootStackHeaderAction>

      <Modal
        transparent
        statusBarTranslucent
        navigationBarTranslucent
        visible={isShown}
        aria-label={__('system.create')}
        onRequestClose={() => hide()}
      >
        <Animated.View style={[styles.backdrop, darkening]}>
          <LinearGradient colors={shade} style={StyleSheet.absoluteFill} />
        </Animated.View>
        <Animated.View style={[StyleSheet.absoluteFill, appearing]}>
          {/* No pressable: that would take the focus which belongs to the buttons. */}
          <View
            onStartShouldSetResponder={() => true}
            onResponderRelease={() => hide()}
            style={StyleSheet.absoluteFill}
          />
          <RootStackHeaderAction
            variant="Dark"
            aria-label={__('system.close')}
            onPress={() => performance.now() - shownAt.current > DOUBLE_TAP && hide()}
            style={[styles.close, { left: x, top: y }]}
          >
            <Turning progress={menu} degrees={[-45, 0]} scaleFrom={0.7}>
              <Icons.Close size={20} color="White" />
            </Turning>
          </RootStackHeaderAction>
          <View style={[styles.bar, { top: y + 48, width: x + 36 }]}>
            <Animated.View role="toolbar" style={[styles.entries, dropping]}>
              {actions.map((action, index) => (
                <ActionWidgetButton
                  key={action.label}
                  action={action}
                  progress={entries}
                  startsAt={Math.max(index / actions.length - 0.25, 0)}
                  onPress={() => hide(action.open)}
                />
              ))}
            </Animated.View>
          </View>
        </Animated.View>
      </Modal>
    </View>
  );
}

interface TurningProps {
  progress: SharedValue<number>;
  /**
   * The angles at progress 0 and at progress 1.
   */
  degrees: [from: number, to: number];
  scaleFrom?: number;
  children: ReactNode;
}

/**
 * Turns and scales its child along a shared value. The plus goes from 0 to 45 degrees while the
 * cross goes from -45 to 0, so at progress 0.5 they stand at 22.5 and -22.5; as a cross is a plus
 * turned by 45 degrees, the two look like one icon turning.
 */
function Turning({ progress, degrees, scaleFrom = 1, children }: TurningProps) {
  const turning = useAnimatedStyle(() => ({
    transform: [
      { rotate: `${interpolate(progress.get(), [0, 1], degrees)}deg` },
      { scale: interpolate(progress.get(), [0, 1], [scaleFrom, 1]) },
    ],
  }));
  return <Animated.View style={turning}>{children}</Animated.View>;
}

/**
 * Lies over the even backdrop and fades out downwards, so the top of the screen, where the menu
 * hangs, is the darkest.
 */
const shade = [withAlpha(palette.Black, 0.625), palette.transparent] as const;

const styles = StyleSheet.create({
  trigger: { marginRight: 6 },
  backdrop: { position: 'absolute', inset: 0, backgroundColor: palette.BlackOverlay },
  close: { position: 'absolute' },
  bar: { position: 'absolute', left: 0, alignItems: 'flex-end', pointerEvents: 'box-none' },
  entries: { alignItems: 'flex-end' },
});
