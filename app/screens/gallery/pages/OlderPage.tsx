/*
 * Shows the legacy components together: headings and body text, action buttons in their types and
 * states, and circle icons. The samples are mostly mapped from lists of names, and the page holds
 * no state. Its own handler, behind the terms link, opens a snackbar, while the other presses go
 * to the shared nothing.
 */
import { Snackbar } from '@/core/store';
import { markup } from '@/i18n';
import {
  ActionButton,
  Body,
  CircleIcon,
  FormattedText,
  Header,
  ScreenTitle,
} from '@/Interface/Legacy';
import { nothing, Section, Specimen } from '../kit';

/**
 * Inferred as string[], so the compiler doesn't check the spelling of single entries. Each string
 * becomes key, type and visible text, so it must be unique within the list.
 */
const buttonTypes = [
  'primary',
  'primary-inv',
  'primary-alt',
  'positive',
  'positive-inv',
  'negative',
  'negative-inv',
  'secondary',
  'secondary-alt',
  'secondary-dark',
];
/**
 * Used in the same way, and also as aria-label, since a circle icon has no text of its own to be
 * announced.
 */
const circleTypes = [
  'primary',
  'primary-light',
  'positive',
  'positive-label',
  'negative',
  'negative-label',
  'uiwhite',
  'uilight',
  'uigrey',
  'uidark',
];

/**
 * The hrefTrigger key terms is the link's href without its #, so the two have to be renamed
 * together. as const keeps the sizes as literal types where a bare array would widen to string.
 * The two lists of circle icons may share names, because React compares keys within one array
 * only.
 */
export function OlderPage() {
  return (
    <>
      <Section title="Headings and text">
        <ScreenTitle
          title="Screen title"
          subTitle="With a subtitle"
          small
          style={{ marginHorizontal: 0 }}
        />
        {(['H3', 'H4', 'H5'] as const).map((size) => (
          <Header key={size} size={size}>{`Header ${size}`}</Header>
        ))}
        {['large', 'regular', 'small', 'tiny'].map((size) => (
          <Body key={size} size={size}>{`Body, ${size}`}</Body>
        ))}
        <Body
          html
          hrefTrigger={{ terms: () => Snackbar.add({ body: 'The terms', variant: 'Info' }) }}
        >
          {markup`Invited by <b>Anna Berg</b>, who accepted <a href="#terms">the terms</a>.`}
        </Body>
        <Body html>{markup`The garden’s 40 m<sup>2</sup> bind a little CO<sub>2</sub>.`}</Body>
        <FormattedText>Call +47 912 34 567 or write to anna@example.org.</FormattedText>
      </Section>
      <Section title="Action buttons" row>
        {buttonTypes.map((type) => (
          <ActionButton key={type} type={type} size="medium" onPress={nothing}>
            {type}
          </ActionButton>
        ))}
      </Section>
      <Section title="Shapes and states" row>
        <ActionButton type="primary" rounded="rounded" leftComponent="plus24" onPress={nothing}>
          Rounded
        </ActionButton>
        <ActionButton type="primary-inv" size="small" outline noFill onPress={nothing}>
          Outline
        </ActionButton>
        <ActionButton type="primary" disabled>
          Disabled
        </ActionButton>
        <ActionButton type="primary" processing>
          Processing
        </ActionButton>
      </Section>
      <Section title="Circle icons" row>
        {circleTypes.map((type) => (
          <Specimen key={type} caption={type} centred>
            <CircleIcon source="bell" type={type} aria-label={type} onPress={nothing} />
          </Specimen>
        ))}
        {(['small', 'medium', 'xlarge', 'xxlarge'] as const).map((size) => (
          <Specimen key={size} caption={size} centred>
            <CircleIcon source="plus24" type="primary" size={size} />
          </Specimen>
        ))}
      </Section>
    </>
  );
}
