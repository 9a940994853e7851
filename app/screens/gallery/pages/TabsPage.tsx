/*
 * Shows a tab bar with its pages, and folding sections below it. Both the pages and the bar are
 * mapped from one `tabs` list, and a single state value, the label of the current tab, decides
 * which page is active and which item is focused. Pressing an item stores its label and so moves
 * both together.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Badge } from '@/Interface/Badge';
import { CollapsibleSection } from '@/Interface/Collapsible';
import { Icons } from '@/Interface/Icons';
import { MainViewTab } from '@/Interface/MainView';
import { Surface } from '@/Interface/Surface';
import { TabBarItem } from '@/Interface/TabBarItem';
import { Typography } from '@/Interface/Typography';
import { Section } from '../kit';

/**
 * The label serves as React key, as stored selection and as visible text, so it has to be unique.
 * Each entry is spread whole into `TabBarItem`, so a field added here becomes a prop there;
 * `badge` may be left out.
 */
const tabs = [
  { label: 'Home', icon: <Icons.TabHome />, badge: <Badge value={3} /> },
  { label: 'Groups', icon: <Icons.TabGroups /> },
  { label: 'Messages', icon: <Icons.TabMessage />, badge: <Badge value={42} /> },
  { label: 'Units', icon: <Icons.TabUnits /> },
];

export function TabsPage() {
  // Has to match one of the labels exactly. With any other value no page would be active and no
  // tab focused, so renaming Home means changing it here too.
  const [current, setCurrent] = useState('Home');
  return (
    <>
      <Section title="Tabs" note="Every page stays mounted; only one is within reach." bleed>
        <View style={styles.pages}>
          {tabs.map(({ label }) => (
            <MainViewTab key={label} active={label === current}>
              <Surface variant="Elevated" style={styles.page}>
                <Typography variant="HeaderS">{`The page of ${label}`}</Typography>
              </Surface>
            </MainViewTab>
          ))}
        </View>
        <View role="tablist" style={styles.bar}>
          {tabs.map((tab) => (
            <TabBarItem
              key={tab.label}
              {...tab}
              focused={tab.label === current}
              onPress={() => setCurrent(tab.label)}
            />
          ))}
        </View>
      </Section>
      <Section title="Folding sections" bleed>
        <CollapsibleSection title="This week">
          <Typography style={styles.folded}>A walk on Tuesday, and soup on Friday.</Typography>
        </CollapsibleSection>
        <CollapsibleSection title="Later" badge={2} initialCollapsed>
          <Typography style={styles.folded}>The quiz, and the winter swim.</Typography>
        </CollapsibleSection>
      </Section>
    </>
  );
}

/**
 * The box around the pages has a fixed height, so a page whose content outgrows it does not push
 * the tab bar down.
 */
const styles = StyleSheet.create({
  pages: { height: 120 },
  page: { flex: 1, margin: 16, marginTop: 0, alignItems: 'center', justifyContent: 'center' },
  bar: { flexDirection: 'row', height: 66 },
  folded: { marginHorizontal: 20 },
});
