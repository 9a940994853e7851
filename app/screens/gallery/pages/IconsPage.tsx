/*
 * Shows the icons by kind: tabs, sizes, colours, the plain set, icons with special props,
 * families, debug tools and older names. Most sections read their names from the glyph tables or
 * the theme, so additions there appear without further work, while the tabs and the families are
 * listed by hand. Everything ends up in a small captioned cell, apart from the sizes, which need
 * more room.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { DebugIcons, glyphs, Icons, type IconComponent } from '@/Interface/Icons';
import { legacyIcons, Icon as OlderIcon } from '@/Interface/Legacy';
import { useTheme } from '@/Interface/Theme';
import { namesOf, Section, Specimen } from '../kit';

/**
 * The literal types matter: with plain strings, looking up Icons[name] would not be typed as a tab
 * icon that accepts active.
 */
const TABS = [
  'TabHome',
  'TabGroups',
  'TabUnits',
  'TabMessage',
  'TabOrganization',
  'TabNotification',
] as const;
const SIZES = [16, 20, 24, 32, 48];

export function IconsPage() {
  const theme = useTheme();
  // Each tab yields an array of two cells, resting and active, so both need a key, and the second
  // adds a word to keep it distinct. MSLogo and CalendarAdd are added by hand after the names from
  // glyphs.plain. The families fall into two groups by the prop that selects their glyph:
  // direction for the four named inline, variant for those in WITH_VARIANTS.
  return (
    <>
      <Section title="Tab bar" row>
        {TABS.map((name) => {
          const Tab = Icons[name];
          return [
            <Cell key={name} caption={name.replace('Tab', '')}>
              <Tab />
            </Cell>,
            <Cell key={`${name} active`} caption="active">
              <Tab active />
            </Cell>,
          ];
        })}
      </Section>
      <Section title="Sizes" note="Lines are 1.5 points wide at every size." row>
        {SIZES.map((size) => (
          <Specimen key={size} caption={String(size)} centred>
            <Icons.Calendar size={size} />
            <Icons.VerifiedFilled size={size} color="Success" />
          </Specimen>
        ))}
      </Section>
      <Section title="Colours" row>
        {namesOf(theme.icons).map((color) => (
          <Cell key={color} caption={color}>
            <Icons.HeartFilled color={color} />
          </Cell>
        ))}
      </Section>
      <Section title="The set" row>
        {namesOf(glyphs.plain).map((name) => (
          <Plain key={name} name={name} Icon={Icons[name]} />
        ))}
        <Plain name="MSLogo" Icon={Icons.MSLogo} />
        <Plain name="CalendarAdd" Icon={Icons.CalendarAdd} />
      </Section>
      <Section title="With a property of their own" row>
        <Cell caption="Lock">
          <Icons.Lock />
        </Cell>
        <Cell caption="open">
          <Icons.Lock open />
        </Cell>
        <Cell caption="House">
          <Icons.House />
        </Cell>
        <Cell caption="not filled">
          <Icons.House filled={false} />
        </Cell>
        <Cell caption="PublicPages">
          <Icons.PublicPages />
        </Cell>
        <Cell caption="not active">
          <Icons.PublicPages active={false} />
        </Cell>
        <Cell caption="CalendarGroup">
          <Icons.CalendarGroup />
        </Cell>
        <Cell caption="value 12">
          <Icons.CalendarGroup value={12} />
        </Cell>
      </Section>
      {(['Arrow', 'ArrowCircle', 'Chevron', 'Trend'] as const).map((name) => (
        <Family key={name} name={name} by="direction" />
      ))}
      {WITH_VARIANTS.map((name) => (
        <Family key={name} name={name} by="variant" />
      ))}
      <Section title="Debug tools" row>
        {Object.entries(DebugIcons).map(([name, Icon]) => (
          <Plain key={name} name={name} Icon={Icon} />
        ))}
      </Section>
      <Section title="Older names" note="The older Icon draws from the same glyphs." row>
        {namesOf(legacyIcons).map((name) => (
          <Cell key={name} caption={name}>
            <OlderIcon source={name} tint="secondary" />
          </Cell>
        ))}
      </Section>
    </>
  );
}

/**
 * Taken from the glyph table, so a misspelt or removed family in the lists fails the type check.
 */
type FamilyName = keyof typeof glyphs.varied;

/**
 * Families that choose their glyph by variant, in the order they appear on the page. The type does
 * not demand that the list is complete: a new family has to be added here to be shown.
 */
const WITH_VARIANTS: FamilyName[] = [
  'Attention',
  'Calendar',
  'Clock',
  'Comment',
  'DisplayStyle',
  'FlashLight',
  'GroupOwner',
  'GroupOwnerFilled',
  'Map',
  'MultipleUsers',
  'Notification',
  'NotificationFilled',
  'Passport',
  'Picture',
  'Repeat',
  'SingleUser',
  'Sort',
  'TextFormat',
  'Ticket',
  'User',
];

/**
 * Draws one cell for each key in the family's glyph table and passes that key under the prop named
 * by "by". With by="variant", a key k becomes variant="k". The computed prop name escapes the type
 * check, so "by" has to match the prop that the icon really reads.
 */
function Family({ name, by }: { name: FamilyName; by: 'variant' | 'direction' }) {
  // The annotation brings the differing icon types down to one, so a single JSX tag can serve
  // every family.
  const Icon: IconComponent = Icons[name];
  return (
    <Section title={name} row>
      {Object.keys(glyphs.varied[name]).map((value) => (
        <Cell key={value} caption={value}>
          <Icon {...{ [by]: value }} />
        </Cell>
      ))}
    </Section>
  );
}

function Plain({ name, Icon }: { name: string; Icon: IconComponent }) {
  return (
    <Cell caption={name}>
      <Icon />
    </Cell>
  );
}

/**
 * Puts an invisible zero-width space wherever a small letter meets a capital: "HeartFilled" can
 * wrap before "Filled". "MSLogo" has no such spot and stays in one piece. The caption changes for
 * display alone; keys and lookups keep the original name.
 */
function Cell({ caption, children }: { caption: string; children: ReactNode }) {
  // Lets a long name break between its words.
  const breakable = caption.replace(/([a-z])([A-Z])/g, '$1\u200b$2');
  return (
    <Specimen caption={breakable} centred style={styles.cell}>
      {children}
    </Specimen>
  );
}

/**
 * The equal width lines the cells up in columns, and flex-start keeps icons level at the top when
 * one caption wraps to more lines than its neighbour.
 */
const styles = StyleSheet.create({ cell: { width: 80, alignSelf: 'flex-start' } });
