/** Every route of the app, where it lives and what it takes. */

import type { Person } from '@protocol';

/** Parameters that any route may carry. */
export interface CommonParams {
  isModal?: boolean;
  /** An overlay: the screen beneath keeps its tab bar and its modal state. */
  isStatic?: boolean;
  /** `false` hides the tab bar. */
  tabVisibility?: boolean;
  dismissKeyboard?: boolean;
}

/** What the shell knows about the user; it decides which navigator lies at the bottom. */
export interface NavigationMode {
  isOnboardingStack: boolean;
  loggedIn: boolean;
  requireNewName: boolean;
  requireNewPhone: boolean;
  requireAcceptTerms: boolean;
}

/**
 * Higher floors add here what this one cannot know: the steps inside a flow, and parameters whose
 * types live with them. They are joined with the tables below.
 *
 *     declare module '@/navigation/routes' {
 *       interface DeclaredRoutes {
 *         Drawer: DrawerOptions;
 *       }
 *     }
 */
export interface DeclaredRoutes {
  Welcome: { focused?: boolean };
  /** `address` is the one that the visitor tried to open. */
  NotOnboarded: { address?: string };
}

/** Carries a type only, so that one table gives both the names and the parameters. */
const takes = <Params>(): { params?: Params } => ({});

interface Id {
  _id: string;
}
/** A page about a person, who may so far only be invited. */
interface PersonInUnit extends Partial<Id> {
  unitId?: string;
  userId?: string;
  tempUserId?: string;
}

/** What an agenda of help requests starts with. */
interface Agenda {
  groupId?: string;
  /** Narrows it to a series. */
  repeatId?: string;
  /** The series' title, once it is known. */
  repeatTitle?: string;
  startDate?: Date;
}
interface PersonalRequests extends Agenda {
  /** The tab. */
  filter?: 'Scheduled' | 'Unscheduled';
}
/** Hours as they are registered so far. */
interface WorkTime {
  threadId?: string;
  duration?: number | null;
  durationDate?: Date;
  message?: string;
  updatedBy?: string;
  updatedAt?: Date;
  /** Told once the time is saved. */
  onSubmit?: () => void;
}

const plain = takes<unknown>();
const byId = takes<Id>();
const filtered = takes<Id & { filter?: string }>();
const maybeInGroup = takes<{ groupId?: string }>();
const unitInGroup = takes<{ groupId: string; unitId: string }>();
const groupAndUnit = takes<Id & { unitId?: string }>();
/** A step of inviting people to a group: as members, unless a role is named. */
const inviting = takes<Id & { role?: 'OWNER'; unitId?: string }>();
const member = takes<
  Id & {
    groupId?: string;
    unitId?: string;
    inviteId?: string;
    fromChat?: boolean;
    isProfile?: boolean;
  }
>();
const person = takes<PersonInUnit>();

