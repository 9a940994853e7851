/*
 * Shows the ways longer text is presented: cut short with a label to read more, formatted from
 * HTML, joined by videos, translated, and as a separate page in a frame. The samples are fixed
 * strings, and two flags in the page's state decide whether the videos are mounted and which
 * language is shown.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/Interface/Button';
import { TikTokPlayer, TypographyEmbeds } from '@/Interface/Embeds';
import { ReadMore } from '@/Interface/ReadMore';
import { useTheme } from '@/Interface/Theme';
import { Translate, TranslatePoweredByGoogle } from '@/Interface/Translate';
import { Typography } from '@/Interface/Typography';
import { WebFrame } from '@/Interface/WebFrame';
import { Section, Specimen } from '../kit';

/**
 * Shared by both shortened samples, so trimming it could leave them nothing to cut. A bare web
 * address and a phone number stand near the end for the Linkify mode to find.
 */
const long =
  'We meet by the old harbour on Saturday and walk along the water to the lighthouse. Bring warm clothes, good shoes and something to sit on. There is soup for everyone at the turning point, and a bus back for those who have had enough. The route is at www.tuvo.example/walk, and Anna answers on 412 34 567.';

/**
 * Combines a heading, emphasis and a list with an address and a phone number that carry no link
 * markup. The first list item ends in a line break, which shows whether that adds an empty line.
 */
const formatted =
  '<h2>Before you come</h2><p>Read <b>the route</b> at www.tuvo.example/walk or call +47 41 23 45 67.</p><ul><li>Warm clothes<br></li><li><s>Skis</s> <u>Good shoes</u></li></ul>';

/**
 * The video's address is plain text after other words, and a paragraph without one follows, so the
 * sample has text both before and after the video.
 */
const withVideo =
  '<p>Last year: https://youtu.be/oldTownWalk</p><p>This year we go <em>further</em>.</p>';

export function RichTextPage() {
  const { main } = useTheme();
  // onTranslate and onShowOriginal only flip this flag, and the page itself swaps one fixed
  // sentence for the other. The attribution is drawn only beside the translated text.
  const [translated, setTranslated] = useState(false);
  // Goes from false to true and not back, so the players are mounted on the first press and stay
  // until the page is left. Opening the page alone therefore doesn't mount them.
  const [showsVideos, setShowsVideos] = useState(false);

  // The frame's page is held in its data URI and needs no server. Its body tag is left open, which
  // HTML parsers close at the end of the input.
  return (
    <>
      <Section title="Read more">
        <Specimen caption="Four lines, with links">
          <ReadMore mode="Linkify">{long}</ReadMore>
        </Specimen>
        <Specimen caption="A text that fits has no label">
          <ReadMore>See you on Saturday.</ReadMore>
        </Specimen>
      </Section>
      <Section title="On another ground" white>
        <ReadMore
          variant="Description"
          numberOfLines={2}
          moreLabel="Preview"
          backgroundColor={main.alternateBackgroundColor}
        >
          {long}
        </ReadMore>
      </Section>
      <Section title="Formatted text">
        <TypographyEmbeds>{formatted}</TypographyEmbeds>
      </Section>
      <Section
        title="Videos"
        note="A player that isn't ready after 5 seconds gives way to a still."
      >
        {showsVideos ? (
          <View>
            <TypographyEmbeds>{withVideo}</TypographyEmbeds>
            <TikTokPlayer videoId="ZMtuvo" idType="short" style={{ width: 180, marginTop: 16 }} />
          </View>
        ) : (
          <Button onPress={() => setShowsVideos(true)}>Load the videos</Button>
        )}
      </Section>
      <Section title="Translation" white>
        <View>
          <Typography>{translated ? 'Bring warm clothes.' : 'Ta med varme klær.'}</Typography>
          {translated && <TranslatePoweredByGoogle />}
          <Translate
            canTranslate
            translated={translated}
            onTranslate={() => setTranslated(true)}
            onShowOriginal={() => setTranslated(false)}
          />
        </View>
      </Section>
      <Section title="Web frame" note="A page of others, kept apart from the app." white>
        <WebFrame
          title="A sample page"
          uri="data:text/html,<body style='font:16px sans-serif;background:white'>A page in a frame"
          style={{ height: 64 }}
        />
      </Section>
    </>
  );
}
