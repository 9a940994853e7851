/*
 * Draws the page shown in place of an empty list of units: a heading, a few points with icons, and
 * a button that opens the screen for creating a unit. NoUnits sets the order and the texts, and
 * Point gives each row the same form. Measures come from the shared styles, while the circle's
 * colour comes from the theme.
 */
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { type IconComponent, Icons } from '@/Interface/Icons';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';

/** Tells what units are for, and offers to found one. */
export function NoUnits() {
  return (
    <View style={styles.page}>
      <View style={styles.heading}>
        <Typography role="heading" variant="HeaderL">
          {__('units.empty.header')}
        </Typography>
        <Typography color="SecondaryGrey">{__('units.empty.body')}</Typography>
      </View>
      <Point
        Icon={Icons.Users}
        title={__('units.empty.item1.header')}
        text={__('units.empty.item1.body')}
      />
      <Point
        Icon={Icons.Tuvo}
        title={__('units.empty.item2.header')}
        text={__('units.empty.item2.body')}
      />
      <Point
        Icon={Icons.Lock}
        title={__('units.empty.item3.header')}
        text={__('units.empty.item3.body')}
      />
      <Button
        variant="Primary"
        size="Large"
        leftComponent={<Icons.Add />}
        onPress={() => Navigate.to('UnitCreate')}
        style={styles.create}
      >
        {__('units.empty.footer_action')}
      </Button>
    </View>
  );
}

interface PointProps {
  /**
   * Passed as a component and not as an element, so that Point itself sets the colour.
   */
  Icon: IconComponent;
  title: string;
  text: string;
}

function Point({ Icon, title, text }: PointProps) {
  // Read while rendering, because the styles below are created once, when the module loads, and
  // cannot follow the theme.
  const backgroundColor = useTheme().surface.DarkBeige.backgroundColor;
  return (
    <View style={styles.point}>
      <View style={[styles.circle, { backgroundColor }]}>
        <Icon color="ActionBlue" />
      </View>
      <View style={styles.texts}>
        <Typography variant="HeaderS" color="AlmostBlack">
          {title}
        </Typography>
        <Typography variant="Description" color="SecondaryGrey">
          {text}
        </Typography>
      </View>
    </View>
  );
}

/**
 * The automatic top margin of the button takes up the height left on the page and so pushes the
 * button to the bottom. The texts may shrink, which lets long lines wrap beside the circle instead
 * of running past the edge.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, padding: 16 },
  heading: { gap: 12, marginBottom: 32 },
  point: { flexDirection: 'row', alignItems: 'center', gap: 16, marginVertical: 10 },
  circle: {
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: { flexShrink: 1 },
  create: { marginTop: 'auto' },
});
