/*
 * Draws a help request as a card: the names and faces of its two titles, its description, and a
 * summary whose layout the server sends as a tree of elements. `useServerComposition` gets that
 * tree together with the `renderers` table, so the functions under the card are reached by element
 * name and not called from here. The request's id reaches them through a context instead of a
 * prop.
 */
import type { RequestRow } from '@protocol';
import { createContext, use, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { VerboseLog } from '@/core/base/VerboseLog';
import { Avatar } from '@/Interface/Avatar';
import { Card, CardFooter, type CardProps } from '@/Interface/Card';
import {
  type ComposedProps,
  elementsOf,
  useModalAction,
  useServerComposition,
} from '@/Interface/Composed';
import { Icons } from '@/Interface/Icons';
import { Label, type LabelVariant } from '@/Interface/Label';
import { ActionButton, FaceRowLegacyLargeFacePile } from '@/Interface/Legacy';
import { TouchablePush } from '@/Interface/Pressable';
import { ReadMore } from '@/Interface/ReadMore';
import { useTheme } from '@/Interface/Theme';
import { Navigate } from '@/navigation';
import { displayName } from '@/utils';

import { OlderCardHeader } from './OlderCardHeader';
import { SeenByLink } from './SeenByLink';

/**
 * The keys are element names, and `elementsOf` below asks for children by the same names, so
 * rename both together. The functions are hoisted, which lets the table stand above them.
 */
const renderers = { offers: Offers, offer: Offer, action: Action, authors: Authors, user: User };

/** The id of the help request, if the reader may list who has seen it. */
const ListableRequest = createContext<string | undefined>(undefined);

/** The help request card before the present one. */
export function OlderCardRequest({
  style,
  onPress,
  children,
  ...request
}: RequestRow & Pick<CardProps, 'style' | 'onPress' | 'children'>) {
  const { card } = useTheme();
  const { majorTitle, minorTitle } = request;
  // The result has to be placed inside `ListableRequest` below, because `Offers` reads the
  // request's id from there.
  const summary = useServerComposition(request.statusSummary.elements, renderers);

  return (
    <Card {...{ style, onPress }}>
      <OlderCardHeader
        title={displayName(majorTitle)}
        subtitle={minorTitle ? displayName(minorTitle) : undefined}
        createdAt={request.createdAt}
        avatars={[majorTitle, minorTitle]}
        icon="waveOutlined18"
      />
      <ReadMore variant="Description" backgroundColor={card.backgroundColor} style={styles.text}>
        {request.description}
      </ReadMore>
      <ListableRequest value={request.canListSeenBy ? request._id : undefined}>
        {summary}
      </ListableRequest>
      {children}
    </Card>
  );
}

/**
 * Sorts its children by element name: offers become chips, actions go into the footer, and
 * children of another name are not drawn. The `typeof` test lets a count of 0 through, and draws
 * no link when the server sent no number. Without an id from the context the count still shows,
 * but pressing it opens nothing.
 */
function Offers({ seenBy, children }: ComposedProps & { seenBy?: unknown }) {
  const requestId = use(ListableRequest);
  const offers = elementsOf(children, 'offer');
  return (
    <>
      {offers.length > 0 && <View style={styles.chips}>{offers}</View>}
      <CardFooter
        rightComponent={
          typeof seenBy === 'number' && (
            <SeenByLink count={seenBy} item={requestId ? { requestId } : undefined} />
          )
        }
      >
        {elementsOf(children, 'action')}
      </CardFooter>
    </>
  );
}

/**
 * A status without an entry gives undefined, which `Offer` takes as unsupported.
 */
const chips: Partial<Record<string, LabelVariant>> = {
  'in-dialog': 'WarningTint',
  agreed: 'SuccessTint',
  expired: 'ErrorTint',
  pending: 'Grey',
};

function Offer({ status = '', label, href }: ComposedProps & { status?: string; label?: string }) {
  const variant = chips[status];
  // The hook must stand before the early return, so that it runs on every render. An offer with a
  // label and an unknown status is logged and not drawn; one without a label is left out silently.
  useEffect(() => {
    if (label && !variant) VerboseLog.warn('CardRequest', `Unsupported offer status ${status}`);
  }, [label, variant, status]);
  if (!label || !variant) return null;

  return (
    <TouchablePush onPress={href ? () => Navigate.openUrl(href) : undefined}>
      <Label
        size="Small"
        variant={variant}
        leftComponent={status === 'agreed' && <Icons.Agreement />}
      >
        {label}
      </Label>
    </TouchablePush>
  );
}

const actionIcons = { contact: 'message18', request: 'waveOutlined18' } as const;

/**
 * Any `mode` but 'action', a missing one too, gives the secondary look.
 */
function Action(props: ComposedProps & { mode?: string; icon?: keyof typeof actionIcons }) {
  const { action } = useModalAction(props);
  return (
    <ActionButton
      size="small"
      noFill
      type={props.mode === 'action' ? 'primary-alt' : 'secondary-alt'}
      leftComponent={props.icon && actionIcons[props.icon]}
      onPress={action}
    >
      {props.children}
    </ActionButton>
  );
}

/**
 * The values come untyped from the server's elements. A missing one becomes an empty string, where
 * `String(undefined)` would give the word "undefined".
 */
const faceOf = ({ name, avatar }: { name?: unknown; avatar?: unknown }) => ({
  name: String(name ?? ''),
  avatar: { secure_url: String(avatar ?? '') },
});

/**
 * Reads the props of its `user` children as data and doesn't render them, so a `size` on such a
 * child has no effect here.
 */
function Authors({ max, children }: ComposedProps & { max?: number }) {
  const { card } = useTheme();
  const users = elementsOf(children, 'user').map(({ props: { name, avatar } }) =>
    faceOf({ name, avatar }),
  );
  return (
    <FaceRowLegacyLargeFacePile
      users={users}
      limit={max}
      size={30}
      background={card.backgroundColor}
    />
  );
}

function User({ size = 30, ...person }: { name?: string; avatar?: string; size?: number }) {
  return <Avatar user={faceOf(person)} size={size} />;
}

const styles = StyleSheet.create({
  text: { marginBottom: 12 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginBottom: 12 },
});
