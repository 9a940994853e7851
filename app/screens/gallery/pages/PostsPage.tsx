/*
 * Shows pieces used around posts: the like button, the emoji carousel, the loading card and the
 * older form state. The form's buttons dispatch actions, and the state that comes back is printed
 * as JSON beneath them. The like is local to the page and has no part in that form.
 */
import { useState } from 'react';

import { Button } from '@/Interface/Button';
import { Typography } from '@/Interface/Typography';
import { CardNoticePlaceholder, LikeButton, olderForm } from '@/screens/notices';
import { EmojiCarousel } from '@/screens/search';

import { Section } from '../kit';

export function PostsPage() {
  const [liked, setLiked] = useState(false);
  const form = olderForm.useSelector();
  const actions = olderForm.useActions();
  // The arrow functions keep the press event from reaching the actions as an argument. The order
  // here is also the order of the buttons.
  const steps = {
    'All members': () => actions.SET_NOTICE_ALL_MEMBERS(),
    Choir: () => actions.SET_NOTICE_TEAMS('Choir'),
    Text: () => actions.SET_NOTICE_DESCRIPTION('Hello'),
    // Acts as a switch: with an image set it sends null, otherwise 'lake.jpg'.
    Photo: () => actions.SET_NOTICE_IMAGE(form.image ? null : 'lake.jpg'),
    Reset: () => actions.RESET_NOTICE(),
  };

  return (
    <>
      <Section title="Like" note="It bursts each time a press fills the heart." row white>
        <LikeButton liked={liked} onChange={setLiked} />
      </Section>
      <Section title="Emoji carousel" note="It turns while a search is under way." white>
        <EmojiCarousel />
      </Section>
      <Section title="Loading" bleed>
        <CardNoticePlaceholder />
      </Section>
      <Section title="Older form" note="No screen uses this state any more." row>
        {Object.entries(steps).map(([name, step]) => (
          <Button key={name} size="Small" onPress={step}>
            {name}
          </Button>
        ))}
        <Typography variant="Small" style={{ width: '100%' }}>
          {JSON.stringify(form, null, 2)}
        </Typography>
      </Section>
    </>
  );
}