/** The routes that every tab's stack holds. */
const shared = {
  Request: takes<Id & { fromChatList?: boolean }>(),
  Requests: takes<Agenda & { canCreateRequest?: boolean }>(),
  RequestsAgenda: takes<Agenda>(),
  RequestsAllInstances: takes<{ repeatId?: string }>(),
  RequestsUnscheduled: takes<{ groupId?: string; canCreateRequest?: boolean }>(),

  Events: takes<{ groupId?: string; filter?: 'Upcoming' | 'Attending' | 'History' }>(),
  EventsMap: maybeInGroup,
  Event: takes<Id & { highlightComment?: string; afterOnboarding?: boolean }>(),

  Chat: takes<
    Partial<Id> & {
      newChat?: boolean;
      participants?: Person[];
      requestId?: string;
      userId?: string;
    }
  >(),
  ChatSettings: byId,

  Profile: plain,
  MyTime: plain,
  MyTimeAwaiting: plain,
  Notifications: plain,
  Member: member,
  MemberCustomFields: person,
  MemberNotes: person,
  MemberRequests: takes<{ groupId: string; userId: string }>(),
  MemberProfile: member,
  Notice: takes<Id & { comment?: boolean; highlightComment?: string }>(),
  Notices: takes<{ groupId?: string; newNoticeId?: string; canCreateNotice?: boolean }>(),
  NoticesArchive: maybeInGroup,
  RequestsYour: takes<PersonalRequests>(),
  RequestsAgreements: takes<PersonalRequests>(),
  Settings: plain,
  DeleteAccount: plain,
  DeleteAccountSummary: plain,
  DeleteAccountConfirm: plain,
  BlockedUsers: plain,
  NotificationsSettings: plain,
  NotificationsGroups: takes<{ variant?: 'Requests' | 'Events' }>(),
  Licenses: plain,
  TermsPrivacy: plain,
  Invites: plain,
  MagicSearch: plain,

  Group: byId,
  GroupsDiscover: plain,
  GroupAbout: byId,
  GroupAboutCollaborator: unitInGroup,
  GroupMembers: filtered,
  GroupCollaborators: filtered,
  GroupCollaboratorDetails: unitInGroup,
  GroupCollaboratorDetailsContactPerson: unitInGroup,
  GroupsMembershipRequests: plain,
  GroupMembershipRequests: filtered,
  GroupMembershipRequestsDetails: byId,
  GroupActionSheet: byId,
  GroupActionSheetUnit: unitInGroup,
  GroupActionSheetUnitAccessAndPrivacy: unitInGroup,
  GroupSettings: byId,
  GroupSettingsVisibility: byId,
  GroupSettingsFeatures: byId,
  GroupSettingsRequestDuration: byId,
  GroupSettingsRequestExpiry: byId,
  GroupSettingsRequestOptions: byId,
  GroupSettingsRequestHelpText: byId,
  GroupSettingsContactPerson: byId,
  GroupWelcomeNotice: groupAndUnit,
  GroupCollaboratorSettingsAccess: unitInGroup,
  GroupCollaboratorSettingsPrivacy: unitInGroup,
  GroupCollaboratorSettingsAbout: unitInGroup,
  GroupCollaboratorSettingsWelcomePost: unitInGroup,
  GroupCollaboratorSettingsAdminsRoles: unitInGroup,
  GroupInviteMember: inviting,
  GroupInviteMemberCustom: inviting,
  GroupInviteMemberFromContacts: inviting,
  GroupInviteMemberFromContactsSelect: inviting,
  GroupInviteMemberFromUnit: inviting,
  GroupInviteMemberRecruitment: groupAndUnit,
  GroupInviteMemberRecruitmentLink: takes<Id & { summary?: boolean }>(),
  GroupInviteMemberSummary: inviting,
  GroupsAdmin: plain,
  GroupsFavorites: plain,
  GroupsMember: plain,
  GroupsPending: plain,
  GroupsSearch: takes<{ newUser?: boolean }>(),

  Unit: byId,
  UnitMembers: filtered,
  UnitTags: byId,
  UnitTag: byId,
  UnitInviteAdmin: byId,
  UnitInviteAdminCustom: byId,
  UnitInviteAdminFromContacts: byId,
  UnitInviteAdminPromoteMember: byId,
  UnitInviteAdminSelected: plain,
  UnitInviteAdminSummary: byId,
  UnitInviteDetails: takes<Id & { isAdmin?: boolean }>(),
};

/** The routes that lie over the whole app, tab bar included. */
const modals = {
  ProfileEdit: takes<{ editBio?: boolean }>(),
  RequestCreate: maybeInGroup,
  RequestEdit: byId,
  RequestSaveAsNew: byId,
  RequestTip: byId,
  RequestTipMembersSelected: plain,
  RequestGroupChat: takes<Id & { threadId?: string }>(),
  RequestTimeTrack: takes<WorkTime & { requestId: string }>(),
  RequestRepost: byId,
  RequestFormAdvancedRecurrence: plain,
  NoticeCreate: maybeInGroup,
  NoticeEdit: byId,
  LocationSelect: plain,
  ContactsSelect: takes<{ max?: number }>(),
  EventCreate: maybeInGroup,
  EventEdit: byId,
  EventSaveAsNew: byId,
  EventAddAttendee: byId,
  EventAddAttendeeFromUnit: byId,
  EventParticipants: byId,
  EventGroups: takes<{ eventId: string }>(),
  EventFormAdvancedRecurrence: plain,
  EventJoinGroup: byId,
  EventTicketsJoin: byId,
  EventTickets: byId,
  EventEditTickets: byId,
  EventTicketsPreview: takes<Id & { ticketId?: string }>(),
  EventCheckin: byId,
  EventsFilters: maybeInGroup,
  ProfileChooseAvatar: plain,
  AddChatMembers: takes<{ threadId: string; addChatMembers?: boolean }>(),
  ChatSettingsChooseModerator: plain,
  EditComment: byId,
  GroupCreate: plain,
  GroupCreateVisibility: plain,
  LongTextInputForm: plain,
  UserSelect: maybeInGroup,
  GroupInviteMemberSelected: plain,
  GroupTeamAgreement: byId,
  GroupMembershipRequest: plain,
  GroupInvite: takes<Id & { preview?: boolean }>(),
  GroupMembersFilter: byId,
  GroupsSearchLocation: plain,
  GroupCollaboratorDetailsRemoveCollab: unitInGroup,
  UnitMembersFilter: byId,
  UnitCreate: plain,
  UnitEdit: byId,
  UnitCollaborationSettings: byId,
  UnitInvite: byId,
  UnitInviteMembers: byId,
  UnitInviteMemberFromUnitUsersList: byId,
  UnitTagCreate: byId,
  UnitTagEdit: byId,
  UnitTagAddUsers: byId,
  UnitTagEditUsers: byId,
  UnitAddToGroups: plain,
  ChatCreate: plain,
  GroupAddCollaborator: byId,
  GroupInviteMemberModal: inviting,
  GroupCollaboratorSettingsAdminsRolesAddMore: unitInGroup,
  GroupInviteMemberRecruitmentCreate: byId,
  GroupInviteMemberRecruitmentEdit: byId,
  GroupJoin: takes<Id & { fromEvent?: boolean }>(),
  GroupWelcomeNoticeCreate: groupAndUnit,
  GroupWelcomeNoticeEdit: groupAndUnit,
  MemberNoteCreate: person,
  MemberNoteEdit: plain,
  FullscreenModal: plain,
  SelectedModal: plain,
  SeenBy: takes<{ noticeId?: string; requestId?: string }>(),
  ImagePicker: plain,
  ImageCropper: plain,
  ImageModalPreview: takes<{ source?: string }>(),
  AvatarStudio: plain,
  ExternalVerification: plain,
  Liked: takes<{ noticeId: string }>(),
  Learning: takes<{ filter?: string }>(),
};

