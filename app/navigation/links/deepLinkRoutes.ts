import type { TabName } from '../routes';
import {
  getActiveRoute,
  type RouteRecord,
  routeTo,
  stackOf,
  type StateRecord,
  tabState,
  visitorState,
} from '../state';
import { compilePattern, type PathParams, type Texts } from './pattern';

/** Where an address leads. */
export interface Destination {
  /** The whole navigation state, with a sensible way back. */
  state: StateRecord;
  /** The route to open instead when the screens that are already open should stay. */
  push?: RouteRecord;
  /** The state for somebody who is not logged in, where there is something to show. */
  visitor?: StateRecord;
}

interface DeepLink {
  match: (path: string) => Texts | undefined;
  build: (params: Texts, query: Texts) => Destination;
}

const link = <Pattern extends string>(
  pattern: Pattern,
  build: (params: PathParams<Pattern>, query: Texts) => Destination,
): DeepLink => ({
  match: compilePattern(pattern),
  build: (params, query) => build(params as PathParams<Pattern>, query),
});

const inTab = (tab: TabName, ...screens: RouteRecord[]) => ({ state: tabState(tab, screens) });

const overTab = (tab: TabName, modal: RouteRecord, ...screens: RouteRecord[]) => ({
  state: tabState(tab, screens, modal),
});

const group = (_id: string) => routeTo('Group', { _id });

const inGroup = (groupId: string, ...screens: RouteRecord[]) =>
  inTab('Groups', group(groupId), ...screens);

const inUnit = (_id: string, ...screens: RouteRecord[]) =>
  inTab('Units', routeTo('Unit', { _id }), ...screens);

const inSettings = (...screens: RouteRecord[]) =>
  inTab('Home', routeTo('Profile'), routeTo('Settings'), ...screens);

/** From inside the app, the destination's last screen alone opens over the current one. */
const pushable = ({ state }: Destination) => ({ state, push: getActiveRoute(state) });

const chat = ({ threadId }: { threadId: string }) =>
  pushable(inTab('Messages', routeTo('Chat', { _id: threadId })));

