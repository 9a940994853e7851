/*
 * Tells how a search went and offers another one. The two notes just name the prompt and its
 * outcome, while the failure and the closing offer share one inner layout and differ in what
 * surrounds it. Nothing is kept here: a press goes straight back to the caller.
 */
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { Illustration } from '@/Interface/Illustrations';
import { Surface } from '@/Interface/Surface';
import { Typography } from '@/Interface/Typography';

/**
 * As a status, this can be read out without breaking in on the person, unlike the alert in
 * Failure.
 */
export function ResultsFor({ prompt }: { prompt: string }) {
  return (
    <Surface role="status" variant="Bordered" style={styles.note}>
      <Typography variant="Small" color="SecondaryGrey">
        {__('home.magic_search.results_for')}
      </Typography>
      <Typography variant="LargeDescriptionBold">{prompt}</Typography>
    </Surface>
  );
}

/**
 * The prompt goes into the translated sentence here, and not on a line of its own as in
 * ResultsFor. The heading stands outside the frame and leads over to the examples, which the
 * list's header puts next.
 */
export function NoMatches({ prompt }: { prompt: string }) {
  return (
    <>
      <Surface role="status" variant="Bordered" style={styles.note}>
        <Typography variant="Small" color="SecondaryGrey">
          {__('home.magic_search.no_results.title', { searchValue: prompt })}
        </Typography>
      </Surface>
      <Typography role="heading" aria-level={2} variant="HeaderS" style={styles.encouragement}>
        {__('home.magic_search.no_results.subtitle')}
      </Typography>
    </>
  );
}

/**
 * The button borrows its label from the subtitle of NoMatches, so a change to that translation
 * shows in both places.
 */
export function Failure({ onPress }: { onPress: () => void }) {
  return (
    <Surface role="alert" variant="Bordered" style={styles.panel}>
      <Illustration.Cat style={styles.cat} />
      <NewSearchOffer
        title={__('home.magic_search.error.title')}
        body={__('home.magic_search.error.description')}
        action={__('home.magic_search.no_results.subtitle')}
        onPress={onPress}
      />
    </Surface>
  );
}

/**
 * Closes a list that has hits. MagicSearchList gives it the same handler as Failure, so both start
 * over in the same way.
 */
export function SomethingElse({ onPress }: { onPress: () => void }) {
  return (
    <View style={styles.end}>
      <Surface style={styles.panel}>
        <NewSearchOffer
          title={__('home.magic_search.something_else.title')}
          body={__('home.magic_search.something_else.description')}
          action={__('home.magic_search.something_else.action')}
          onPress={onPress}
        />
      </Surface>
      <Illustration.HandStand width="100%" height={220} />
    </View>
  );
}

interface NewSearchOfferProps {
  title: string;
  body: string;
  action: string;
  onPress: () => void;
}

/**
 * Returns a fragment, so its parts become direct children of the caller's panel and take their gap
 * and centring from there. A new caller has to bring such a container.
 */
function NewSearchOffer({ title, body, action, onPress }: NewSearchOfferProps) {
  return (
    <>
      <Typography role="heading" aria-level={2} variant="HeaderS" style={styles.centred}>
        {title}
      </Typography>
      <Typography variant="Description" color="SecondaryGrey" style={styles.centred}>
        {body}
      </Typography>
      <Button
        variant="Primary"
        leftComponent={<Icons.Search />}
        onPress={onPress}
        style={styles.action}
      >
        {action}
      </Button>
    </>
  );
}

/**
 * Margins add to the panel's gap of 6: the button stands 6 + 12 = 18 below the text, and the title
 * 16 below the cat.
 */
const styles = StyleSheet.create({
  note: { gap: 2, paddingVertical: 12, paddingHorizontal: 16 },
  encouragement: { marginTop: 8, marginHorizontal: 4 },
  panel: { alignItems: 'center', gap: 6, paddingVertical: 24, paddingHorizontal: 16 },
  cat: { marginBottom: 10 },
  centred: { textAlign: 'center' },
  action: { marginTop: 12 },
  end: { gap: 24, marginTop: 8, marginBottom: 24, marginHorizontal: 16 },
});
