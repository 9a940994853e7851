/*
 * Shows TipBubble and TalkBubble in their variants. The first two tips carry keys under which the
 * app's core state remembers that they were dismissed or collapsed, and a button resets those
 * through the store. The later tips have no keys, and the talk bubbles are drawn from a table of
 * looks.
 */
import { coreStateActions, useDispatch } from '@/core/store';
import { TalkBubble, TipBubble } from '@/Interface/Bubbles';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { Typography } from '@/Interface/Typography';
import { Section } from '../kit';

/**
 * These names go into state that belongs to the whole app, so a tip elsewhere with the same key
 * would share its fate with the one here.
 */
const keys = { closed: 'GalleryTipClosed', read: 'GalleryTipRead', folded: 'GalleryTipFolded' };

/**
 * `as const` keeps the strings as literal types, where they would otherwise widen to string. The
 * variant doubles as the React key, so each may stand here once; a direction may repeat.
 */
const talk = [
  { variant: 'Default', direction: 'Down' },
  { variant: 'LargeShadow', direction: 'Up' },
  { variant: 'Grey', direction: 'Left' },
  { variant: 'Beige', direction: 'Right' },
  { variant: 'BeigeNoShadow', direction: 'Up' },
  { variant: 'ActionBlueTint', direction: 'Down' },
] as const;

export function BubblesPage() {
  const dispatch = useDispatch();
  // Resets the folded key along with the other two, so the first tip returns opened out as well.
  // Going through `keys` includes one that is added there later.
  function forget() {
    for (const key of Object.values(keys)) dispatch(coreStateActions.setAssistant(key, false));
  }

  return (
    <>
      <Section title="Tips that remember" note="Collapsed or dismissed, they stay so.">
        <TipBubble
          header="How to help"
          icon="Idea"
          dismissKey={keys.read}
          collapseKey={keys.folded}
        >
          Open a request and offer your help. Read more at https://help.tuvo.example.
        </TipBubble>
        <TipBubble variant="Expressed" dismissKey={keys.closed}>
          Swipe a row to the left to remove it.
        </TipBubble>
        <Button size="Small" onPress={forget}>
          Bring the tips back
        </Button>
      </Section>
      <Section title="Tips">
        <TipBubble variant="Informative" header="Informative" icon="Info">
          Only members can see what is posted here.
        </TipBubble>
        <TipBubble variant="Warning" header="Warning" headerSize="Medium" icon="Warning">
          Anyone with the link can join.
        </TipBubble>
        <TipBubble header="Any icon" headerSize="Large" icon={<Icons.Ticket />}>
          Show your ticket at the door.
        </TipBubble>
      </Section>
      <Section title="Talk">
        {talk.map((look) => (
          <TalkBubble key={look.variant} {...look} style={{ marginBottom: 8 }}>
            <Typography variant="Description">{`${look.variant}, ${look.direction}`}</Typography>
          </TalkBubble>
        ))}
      </Section>
    </>
  );
}
