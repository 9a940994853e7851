/*
 * Renders sample trees of server-composed nodes with components chosen by tag. `Tree` passes the
 * nodes and two renderer maps, one for the page and one for modals, to `useServerComposition`.
 * Links under /gallery/ are handled by a route registered when the module loads; it announces each
 * run through an emitter, and the mounted page appends it to a visible list. The emitter is needed
 * because the route handler lives outside React and cannot reach the page's state.
 */
import type { CompositionNode } from '@protocol';
import { useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { createEmitter } from '@/core/base/createEmitter';
import { Snackbar } from '@/core/store';
import { Button } from '@/Interface/Button';
import {
  elementsOf,
  ModalPromptComponents,
  NullRenderer,
  useModalAction,
  useServerComposition,
  useStep,
  type ComposedProps,
  type Renderers,
} from '@/Interface/Composed';
import { ActionDispatcher } from '@/Interface/Composed/ActionDispatcher';
import { FormItemCheckbox } from '@/Interface/Form';
import { ActionDrawer, ActionDrawerOption, Drawer } from '@/Interface/Overlays';
import { Icons } from '@/Interface/Icons';
import { Typography } from '@/Interface/Typography';
import { sleep } from '@/utils';
import { Section } from '../kit';
import { sampleTrees } from './sampleTrees';

/**
 * Carries one line of text per run. The page subscribes on mount, so its list holds only the runs
 * since then.
 */
const linkRan = createEmitter<[description: string]>();

// The gallery's own links take a moment, as a server would, and say what they were given.
ActionDispatcher.registerRoute('/gallery/:method', async (values, start, finish) => {
  // Takes out the three fields that are not to be listed, so `data` holds just what else the link
  // was given.
  const { method, routeParams, screens, ...data } = values;
  const given = Object.entries(data).map(([name, value]) => `${name}: ${value}`);
  // A method `join` with an id of 5 gives "join · id: 5". It is sent before the wait, so the list
  // shows the run while the link is still at work, and the snackbar follows after 600 ms.
  linkRan.emit([method, ...given].join(' · '));
  start();
  await sleep(600);
  Snackbar.add({ body: `Ran ${method}` });
  // Closes what `start` opened, so it comes last, after the wait and the message.
  finish(true);
});

const Root = ({ children }: ComposedProps) => <View style={styles.column}>{children}</View>;
const Message = ({ children }: ComposedProps) => <Typography>{children}</Typography>;
const Bold = ({ children }: ComposedProps) => <Typography weight="700">{children}</Typography>;

/**
 * The hook supplies both the press handler and the progress state, so the button shows the
 * progress of the action it started.
 */
function Action(props: ComposedProps) {
  const { action, processingState } = useModalAction(props);
  return (
    <Button processing={processingState} onPress={action}>
      {props.children}
    </Button>
  );
}

/**
 * A component of its own so that `useModalAction` is called once per entry. `Menu` could not call
 * the hook inside its loop, where the number of calls would follow the number of entries.
 */
const MenuEntry = (props: ComposedProps) => (
  <ActionDrawerOption
    variant="Destructive"
    leftComponent={<Icons.Trash />}
    onPress={useModalAction(props).action}
  >
    {props.children}
  </ActionDrawerOption>
);

/**
 * Reads its `action` children as data and turns their props into drawer options. They therefore do
 * not go through `Action`, and appear only once the button has opened the drawer.
 */
function Menu({ children }: ComposedProps) {
  const entries = elementsOf(children, 'action').map(({ key, props }) => (
    <MenuEntry key={key} {...props} />
  ));
  return (
    <Button onPress={() => Drawer.open(<ActionDrawer>{entries}</ActionDrawer>)}>
      Open the menu
    </Button>
  );
}

/**
 * Keeps the choice in the step's params instead of local state, so whatever reads the params sees
 * it too. Picking an option writes `selected`, the new params change `chosen`, and the effect then
 * updates `valid`.
 */
function Select({ children }: ComposedProps) {
  const { params, navigation } = useStep();
  // The selection is an array with one entry at most here; before the first pick it may be absent,
  // and `chosen` is then undefined.
  const chosen = params.selected?.[0];
  // A layout effect runs before the screen is painted, so the step is marked as not valid from the
  // start, until an option is chosen.
  useLayoutEffect(() => navigation.setParams({ valid: !!chosen }), [navigation, chosen]);

  return (
    <View role="radiogroup" style={styles.choices}>
      {elementsOf(children, 'option').map(({ key, props }) => (
        <FormItemCheckbox
          key={key}
          selected={props.value === chosen}
          onChange={() => navigation.setParams({ selected: [String(props.value)] })}
        >
          <Typography>{props.children}</Typography>
        </FormItemCheckbox>
      ))}
    </View>
  );
}

/**
 * The keys are the tag names found in the nodes, so they have to match the trees exactly.
 */
const renderers: Renderers = {
  offers: Root,
  message: Message,
  b: Bold,
  action: Action,
  sheet: Menu,
};
/**
 * The tag `b` has another component here than on the page. `option` renders nothing by itself,
 * because `Select` reads the options from its children and draws them.
 */
const modalRenderers: Renderers = {
  b: ModalPromptComponents.ModalPromptTextBold,
  select: Select,
  option: NullRenderer,
};

/**
 * Calls a hook, so it has to be rendered as a component; each tree on the page then gets a hook
 * state of its own.
 */
const Tree = ({ nodes }: { nodes: CompositionNode[] }) =>
  useServerComposition(nodes, renderers, modalRenderers);

export function TreesPage() {
  const [runs, setRuns] = useState<string[]>([]);
  // Subscribes once, and the value returned by `subscribe` serves as the effect's cleanup. The
  // updater form is needed because the callback outlives the first render and would otherwise keep
  // adding to the empty list it saw then.
  useEffect(() => linkRan.subscribe((run) => setRuns((earlier) => [...earlier, run])), []);

  return (
    <>
      <Section title="A text" note="Each screen brings the components for its own tags.">
        <Tree nodes={sampleTrees.message} />
      </Section>
      <Section title="Prompts and steps">
        <Tree nodes={sampleTrees.menu} />
        <Tree nodes={sampleTrees.prompt} />
        <Tree nodes={sampleTrees.steps} />
      </Section>
      <Section title="Links" note="However often it is tapped, a button acts once.">
        <Tree nodes={sampleTrees.links} />
      </Section>
      <Section title="Links that have run" white>
        {runs.length === 0 && <Typography color="SecondaryGrey">None yet</Typography>}
        {runs.map((run, index) => (
          <Typography key={index} testID="run" variant="Description">
            {run}
          </Typography>
        ))}
      </Section>
    </>
  );
}

const styles = StyleSheet.create({
  column: { gap: 16 },
  choices: { marginHorizontal: -16, paddingVertical: 16 },
});
