/*
 * Shows the title of a request, the avatars, a line that tells who asks and a line that tells
 * where and since when. Both lines are markup whose links carry short targets such as #author. A
 * pressed link hands its target to follow, which finds the matching navigation in a table. Names
 * and times are escaped before they enter the markup, so that their characters can't be read as
 * tags.
 */
import type { RequestRecord } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { useAge } from '@/hooks';
import { __, __markup, escapeMarkup, joinMarkup, type Markup, markup } from '@/i18n';
import { AvatarPair } from '@/Interface/Avatar';
import { Icons } from '@/Interface/Icons';
import { Label } from '@/Interface/Label';
import { TouchablePush } from '@/Interface/Pressable';
import { useTheme } from '@/Interface/Theme';
import { type TagLook, Typography, TypographyMarkup } from '@/Interface/Typography';
import { Navigate } from '@/navigation';
import { displayName } from '@/utils';

import { askedSince } from '../when';

/** Who asks, where and since when. */
export function RequestHeader({ request, title }: { request: RequestRecord; title: string }) {
  const { main } = useTheme();
  const { majorTitle, minorTitle, author, authorTeam, group } = request;
  const age = useAge(askedSince(request), { short: true });

  // What the link targets lead to. '#author' follows the href of the major title and does nothing
  // without one, while '#realAuthor' opens the member behind the request. '#group' is not built
  // with link below, so it has to come from the translated texts of the context line.
  const links: Partial<Record<string, () => unknown>> = {
    '#author': () => majorTitle.href && Navigate.navigateToUrl(majorTitle.href),
    '#realAuthor': () => Navigate.to('Member', { _id: author._id }),
    '#unit': () => authorTeam && Navigate.to('Unit', { _id: authorTeam._id }),
    '#group': () => Navigate.to('Group', { _id: group._id }),
  };
  // A target that is missing from the table is ignored.
  const follow = (href: string) => void links[href]?.();

  return (
    <View style={styles.header}>
      {!!title && (
        <Typography role="heading" aria-level={1} variant="HeaderM">
          {title}
        </Typography>
      )}
      <View style={styles.row}>
        <AvatarPair
          size={30}
          secondTiny
          border={main.backgroundColor}
          sources={[majorTitle, minorTitle ?? false]}
        />
        <View style={styles.lines}>
          <TypographyMarkup tags={authorLook} onLinkPress={follow}>
            {authorLine(request)}
          </TypographyMarkup>
          <View style={styles.context}>
            <TypographyMarkup tags={contextLook} onLinkPress={follow} style={styles.place}>
              {contextLine(request, age)}
            </TypographyMarkup>
            {request.canListSeenBy && <SeenByLabel request={request} />}
          </View>
        </View>
      </View>
    </View>
  );
}

/**
 * The target is escaped as well as the name, because it stands inside a quoted attribute that a
 * quotation mark would end.
 */
const link = (target: string, name: string) =>
  markup`<a href="${escapeMarkup(target)}">${escapeMarkup(name)}</a>`;

/** Under its unit's name a request also tells the person, and the other way round. */
function authorLine({ majorTitle, author, authorTeam }: RequestRecord): Markup {
  const asker = link('#author', displayName(majorTitle));
  // Without a team, or if the team itself is the major title, the author is added with "by".
  // Otherwise the team follows with "from". A request under a unit's name thus reads as unit by
  // person, and one under a person's name as person from unit.
  if (!authorTeam || majorTitle._id === authorTeam._id) {
    return markup`${asker} ${__markup('system.by', { value: link('#realAuthor', displayName(author)) })}`;
  }
  // The word stands in the middle of the line here, hence the lower case.
  const from = escapeMarkup(__('system.from').toLowerCase());
  return markup`${asker} ${from} ${link('#unit', displayName(authorTeam))}`;
}

/**
 * With an empty account name the time is part of the translated sentence. With a name it is joined
 * on behind a bullet instead, so the two texts take different values.
 */
function contextLine({ group, account }: RequestRecord, age: string): Markup {
  const groupName = escapeMarkup(group.title);
  const organizationName = escapeMarkup(account.name);
  const time = escapeMarkup(age);
  if (!account.name) return __markup('requests.details.posted_in', { groupName, time });
  return joinMarkup(
    [__markup('requests.details.posted_in_org', { groupName, organizationName }), time],
    ' • ',
  );
}

/**
 * Leads to the list of those who have seen the request. The hit slop widens the touch area of the
 * small label by 8 on each side.
 */
function SeenByLabel({ request: { _id, seenBy } }: { request: RequestRecord }) {
  return (
    <TouchablePush hitSlop={8} onPress={() => Navigate.to('SeenBy', { requestId: _id })}>
      <Label size="Small" leftComponent={<Icons.Eye />}>
        {__('system.seen_by', { count: seenBy.facesCount })}
      </Label>
    </TouchablePush>
  );
}

const authorLook: Record<string, TagLook> = {
  main: { variant: 'Paragraph', color: 'SecondaryGrey', style: { lineHeight: 22 } },
  b: { variant: 'ParagraphBold', color: 'AlmostBlack' },
  a: { variant: 'ParagraphBold', color: 'ActionBlue' },
};
const contextLook: Record<string, TagLook> = {
  main: { variant: 'Description', color: 'SecondaryGrey', style: { lineHeight: 22 } },
  b: { variant: 'DescriptionSemibold', color: 'SecondaryGrey' },
  a: { variant: 'DescriptionSemibold', color: 'ActionBlue' },
};

const styles = StyleSheet.create({
  header: { gap: 10, paddingHorizontal: 16 },
  row: { flexDirection: 'row', gap: 12 },
  lines: { flex: 1 },
  context: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 8,
    rowGap: 6,
  },
  place: { flexShrink: 1 },
});
