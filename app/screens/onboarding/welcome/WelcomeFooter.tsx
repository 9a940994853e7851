/*
 * Holds the login sheet of the welcome screen and decides what it shows. One state, `position`,
 * drives everything: at rest only the top with the phone field is visible, then come the open
 * phone page and the page with other logins. `useSheet` turns the position and the screen's height
 * into the animated styles, and `Part` keeps whatever is faded out from being used.
 * `usePhoneLogin` holds the number and sends it.
 */
import { type NavigationProp, useIsFocused, useNavigation } from '@react-navigation/native';
import { type ComponentProps, useEffect, useRef, useState } from 'react';
import { Keyboard, Platform, Pressable, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { useBackHandler, useRouteParams } from '@/hooks';
import { __ } from '@/i18n';
import { type FormInputHandle, FormPhoneNumberInput } from '@/Interface/Form';
import { StackHeader } from '@/Interface/Header';
import { Tuvo } from '@/Interface/Illustrations';
import { outOfReach } from '@/Interface/Motion';
import { TouchablePush } from '@/Interface/Pressable';
import { createStyles, useStyles, useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { Navigate, type RouteParamList } from '@/navigation';

import { CircleButton } from '../kit/CircleButton';
import { KeyboardBar } from '../kit/KeyboardBar';
import { useIsSmall } from '../kit/useIsSmall';
import { AlternativeLogin, LoginOptions } from './LoginOptions';
import { usePhoneLogin } from './usePhoneLogin';
import { Position, RESTING_HEIGHT, SLIDE_TIME, useSheet } from './useSheet';

const isBrowser = Platform.OS === 'web';

/** The sheet with the phone number. It rises over a screen that is `height` high. */
export function WelcomeFooter({ height }: { height: number }) {
  const styles = useStyles(themed);
  const isDark = useTheme().name === 'dark';
  const isSmall = useIsSmall();
  const isInFront = useIsFocused();
  const field = useRef<FormInputHandle>(null);
  // Later, since a field gives up the focus only after its Enter has been heard.
  const login = usePhoneLogin(() => setTimeout(() => field.current?.focus(), 100));
  const [position, setPosition] = useState<Position>(Position.Resting);
  // Derived from `position` on each render, so no other code here has to start an animation:
  // setting the position is enough.
  const moves = useSheet(position, height);
  const isOpen = position !== Position.Resting;

  const navigation = useNavigation<NavigationProp<RouteParamList, 'Welcome'>>();
  const { focused } = useRouteParams<'Welcome'>();
  // Another screen can ask for an open sheet through the `focused` param. Setting state while
  // rendering makes React start over at once, and the check on `isOpen` keeps that from going
  // round in circles.
  if (focused && !isOpen) setPosition(Position.Phone);
  useEffect(() => {
    // The request is used up here. If the param stayed true, closing the sheet would open it again
    // straight away.
    if (focused) navigation.setParams({ focused: false });
  }, [focused, navigation]);

  // The keyboard comes once the sheet has arrived.
  useEffect(() => {
    // Any change of position, or another screen coming in front, cancels the waiting focus, so the
    // keyboard does not come up over the wrong page. Returning to this screen with the phone page
    // open starts the wait anew.
    if (position !== Position.Phone || !isInFront) return;
    const timer = setTimeout(() => field.current?.focus(), SLIDE_TIME + 100);
    return () => clearTimeout(timer);
  }, [position, isInFront]);

  // The keyboard goes away before the sheet moves. On the way to the phone page the effect above
  // brings it back.
  function moveTo(next: Position) {
    Keyboard.dismiss();
    setPosition(next);
  }
  // Called by the surface, the arrow and the field's focus, possibly in a row, so it must not
  // disturb a sheet that is already open. It relies on `Position.Resting` being the falsy value:
  // any other position stays.
  const open = () => setPosition((now) => now || Position.Phone);
  // One page at a time: from the other logins to the phone, and from there to rest.
  const back = () => moveTo(position === Position.OtherLogins ? Position.Phone : Position.Resting);

  // At rest, the field lets touches through to the surface outside a browser, so a touch opens the
  // sheet before anything is typed. `BackKey` is mounted only while the sheet is open and in
  // front; otherwise the key keeps its usual effect. The arrow opens the sheet first and submits
  // only when it is open.
  return (
    <Animated.View style={[styles.sheet, moves.sheet]}>
      {isOpen && isInFront && <BackKey onPress={back} />}
      <Pressable accessible={false} tabIndex={-1} onPress={open} style={styles.surface}>
        <Part inReach={isOpen} style={[styles.header, moves.onceOpen]}>
          <StackHeader
            leftComponent="Back"
            backAction={back}
            titleComponent={<Tuvo height={24} white={isDark} backgroundColor="transparent" />}
            alwaysShowTitle
            noConnectionBar
          />
        </Part>

        <Part inReach={position !== Position.OtherLogins} style={[styles.page, moves.phone]}>
          {/* A browser shows its keyboard only for a touch on the field itself. */}
          <View style={!isOpen && !isBrowser && styles.untouchable}>
            <FormPhoneNumberInput
              ref={field}
              size={isSmall ? 'Default' : 'Large'}
              label={__('onboarding.login_with_phone_label')}
              margin="None"
              value={login.value}
              onChange={login.setValue}
              onFocus={open}
              onSubmitEditing={login.submit}
              containerStyle={styles.field}
              inputComponentStyle={styles.digits}
            />
            <CircleButton
              processing={login.processing}
              onPress={isOpen ? login.submit : open}
              style={styles.arrow}
            />
          </View>
          <Part inReach={isOpen} style={moves.options}>
            {isOpen && <LoginOptions onMore={() => moveTo(Position.OtherLogins)} />}
          </Part>
        </Part>

        <Part inReach={position === Position.OtherLogins} style={[styles.page, moves.otherLogins]}>
          {isOpen && <AlternativeLogin />}
        </Part>

        {isOpen && (
          <KeyboardBar style={styles.bar}>
            <TouchablePush
              role="link"
              hitSlop={12}
              onPress={() => Navigate.immediate('TermsPrivacy')}
            >
              <Typography variant="Description" color="SecondaryGrey" style={styles.link}>
                {__('system.tuvo_terms_and_privacy')}
              </Typography>
            </TouchablePush>
          </KeyboardBar>
        )}
      </Pressable>
    </Animated.View>
  );
}

/** Android gives its back key to whoever asked for it last. */
function BackKey({ onPress }: { onPress: () => void }) {
  // The hook sits in a component of its own so that mounting it can depend on a condition.
  // Returning true marks the press as handled; without it the app would go back as well.
  useBackHandler(() => {
    onPress();
    return true;
  });
  return null;
}

/** A part that has faded out is out of reach of fingers, keys and screen readers too. */
function Part({
  inReach,
  style,
  ...props
}: ComponentProps<typeof Animated.View> & { inReach: boolean }) {
  // The order matters: what `outOfReach` returns wins over the props passed in, and the pointer
  // rule comes last in the style, so a caller's style cannot undo it.
  return (
    <Animated.View
      {...props}
      {...outOfReach(!inReach)}
      style={[style, { pointerEvents: inReach ? 'auto' : 'none' }]}
    />
  );
}

/**
 * The sheet is as tall as the screen but starts at its lower edge, pulled up by `RESTING_HEIGHT`,
 * so just that much shows at rest. The two pages lie on top of each other at the same `top`, which
 * is why only one may be in reach at a time.
 */
const themed = createStyles(({ theme }) => ({
  sheet: {
    position: 'absolute',
    top: '100%',
    marginTop: -RESTING_HEIGHT,
    width: '100%',
    height: '100%',
  },
  surface: {
    flex: 1,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: theme.main.backgroundColor,
    cursor: 'auto',
  },
  header: { zIndex: 1 },
  page: { position: 'absolute', top: 28, width: '100%', gap: 20 },
  untouchable: { pointerEvents: 'none' },
  // The label may run over the arrow, the box may not.
  field: { marginRight: 64 },
  digits: { paddingRight: 4 },
  arrow: { position: 'absolute', right: 16, bottom: 0 },
  bar: { position: 'absolute', bottom: 0, width: '100%', alignItems: 'center', padding: 20 },
  link: { textAlign: 'center', textDecorationLine: 'underline' },
}));
