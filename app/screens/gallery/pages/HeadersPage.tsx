/*
 * Stacks headers that normally stand at the top of a screen inside one page, in their sizes,
 * schemes and action variants. For this they are cut loose from their surroundings: the safe area
 * is set to zero, the scroll value stays at rest and the connection bar is turned off. The banner
 * for a lost connection is then shown by itself, in both phases.
 */
import { useSharedValue } from 'react-native-reanimated';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import {
  RootStackHeader,
  RootStackHeaderAction,
  RootStackHeaderActionVariant,
  StackHeader,
  StackHeaderAction,
  StackHeaderProgressBar,
  ConnectionBanner,
} from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { MainViewListSearch } from '@/Interface/MainView';
import { palette } from '@/Interface/Theme';
import { namesOf, nothing, Section, Specimen } from '../kit';

/**
 * Kept outside the component so that the context gets the same object on each render; a new one
 * would make every reader of the insets render again.
 */
const noInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/**
 * Builds a header action from a label and an icon. The icon is passed as a component and not as an
 * element, hence the capital letter, which JSX needs to tell it from a native tag. Without a
 * variant, the action falls back on its own default.
 */
const action = (label: string, Icon: typeof Icons.Add, variant?: RootStackHeaderActionVariant) => (
  <RootStackHeaderAction aria-label={label} variant={variant} onPress={nothing}>
    <Icon />
  </RootStackHeaderAction>
);

export function HeadersPage() {
  // All stack headers here share this value. Nothing on the page changes it, so they stay in the
  // look they have at 0.
  const animatedValue = useSharedValue(0);
  // Common ground for the stack headers. It is spread first, so a header can replace single
  // entries afterwards, such as "Close" for "Back" or border={false}.
  const exhibit = {
    animatedValue,
    alwaysShowTitle: true,
    noConnectionBar: true,
    border: true,
    backAction: nothing,
    leftComponent: 'Back',
  };

  // The provider hides the real insets from everything below it. Without it, a header in the
  // middle of the page that reads them would leave room for a status bar. The transparent header
  // passes its right side as a function, because the action has to take over the scheme that the
  // header hands out. The variants in the row of actions are read from
  // RootStackHeaderActionVariant itself, so a new one joins without a change here.
  return (
    <SafeAreaInsetsContext value={noInsets}>
      <Section title="Stack header" note="The title stays centred between unequal sides." bleed>
        <StackHeader
          {...exhibit}
          title="Edit profile"
          rightComponent={
            <StackHeaderAction bold onPress={nothing}>
              Save
            </StackHeaderAction>
          }
        />
        <StackHeader
          {...exhibit}
          scheme="White"
          leftComponent="Close"
          title="Spring clean-up along the whole river"
          subtitle="Saturday at ten"
          rightComponent={<StackHeaderAction processing />}
        />
        <StackHeader
          {...exhibit}
          title="New event"
          rightComponent={
            <StackHeaderAction disabled onPress={nothing}>
              Skip
            </StackHeaderAction>
          }
        >
          <StackHeaderProgressBar progress={[2, 4]} />
        </StackHeader>
        <StackHeader
          {...exhibit}
          scheme="Transparent"
          border={false}
          alwaysShowTitle={false}
          style={{ backgroundColor: palette.ContrastBlue }}
          rightComponent={({ scheme }) => (
            <StackHeaderAction scheme={scheme} aria-label="Share" onPress={nothing}>
              <Icons.Share />
            </StackHeaderAction>
          )}
        />
      </Section>
      <Section title="Large" bleed>
        <StackHeader {...exhibit} variant="Large" border={false} title="Archive" />
        <StackHeader
          {...exhibit}
          variant="LargeTall"
          scheme="White"
          leftComponent="Close"
          title="Events"
          subtitle="Riverside volunteers"
          rightComponent={action('Filter', Icons.Filter, 'Grey')}
        />
      </Section>
      <Section title="Root header" note="The first screen of each tab." bleed>
        <RootStackHeader
          noConnectionBar
          title="Groups"
          rightComponent={
            <>
              {action('Filter', Icons.Filter)}
              {action('Create', Icons.Add, 'Primary')}
            </>
          }
        >
          <MainViewListSearch />
        </RootStackHeader>
      </Section>
      <Section title="Actions" note="The transparent one only keeps a place free." row>
        {namesOf(RootStackHeaderActionVariant).map((variant) => (
          <Specimen key={variant} caption={variant} centred>
            {action(variant, Icons.Add, variant)}
          </Specimen>
        ))}
      </Section>
      <Section
        title="Connection"
        note="Stands under every header while the server is away, and when it is back."
        bleed
      >
        <ConnectionBanner phase="lost" onDismiss={nothing} />
        <ConnectionBanner phase="back" onDismiss={nothing} />
      </Section>
    </SafeAreaInsetsContext>
  );
}
