/*
 * Lays out the offers of a request in sections, with the actions and the status text above them.
 * The request's tree is drawn with the renderers from Offer, then its elements are sorted by their
 * status attribute into agreed and in dialogue. The status text is made by the caller and only
 * placed here. Section and Total draw the parts, and either section is left out when it has no
 * offers.
 */
import type { RequestRecord } from '@protocol';
import { cloneElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { __, __markup, escapeMarkup } from '@/i18n';
import { type ComposedElement, elementsOf } from '@/Interface/Composed';
import { Icons } from '@/Interface/Icons';
import { Surface } from '@/Interface/Surface';
import { useTheme } from '@/Interface/Theme';
import { Typography, TypographyMarkup } from '@/Interface/Typography';

import { drawing, useRequestTree } from '../tree';
import { formatDuration } from './formatDuration';
import { Offer, OfferAction, OfferDuration } from './Offer';

const renderers = drawing({ offer: Offer, duration: OfferDuration, action: OfferAction });

/** The offers on a request: those agreed, then those under discussion. */
export function OfferList({ request, status }: { request: RequestRecord; status: ReactNode }) {
  // The root's own status is renamed, because the status passed in is a node to show. It picks the
  // second title: once the root says 'agreed', those still in dialogue are called others and
  // counted.
  const { children, status: ownStatus } = useRequestTree(request, renderers);
  const offers = elementsOf(children, 'offer');
  // An offer whose status is neither of these two appears in no section.
  const agreed = offers.filter(({ props }) => props.status === 'agreed');
  const inDialogue = offers.filter(({ props }) => props.status === 'in-dialog');
  // The footer and the shortcuts have the others.
  const actions = elementsOf(children, 'action').filter(
    ({ props }) => props.position !== 'footer' && props.icon !== 'duration',
  );
  // Shown only when more than one offer is agreed, since for a single one the row can carry its
  // own duration.
  const { totalDuration } = request;

  return (
    <View style={styles.list}>
      {actions}
      {status}
      {agreed.length > 0 && (
        <View>
          <Section title={__('requests.details.agreed_with_title')} offers={agreed} />
          {totalDuration > 0 && agreed.length > 1 && <Total seconds={totalDuration} />}
        </View>
      )}
      {inDialogue.length > 0 && (
        <Section
          title={
            ownStatus === 'agreed'
              ? __('requests.details.in_dialog_with_others_title', { count: inDialogue.length })
              : __('requests.details.in_dialog_with_title')
          }
          offers={inDialogue}
        />
      )}
    </View>
  );
}

/**
 * The offers are already drawn elements, so their place is added by cloning. Of three offers the
 * first gets first, the third gets last and the middle one neither; a single offer gets both.
 */
function Section({ title, offers }: { title: string; offers: ComposedElement[] }) {
  const { main } = useTheme();
  return (
    <Surface variant="Bordered" style={[styles.section, { backgroundColor: main.backgroundColor }]}>
      <Typography role="heading" aria-level={2} variant="HeaderS" style={styles.title}>
        {title}
      </Typography>
      {offers.map((offer, index) =>
        cloneElement(offer, { first: index === 0, last: index === offers.length - 1 }),
      )}
    </Surface>
  );
}

function Total({ seconds }: { seconds: number }) {
  const color = useTheme().name === 'dark' ? 'White' : 'ContrastBlue';
  // The text goes into a markup string, so it is escaped lest its characters be read as tags.
  const duration = escapeMarkup(formatDuration(seconds));
  return (
    <Surface variant="ActionBlueTint" style={styles.total}>
      <Icons.Summation size={32} color="ContrastBlue" />
      <TypographyMarkup
        tags={{ main: { variant: 'Paragraph', color }, b: { variant: 'ParagraphBold', color } }}
      >
        {__markup('groups.general.duration.in_total', { duration })}
      </TypographyMarkup>
    </Surface>
  );
}

const styles = StyleSheet.create({
  list: { gap: 12, paddingHorizontal: 16 },
  section: { zIndex: 1, paddingTop: 12, paddingBottom: 4, overflow: 'hidden' },
  title: { paddingHorizontal: 20, paddingBottom: 4 },
  // Its top lies under the section.
  total: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginTop: -12,
    paddingTop: 20,
    paddingBottom: 8,
    paddingHorizontal: 16,
  },
});
