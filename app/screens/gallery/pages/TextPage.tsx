/*
 * Shows the text components: each typography style with its measures, markup with a link that
 * reports its press, and free text with addresses, numbers and emoji. The style list and the long
 * article are built once, when the module loads. The only state is the last value a link press
 * handed over, which is shown in the caption above that link.
 */
import { useState } from 'react';
import { escapeMarkup, markup } from '@/i18n';
import {
  Typography,
  TypographyLinkify,
  TypographyMarkup,
  TypographyVariant,
} from '@/Interface/Typography';
import { namesOf, Section, Specimen } from '../kit';

/**
 * Subtracting a from b sorts downwards: for sizes 16 and 24 the result is 8, so 24 goes first.
 * Styles of equal size keep their order from `namesOf`.
 */
const largestFirst = namesOf(TypographyVariant).sort(
  (a, b) => TypographyVariant[b].fontSize - TypographyVariant[a].fontSize,
);

const article = markup`<h2>Spring clean-up</h2>
  <p>We meet at <b>ten</b> by the <em>old</em> boathouse, <s>Saturday</s> <u>Sunday</u>.</p>
  <ul><li>Gloves</li><li>A rake, if you have one that you can spare for the whole day</li></ul>
  <ol><li>Coffee</li><li>Work</li></ol>
  <blockquote>Many hands make light work.</blockquote>`;

/**
 * The name in the invitation goes through `escapeMarkup`, because its `<` and `&` would otherwise
 * count as markup. The tags around it are meant to be read as tags and are written directly in the
 * template.
 */
export function TextPage() {
  // `setPressed` is passed as the link handler itself, so the value it receives replaces the text
  // in the caption.
  const [pressed, setPressed] = useState('none yet');
  return (
    <>
      <Section title="Styles">
        {largestFirst.map((variant) => {
          // Read from the same table the sort uses, so the caption follows any change to a style.
          // A size of 16 with a line height of 24 reads 16/24.
          const { fontSize, lineHeight } = TypographyVariant[variant];
          return (
            <Specimen
              key={variant}
              caption={`${variant} · ${fontSize}/${lineHeight}`}
              style={{ gap: 0 }}
            >
              <Typography variant={variant}>Good neighbours</Typography>
            </Specimen>
          );
        })}
      </Section>
      <Section title="Markup">
        <Specimen caption={`Link pressed: ${pressed}`}>
          <TypographyMarkup
            tags={{ main: { variant: 'Description', color: 'SecondaryGrey' } }}
            onLinkPress={setPressed}
          >
            {markup`<b>${escapeMarkup('Anna <3 & Ola')}</b> invited you. Read the <a href="#terms">terms</a> first.`}
          </TypographyMarkup>
        </Specimen>
        <Specimen caption="Headings, paragraphs and lists">
          <TypographyMarkup>{article}</TypographyMarkup>
        </Specimen>
      </Section>
      <Section title="What people write">
        <Specimen caption="Addresses and numbers become links">
          <TypographyLinkify>
            The map is at www.example.org/map. Write to anna@example.org, or call +47 912 34 567.
          </TypographyLinkify>
        </Specimen>
        <Specimen caption="Emoji in the system's font">
          <Typography>Tusen takk 👍🏽 Hele familien kommer 👨‍👩‍👧 ❤️ 🇳🇴</Typography>
        </Specimen>
      </Section>
    </>
  );
}
