import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { setTransitionsEnabled } from '@/core/store';
import { __ } from '@/i18n';
import { ContextMenu, ContextMenuItem } from '@/Interface/ContextMenu';
import { Icons } from '@/Interface/Icons';
import { Typography } from '@/Interface/Typography';

const lists = [
  { name: 'Requests', label: 'system.all_requests', Icon: Icons.Wave },
  { name: 'RequestsYour', label: 'system.your_requests', Icon: Icons.Heart },
  { name: 'RequestsAgreements', label: 'system.your_agreements', Icon: Icons.Agreement },
] as const;

const TRANSITION = 200;

/** The title of a list of help requests, with a menu that leads to the others. */
export function RequestsTitle() {
  const navigation = useNavigation();
  const route = useRoute();
  const current = lists.find(({ name }) => name === route.name);

  /** At once, as a tab would: the lists stand side by side. */
  function switchTo(name: string) {
    setTransitionsEnabled(false);
    setTimeout(() => {
      navigation.dispatch(StackActions.replace(name));
      setTimeout(() => setTransitionsEnabled(true), TRANSITION);
    });
  }

  return (
    <View>
      <Typography
        role="heading"
        aria-level={1}
        variant="HeaderM"
        numberOfLines={1}
        adjustsFontSizeToFit
        allowFontScaling={false}
      >
        {__('system.requests')}
      </Typography>
      <ContextMenu
        trigger={
          <View style={styles.trigger}>
            <Typography
              variant="DescriptionSemibold"
              color="SecondaryGrey"
              numberOfLines={1}
              allowFontScaling={false}
            >
              {__(current?.label ?? 'system.scheduled')}
            </Typography>
            <Icons.Chevron direction="Down" size={18} color="SecondaryGrey" />
          </View>
        }
      >
        {lists.map(({ name, label, Icon }) => (
          <ContextMenuItem
            key={name}
            variant={name === current?.name ? 'Action' : 'Default'}
            aria-current={name === current?.name}
            leftComponent={<Icon />}
            onPress={() => {
              if (name !== route.name) switchTo(name);
            }}
          >
            {__(label)}
          </ContextMenuItem>
        ))}
      </ContextMenu>
    </View>
  );
}

const styles = StyleSheet.create({ trigger: { flexDirection: 'row', alignItems: 'center' } });