/** Drawn over the screen in front, which stays visible. */
const overlays = {
  Popup: plain,
  Drawer: plain,
  Dialog: plain,
  ModalPrompt: plain,
  BottomSheet: plain,
  ApplySettings: plain,
  SplashScreen: plain,
};

/** Tools for those who build the app: open to visitors too, absent from production builds. */
const workshop = {
  Gallery: plain,
  GalleryPage: takes<{ page: string }>(),
  ListTest: plain,
};

/** The tabs in the order of the bar, each with the routes that only it holds, its root first. */
export const tabRoutes = {
  Home: ['HomeRoot'],
  Groups: ['GroupsRoot'],
  Units: ['UnitsRoot'],
  Messages: ['MessagesRoot', 'Archive'],
} as const;

export type TabName = keyof typeof tabRoutes;

type Tables = typeof shared & typeof modals & typeof overlays & typeof workshop;
type Listed = { [Name in keyof Tables]: Required<Tables[Name]>['params'] } & {
  [Name in TabName | (typeof tabRoutes)[TabName][number] | 'Birthday']: unknown;
} & { Root: Partial<NavigationMode> };

export type RouteName = keyof Listed | keyof DeclaredRoutes;

export type RouteParams<Name extends RouteName> = CommonParams &
  (Name extends keyof Listed ? Listed[Name] : unknown) &
  (Name extends keyof DeclaredRoutes ? DeclaredRoutes[Name] : unknown);

export type RouteParamList = { [Name in RouteName]: RouteParams<Name> };

/** The parameters as an argument that may be left out where none of them is required. */
export type ParamsArgument<Name extends RouteName, Rest extends unknown[] = []> =
  Record<never, never> extends RouteParams<Name>
    ? [params?: RouteParams<Name>, ...Rest]
    : [params: RouteParams<Name>, ...Rest];

const namesOf = <Table extends object>(table: Table) => Object.keys(table) as (keyof Table)[];

export const tabNames = namesOf(tabRoutes);
export const rootRoutes = tabNames.map((tab) => tabRoutes[tab][0]);
export const sharedRoutes = namesOf(shared);
export const modalRoutes = namesOf(modals);
export const overlayRoutes = namesOf(overlays);
export const workshopRoutes = namesOf(workshop);

/** Screens that need the bottom edge for themselves, and the personal pages behind the avatar. */
export const TAB_BAR_HIDDEN_SCREENS: readonly string[] = [
  'Chat',
  'ChatSettings',
  'Notice',
  'Request',
  'GroupsSearch',
  'GroupsDiscover',
  'Notifications',
  'Profile',
  'Settings',
  'NotificationsSettings',
  'NotificationsGroups',
  'BlockedUsers',
  'Licenses',
  'TermsPrivacy',
  'DeleteAccount',
  'DeleteAccountSummary',
  'DeleteAccountConfirm',
] satisfies RouteName[];

declare global {
  // eslint-disable-next-line @typescript-eslint/no-namespace -- the library's way to learn of routes
  namespace ReactNavigation {
    // eslint-disable-next-line @typescript-eslint/no-empty-object-type
    interface RootParamList extends RouteParamList {}
  }
}