/** The app's public addresses. Literal text beats a parameter; among equals the first holds. */
export const deepLinkRoutes = [
  link('/home', () => inTab('Home')),
  link('/notifications', () => inTab('Home', routeTo('Notifications'))),
  link('/me', () => inTab('Home', routeTo('Profile'))),
  link('(/me)/myProfile', () =>
    inTab('Home', routeTo('Profile'), routeTo('Member', { _id: 'loggedUser' })),
  ),
  link('(/me)/myProfile/edit', () => overTab('Home', routeTo('ProfileEdit'))),
  link('(/me)/settings', () => inSettings()),
  link('(/me)/settings/notifications', () => inSettings(routeTo('NotificationsSettings'))),
  link('(/me)/settings/blockedUsers', () => inSettings(routeTo('BlockedUsers'))),
  link('(/me)/settings/licenses', () => inSettings(routeTo('Licenses'))),
  link('(/me)/settings/termsAndPrivacy', () => inSettings(routeTo('TermsPrivacy'))),

  link('/posts', (_, { newNoticeId }) =>
    pushable(inTab('Home', routeTo('Notices', { newNoticeId }))),
  ),
  link('/groups/:groupId/posts', ({ groupId }, { newNoticeId }) =>
    pushable(inGroup(groupId, routeTo('Notices', { groupId, newNoticeId }))),
  ),
  link('/posts/:postId(/comments/:commentId)', ({ postId, commentId }) => {
    const post = routeTo('Notice', { _id: postId, highlightComment: commentId });
    return pushable(inTab('Home', routeTo('Notices'), post));
  }),
  // A pass that is read by any other camera opens its event.
  link(
    '/events/:eventId(/comments/:commentId)(/tickets/:ticketId)',
    ({ eventId, commentId }, query) => {
      const afterOnboarding = query.afterOnboarding === 'true';
      const screen = routeTo('Event', {
        _id: eventId,
        highlightComment: commentId,
        afterOnboarding,
      });
      return {
        ...pushable(inTab('Home', routeTo('Events'), screen)),
        visitor: visitorState(screen),
      };
    },
  ),

  link('/requests', () => pushable(inTab('Home', routeTo('Requests')))),
  link('/requests/:requestId', ({ requestId }) =>
    pushable(inTab('Home', routeTo('Requests'), routeTo('Request', { _id: requestId }))),
  ),
  link('/requests/:requestId/edit', ({ requestId }) =>
    pushable(overTab('Home', routeTo('RequestEdit', { _id: requestId }))),
  ),
  link('/groups/:groupId/requests/:requestId', ({ groupId, requestId }) =>
    inTab(
      'Home',
      group(groupId),
      routeTo('Requests', { groupId }),
      routeTo('Request', { _id: requestId }),
    ),
  ),
  link('/requests/new(/groups/:groupId)', ({ groupId }) =>
    overTab('Home', routeTo('RequestCreate', { groupId })),
  ),

  link('/groups', () => inTab('Groups')),
  link('/groups/new', () => overTab('Groups', routeTo('GroupCreate'))),
  link('/groups/search', () => inTab('Groups', routeTo('GroupsSearch'))),
  link('/groups/:groupId', ({ groupId }) => pushable(inGroup(groupId))),
  link('/groups/:groupId/about', ({ groupId: _id }) =>
    inGroup(_id, routeTo('GroupAbout', { _id })),
  ),
  link('/groups/:groupId/settings', ({ groupId: _id }) =>
    inGroup(_id, routeTo('GroupSettings', { _id })),
  ),
  link('/groups/:groupId/members/invite', ({ groupId: _id }) =>
    pushable(inGroup(_id, routeTo('GroupInviteMember', { _id }))),
  ),
  link('/groups/membershipRequests', () =>
    pushable(inTab('Groups', routeTo('GroupsMembershipRequests'))),
  ),
  link('/groups/:groupId/membershipRequests/:inviteId', ({ groupId: _id, inviteId }) => {
    const details = routeTo('GroupMembershipRequestsDetails', { _id: inviteId });
    return pushable(inGroup(_id, routeTo('GroupMembershipRequests', { _id }), details));
  }),
  link('/groups/:groupId/members', ({ groupId: _id }, { filter = 'ALL' }) =>
    pushable(inGroup(_id, routeTo('GroupMembers', { _id, filter }))),
  ),
  link('/groups/:groupId/member/:memberId', ({ groupId, memberId }) => {
    const member = routeTo('Member', { _id: memberId, groupId });
    return pushable(inGroup(groupId, routeTo('GroupMembers', { _id: groupId }), member));
  }),
  link('/groups/:groupId/collaborators', ({ groupId: _id }, { filter = 'ACTIVE' }) =>
    pushable(inGroup(_id, routeTo('GroupCollaborators', { _id, filter }))),
  ),
  link('/groups/:groupId/collaborators/:unitId', ({ groupId, unitId }) =>
    inGroup(
      groupId,
      routeTo('GroupActionSheet', { _id: groupId }),
      routeTo('GroupCollaborators', { _id: groupId }),
      routeTo('GroupCollaboratorDetails', { groupId, unitId }),
    ),
  ),
  link('/groups/:groupId/collaborators/invite', ({ groupId: _id }) =>
    pushable(overTab('Groups', routeTo('GroupAddCollaborator', { _id }), group(_id))),
  ),
  link('/groups/:groupId/requests', ({ groupId }) => ({
    ...inGroup(groupId, routeTo('Requests', { groupId, tabVisibility: false })),
    push: routeTo('Requests', { groupId }),
  })),
  link('/groups/:groupId/recruitment/:unitId', ({ groupId: _id, unitId }) => {
    const steps = stackOf(
      routeTo('GroupInviteMember', { _id, isModal: true }),
      routeTo('GroupInviteMemberRecruitment', { _id, unitId, isModal: true }),
    );
    const path = `/groups/${encodeURIComponent(_id)}/recruitment/${encodeURIComponent(unitId)}`;
    const flow = { ...routeTo('GroupInviteMemberModal', { _id }), path, state: steps };
    return {
      ...overTab('Groups', flow, group(_id)),
      push: routeTo('GroupInviteMemberRecruitment', { _id, unitId }),
    };
  }),
  link('/groups/:groupId/invites/:inviteId', ({ groupId: _id, inviteId }) => {
    const sharing = routeTo('GroupInviteMemberRecruitmentLink', { _id: inviteId });
    return pushable(inGroup(_id, routeTo('GroupInviteMember', { _id }), sharing));
  }),
  link('/groups/:groupId/membershipRequests', ({ groupId: _id }, { filter = 'NEW' }) =>
    pushable(inGroup(_id, routeTo('GroupMembershipRequests', { _id, filter }))),
  ),
  link('/groups/:groupId/events/:eventId', ({ groupId, eventId }) =>
    pushable(inGroup(groupId, routeTo('Events', { groupId }), routeTo('Event', { _id: eventId }))),
  ),

  link('/events', () => pushable(inTab('Home', routeTo('Events')))),
  link('(/r)/invites/:inviteId', ({ inviteId }) =>
    pushable(overTab('Home', routeTo('GroupInvite', { _id: inviteId }))),
  ),
  link('(/r)/invites', () => pushable(inTab('Home', routeTo('Invites')))),

  link('/units', () => inTab('Units')),
  link('/units/new', () => overTab('Units', routeTo('UnitCreate'))),
  link('/units/:unitId', ({ unitId }) => pushable(inUnit(unitId))),
  link('/units/:unitId/members', ({ unitId: _id }, { filter }) =>
    inUnit(_id, routeTo('UnitMembers', { _id, filter })),
  ),
  link('/units/:unitId/tags/:tagId', ({ unitId: _id, tagId }) =>
    inUnit(_id, routeTo('UnitTags', { _id }), routeTo('UnitTag', { _id: tagId })),
  ),
  link('/tags/:tagId', ({ tagId }) => inTab('Units', routeTo('UnitTag', { _id: tagId }))),
  link('(/r)/units/invites/:inviteId', ({ inviteId }) =>
    pushable(overTab('Home', routeTo('UnitInvite', { _id: inviteId }))),
  ),

  link('/messages/:threadId', chat),
  link('/chat/:threadId', chat),
];

/** Nobody sends this one: without it, a reload in a browser would leave the Messages tab. */
export const browserLinks = [link('/messages', () => inTab('Messages'))];

function forEverybody(...screens: RouteRecord[]): Destination {
  const state = stackOf({ name: 'Root' }, ...screens);
  return { state, visitor: state };
}

export const workshopLinks = [
  link('/gallery', () => forEverybody(routeTo('Gallery'))),
  link('/gallery/:page', ({ page }) =>
    forEverybody(routeTo('Gallery'), routeTo('GalleryPage', { page })),
  ),
  link('/debug/lists', () => forEverybody(routeTo('ListTest'))),
];
