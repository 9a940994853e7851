import type { RouteName, RouteParams } from '../routes';
import type { RouteRecord, StateRecord } from '../state';

type Value = string | undefined;

/** An address with its values escaped; nothing when one of them is missing. */
function path(words: TemplateStringsArray, ...values: Value[]) {
  if (!values.every(Boolean)) return undefined;
  return String.raw(words, ...values.map((value = '') => encodeURIComponent(value)));
}

const withQuery = (address: Value, key: string, value: Value, usual?: string) =>
  address && value && value !== usual ? `${address}?${key}=${encodeURIComponent(value)}` : address;

/** The parameters of the screen directly beneath, if that is the named one. */
type Beneath = <Name extends RouteName>(name: Name) => RouteParams<Name> | undefined;

type Addresses = {
  [Name in RouteName]?: string | ((params: RouteParams<Name>, beneath: Beneath) => Value);
};

/** The way back from a screen to an entry of `deepLinkRoutes` that opens it. */
const addresses: Addresses = {
  Home: '/home',
  Groups: '/groups',
  Units: '/units',
  Messages: '/messages',
  NotOnboarded: ({ address }) => address,

  Notifications: '/notifications',
  Profile: '/me',
  ProfileEdit: '/me/myProfile/edit',
  Settings: '/me/settings',
  NotificationsSettings: '/me/settings/notifications',
  BlockedUsers: '/me/settings/blockedUsers',
  Licenses: '/me/settings/licenses',
  // Visitors read the terms too, but could not open this address.
  TermsPrivacy: (_, beneath) => beneath('Settings') && '/me/settings/termsAndPrivacy',
  Member: ({ _id, groupId }) =>
    _id === 'loggedUser' ? '/me/myProfile' : path`/groups/${groupId}/member/${_id}`,
  Chat: ({ _id }) => path`/messages/${_id}`,

  Notices: ({ groupId, newNoticeId }) =>
    withQuery(path`/groups/${groupId}/posts` ?? '/posts', 'newNoticeId', newNoticeId),
  Notice: ({ _id, highlightComment }) =>
    path`/posts/${_id}/comments/${highlightComment}` ?? path`/posts/${_id}`,
  Events: ({ groupId }) => (groupId ? undefined : '/events'),
  Event: ({ _id, highlightComment }, beneath) =>
    path`/events/${_id}/comments/${highlightComment}` ??
    path`/groups/${beneath('Events')?.groupId}/events/${_id}` ??
    path`/events/${_id}`,
  Requests: ({ groupId }) => path`/groups/${groupId}/requests` ?? '/requests',
  Request: ({ _id }, beneath) =>
    path`/groups/${beneath('Requests')?.groupId}/requests/${_id}` ?? path`/requests/${_id}`,
  RequestEdit: ({ _id }) => path`/requests/${_id}/edit`,
  RequestCreate: ({ groupId }) => path`/requests/new/groups/${groupId}` ?? '/requests/new',

  GroupCreate: '/groups/new',
  GroupsSearch: '/groups/search',
  GroupsMembershipRequests: '/groups/membershipRequests',
  Group: ({ _id }) => path`/groups/${_id}`,
  GroupAbout: ({ _id }) => path`/groups/${_id}/about`,
  GroupSettings: ({ _id }) => path`/groups/${_id}/settings`,
  GroupMembers: ({ _id, filter }) =>
    withQuery(path`/groups/${_id}/members`, 'filter', filter, 'ALL'),
  GroupMembershipRequests: ({ _id, filter }) =>
    withQuery(path`/groups/${_id}/membershipRequests`, 'filter', filter, 'NEW'),
  GroupMembershipRequestsDetails: ({ _id }, beneath) =>
    path`/groups/${beneath('GroupMembershipRequests')?._id}/membershipRequests/${_id}`,
  GroupCollaborators: ({ _id, filter }) =>
    withQuery(path`/groups/${_id}/collaborators`, 'filter', filter, 'ACTIVE'),
  GroupCollaboratorDetails: ({ groupId, unitId }) =>
    path`/groups/${groupId}/collaborators/${unitId}`,
  GroupAddCollaborator: ({ _id }) => path`/groups/${_id}/collaborators/invite`,
  // An address invites members, so the way to more owners has none.
  GroupInviteMember: ({ _id, role }) => (role ? undefined : path`/groups/${_id}/members/invite`),
  GroupInviteMemberRecruitment: ({ _id, unitId }) => path`/groups/${_id}/recruitment/${unitId}`,
  GroupInviteMemberRecruitmentLink: ({ _id }, beneath) => {
    const group = beneath('GroupInviteMember') ?? beneath('GroupInviteMemberRecruitment');
    return path`/groups/${group?._id}/invites/${_id}`;
  },
  Invites: '/invites',
  GroupInvite: ({ _id }) => path`/invites/${_id}`,

  UnitCreate: '/units/new',
  Unit: ({ _id }) => path`/units/${_id}`,
  UnitMembers: ({ _id, filter }) => withQuery(path`/units/${_id}/members`, 'filter', filter),
  UnitTag: ({ _id }, beneath) =>
    path`/units/${beneath('UnitTags')?._id}/tags/${_id}` ?? path`/tags/${_id}`,
  UnitInvite: ({ _id }) => path`/units/invites/${_id}`,

  Gallery: '/gallery',
  GalleryPage: ({ page }) => path`/gallery/${page}`,
  ListTest: '/debug/lists',
};

type AnyAddress = string | ((params: object, beneath: (name: string) => unknown) => Value);

function addressOf({ name, params = {} }: RouteRecord, below: RouteRecord | undefined) {
  const address = (addresses as Record<string, AnyAddress>)[name];
  if (typeof address !== 'function') return address;
  return address(params, (wanted) => (below?.name === wanted ? (below.params ?? {}) : undefined));
}

/** What Back leads through: a whole stack, but of the tabs only the first and the one in front. */
function wayBack({ type, routes, index = 0 }: StateRecord) {
  return type === 'tab' ? routes.filter((_, at) => at === 0 || at === index) : routes;
}

/**
 * One address for each press of Back, and last that of the screen in front. A screen without an
 * address of its own goes by the one beneath it.
 */
export function addressTrail(root: StateRecord | undefined) {
  const trail: string[] = [];
  let address = '/';

  function visit(state: StateRecord) {
    wayBack(state).forEach((route, at, routes) => {
      address = addressOf(route, routes[at - 1]) ?? route.path ?? address;
      if (route.state) visit(route.state);
      else trail.push(address);
    });
  }
  if (root) visit(root);
  return trail;
}
