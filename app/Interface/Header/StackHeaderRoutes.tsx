/*
 * Shows a screen's title over a small label that opens a menu of sibling screens. The current
 * route's name, looked up in `routes`, decides both the label and the highlighted item. Choosing
 * another item replaces the current screen in the stack, with the store's transitions switched off
 * around the change.
 */
import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { setTransitionsEnabled } from '@/core/store';
import { ContextMenu, ContextMenuItem } from '@/Interface/ContextMenu';
import { type IconComponent, Icons } from '@/Interface/Icons';
import { Typography, useFit } from '@/Interface/Typography';

interface SiblingRoute {
  name: string;
  label: string;
  Icon: IconComponent;
  badge?: ReactNode;
}

interface StackHeaderRoutesProps {
  title: string;
  /** Says more than the screen's name would: what its content belongs to. */
  subtitle?: string;
  /** Screens that stand side by side. */
  routes: readonly SiblingRoute[];
  /** Names a screen that is none of them. */
  otherLabel?: string;
}

/**
 * Milliseconds between dispatching the replacement and switching transitions back on.
 */
const TRANSITION = 200;

/** A title over a menu that leads to the screens beside this one. */
export function StackHeaderRoutes({ title, subtitle, routes, otherLabel }: StackHeaderRoutesProps) {
  const navigation = useNavigation();
  const route = useRoute();
  const titleFit = useFit();
  const labelFit = useFit();
  // Undefined when this screen is not in `routes`: then no item is marked, and the label falls
  // back to `otherLabel` unless there is a `subtitle`.
  const current = routes.find(({ name }) => name === route.name);

  /** At once, as a tab would. */
  function switchTo(name: string) {
    // Replacing a screen with itself would mount it afresh and lose its local state.
    if (name === route.name) return;
    // The order matters: transitions go off now, the replacement waits for a later task, and they
    // come back 200 ms after that, so the new screen never arrives while they are still on.
    setTransitionsEnabled(false);
    setTimeout(() => {
      // A replacement keeps the stack's depth, so going back leads to what lay beneath rather than
      // through each sibling visited.
      navigation.dispatch(StackActions.replace(name));
      setTimeout(() => setTransitionsEnabled(true), TRANSITION);
    });
  }

  return (
    <View>
      <Typography
        {...titleFit}
        role="heading"
        aria-level={1}
        variant="HeaderM"
        numberOfLines={1}
        allowFontScaling={false}
      >
        {title}
      </Typography>
      <ContextMenu
        trigger={
          <View style={styles.trigger}>
            <Typography
              {...labelFit}
              variant="DescriptionSemibold"
              color="SecondaryGrey"
              numberOfLines={1}
              allowFontScaling={false}
              style={styles.label}
            >
              {subtitle ?? current?.label ?? otherLabel}
            </Typography>
            <Icons.Chevron direction="Down" size={18} color="SecondaryGrey" />
          </View>
        }
      >
        {routes.map(({ name, label, Icon, badge }) => (
          <ContextMenuItem
            key={name}
            variant={name === current?.name ? 'Action' : 'Default'}
            aria-current={name === current?.name}
            leftComponent={<Icon />}
            rightComponent={badge}
            onPress={() => switchTo(name)}
          >
            {label}
          </ContextMenuItem>
        ))}
      </ContextMenu>
    </View>
  );
}

const styles = StyleSheet.create({
  trigger: { flexDirection: 'row', alignItems: 'center' },
  label: { flexShrink: 1 },
});
