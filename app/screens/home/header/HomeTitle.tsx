/*
 * Picks Home's title from the person's newness and the server's greeting, and fades in each new
 * text.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { useIsNewUser } from '@/core/store';
import { __ } from '@/i18n';
import { Fade } from '@/Interface/Motion';
import { Typography } from '@/Interface/Typography';

import { useFeedCards } from '../cards';

const GREETING_DELAY = 2000;

/** Says "Home" at first and greets the person a moment later; a new person is welcomed at once. */
export function HomeTitle() {
  const isNewUser = useIsNewUser();
  const message = useFeedCards().greetingsCard?.message;
  const [greeting, setGreeting] = useState<string>();

  useEffect(() => {
    // An empty message starts no timer and leaves an earlier greeting standing.
    if (!message) return;
    const timer = setTimeout(() => setGreeting(message), GREETING_DELAY);
    // Clearing the timer means that a newer message within the delay replaces the waiting one and
    // starts the full 2000 ms again.
    return () => clearTimeout(timer);
  }, [message]);

  const title = isNewUser ? __('system.welcome_to_tuvo') : (greeting ?? __('system.home'));
  // The key makes a changed title a new element, so the fade plays again.
  return (
    <Fade key={title} testID="HomeTitle" shown appear duration={200} delay={100} style={styles.fit}>
      <Typography role="heading" variant="HeaderL" allowFontScaling={false} numberOfLines={2}>
        {title}
      </Typography>
    </Fade>
  );
}

const styles = StyleSheet.create({ fit: { maxWidth: '100%' } });
