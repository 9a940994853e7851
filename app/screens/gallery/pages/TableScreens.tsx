/*
 * Provides three gallery screens for the table components: plain rows and choices, rows that hold
 * a value, and phone numbers. Each screen keeps its values in its own local state and hands them
 * down with a setter, so a change shows at once and is lost when the screen unmounts. The `roles`
 * list feeds the first two screens, and the `caption` helper feeds all three. Navigation options
 * are attached to each screen function after its declaration.
 */
import type { MongoLocation } from '@protocol';
import { useState } from 'react';
import type { PhoneInvite } from '@/Interface/Form';
import { Illustration } from '@/Interface/Illustrations';
import type { ChosenContact, FramedImage } from '@/Interface/Pickers';
import * as Table from '@/Interface/Table';
import { TableDivider, TableItemText, TableNote, TableView } from '@/Interface/Table';
import { nothing } from '../kit';
import { people, picture } from '../samples';

/**
 * A plain function that returns an element, called inside braces rather than used as a tag, so it
 * adds no component of its own to the tree.
 */
const caption = (text: string) => <TableItemText type="primary">{text}</TableItemText>;

/**
 * The inline select, the selectable cards and the filter actions all read and set the same `role`,
 * so a choice made in one of them shows in the other two.
 */
export function TableRowsScreen() {
  const [isOn, setIsOn] = useState(true);
  // The switch hands its new value straight to its setter, while this checkbox ignores any
  // argument and negates the value of the current render.
  const [isTicked, setIsTicked] = useState(true);
  // Holds a role's `key`, not its position in `roles`: choosing Admin stores 10, not 1.
  const [role, setRole] = useState(0);

  return (
    <TableView>
      <Table.TableHeader first>Unit settings</Table.TableHeader>
      <TableDivider tiny>Links</TableDivider>
      <Table.TableLinkItem badge={5} leftComponent="addMemberOutlined24" onPress={nothing}>
        Requests to join
      </Table.TableLinkItem>
      <Table.TableLinkItem type="destructive" leftComponent="trashOutlined24" onPress={nothing}>
        Leave the group
      </Table.TableLinkItem>
      <Table.TableActionItem onPress={nothing}>Invite people</Table.TableActionItem>
      <TableNote>Rows that follow each other form one section.</TableNote>
      <TableDivider optional>Choices</TableDivider>
      <Table.TableSwitchItem value={isOn} onChange={setIsOn}>
        {caption('Events')}
        <TableItemText type="secondary">Members can arrange them</TableItemText>
      </Table.TableSwitchItem>
      <Table.TableCheckboxItem value={isTicked} onChange={() => setIsTicked(!isTicked)}>
        Send a welcome post
      </Table.TableCheckboxItem>
      <Table.TableCheckboxItem disabled>Not for this group</Table.TableCheckboxItem>
      <TableDivider required>Role</TableDivider>
      <Table.TableInlineSelectItem values={roles} value={role} onChange={setRole} />
      <TableDivider error>In error</TableDivider>
      <Table.TableItem error outlineError>
        Two rows
      </Table.TableItem>
      <Table.TableItem error outlineError>
        <TableItemText optional>One outline</TableItemText>
      </Table.TableItem>
      <TableDivider large>Cards</TableDivider>
      {roles.map(({ key, label }) => (
        <Table.TableSelectableCardItem
          key={key}
          leftComponent="eye24"
          selected={key === role}
          onPress={() => setRole(key)}
        >
          {caption(label)}
          Sees everybody in the unit
        </Table.TableSelectableCardItem>
      ))}
      <Table.TableCardLinkItem onPress={nothing}>
        <Illustration.Reading height={100} />
        {caption('Learn more')}
        How groups work
      </Table.TableCardLinkItem>
      <TableDivider>People and groups</TableDivider>
      <Table.TableUserItem user={{ ...people[0], phoneNumber: '+4741234567' }} withPhoneNumber />
      <Table.TableGroupItem title="Walking friends" canContribute canRequest />
      <TableDivider tiny />
      <Table.TableUserItem user="ADD_NEW" arrow onPress={nothing} />
      <Table.TableItemPlaceholder />
      <TableDivider tiny />
      <Table.TableFilterView label="Show" icon="eye24">
        {roles.map(({ key, label }) => (
          <Table.TableFilterAction key={key} selected={key === role} onPress={() => setRole(key)}>
            {label}
          </Table.TableFilterAction>
        ))}
      </Table.TableFilterView>
      <Table.TableLine />
      <TableDivider />
      <Table.TableButton onPress={nothing}>Remove the unit</Table.TableButton>
      <TableDivider />
    </TableView>
  );
}
// Kept on the function itself, so the title can be read without rendering the screen.
TableRowsScreen.navigationOptions = { title: 'Table rows', alwaysShowTitle: true };

/**
 * The keys are the stored values and need not be consecutive. Key 0 is a real choice, so test for
 * a missing role with `undefined` and not by truthiness. The list may stand below the first screen
 * because it is read only when that screen renders, after the module has loaded.
 */
const roles = [
  { key: 0, label: 'Member' },
  { key: 10, label: 'Admin' },
];

/**
 * The entry for no unit is an ordinary one with an id of its own, so picking it stores 'none'
 * rather than null. `as const` keeps the icon name a literal type, which would otherwise widen to
 * string.
 */
const units = [
  { _id: 'north', name: 'North team' },
  { _id: 'south', name: 'South team' },
  { _id: 'none', name: 'No unit', avatar: 'close18' as const },
];

/**
 * Each field that reports a change has its own state. The text and email inputs under Typed get
 * only a placeholder and no handler, so what is typed there does not reach this component.
 */
export function TableValuesScreen() {
  const [avatar, setAvatar] = useState<string | null>(null);
  // Starts filled, while the avatar and the banner start as null, so the page opens with both
  // chosen and empty pictures.
  const [thumbnail, setThumbnail] = useState<string | null>(picture);
  // Unlike the avatar and the thumbnail, which are strings, this value is a `FramedImage` object.
  const [banner, setBanner] = useState<FramedImage | null>(null);
  const [post, setPost] = useState({});
  // The text is HTML, matching the `rich` prop. It is replaced through `onSave`, so this state
  // holds the last saved text and not a draft. The type admits null as well as a string.
  const [about, setAbout] = useState<string | null>('<p>We walk <b>every</b> Tuesday.</p>');
  const [place, setPlace] = useState<MongoLocation | null>(null);
  // Shared by two rows: the date and time row sets it, and the calendar row, which has no
  // `onChange`, only shows it. Until a moment is chosen it is undefined and both rows have their
  // placeholders to show.
  const [moment, setMoment] = useState<Date>();
  // A string rather than a Date. The hour goes past 23 here, so code that handles this value
  // cannot assume a time between 00:00 and 23:59.
  const [time, setTime] = useState('24:30');
  // Starts as undefined, meaning nothing is chosen, which is distinct from 0, the key of Member.
  const [role, setRole] = useState<number>();
  // The single select stores one id.
  const [unit, setUnit] = useState('north');
  // The `multiple` select stores an array of ids. It works on the same `units` but has its own
  // state, so the two selects do not affect each other.
  const [unitIds, setUnitIds] = useState(['north', 'south']);
  const [organization, setOrganization] = useState<string>();
  const [contacts, setContacts] = useState<ChosenContact[]>([]);

  return (
    <TableView>
      <TableDivider tiny />
      <Table.TableAvatarItem value={avatar} onChange={setAvatar} />
      <TableDivider small>Typed</TableDivider>
      <Table.TableTextInputItem side size="medium" placeholder="Walking friends">
        {caption('Name')}
      </Table.TableTextInputItem>
      <Table.TableEmailInputItem placeholder="anna@example.com">
        {caption('Email')}
      </Table.TableEmailInputItem>
      <Table.TableTextInputItem numberOfLines={3} maxLength={140} placeholder="A few words" />
      <Table.TableTextInputImageItem value={post} onChange={setPost} placeholder="With a photo" />
      <TableDivider>Chosen elsewhere</TableDivider>
      <Table.TableLongTextInputItem value={about} onSave={setAbout} rich closeOnSave removable>
        {caption('About')}
      </Table.TableLongTextInputItem>
      <Table.TableLocationItem
        value={place}
        onChange={setPlace}
        placeholder="Add a place"
        removable
      />
      <Table.TableDateTimeItem value={moment} onChange={setMoment} placeholder="Choose a moment">
        {caption('Starts')}
      </Table.TableDateTimeItem>
      <Table.TableCalendarItem value={moment} placeholder="No day yet" arrow={false}>
        {caption('Day')}
      </Table.TableCalendarItem>
      <Table.TableTimeItem value={time} onChange={setTime}>
        {caption('Ends')}
      </Table.TableTimeItem>
      <Table.TableSelectItem side values={roles} value={role} onChange={setRole}>
        {caption('Role')}
      </Table.TableSelectItem>
      <TableDivider>Units and people</TableDivider>
      <Table.TableSelectTeamItem
        closeOnChange
        placeholder="Select a unit"
        teams={units}
        value={unit}
        onChange={setUnit}
      />
      <Table.TableSelectTeamItem
        multiple
        confirmable
        placeholder="Select units"
        teams={units}
        value={unitIds}
        onChange={setUnitIds}
      />
      <Table.TableSelectOrganizationItem
        placeholder="Organization"
        value={organization}
        onChange={setOrganization}
      />
      <Table.TableSelectUserItem value={people[1]} />
      <Table.TableContactsItem value={contacts} onChange={setContacts} />
      <TableDivider>Pictures</TableDivider>
      <Table.TableImageItem value={banner} onChange={setBanner} />
      <TableDivider tiny />
      <Table.TableThumbnailItem value={thumbnail} onChange={setThumbnail} />
      <TableDivider />
    </TableView>
  );
}
TableValuesScreen.navigationOptions = { title: 'Table values', alwaysShowTitle: true };

/**
 * The first input shows a fixed number and reports nothing back. The invite row passes its list up
 * through `onChange`, and the note below prints the numbers from it, so the viewer sees what the
 * row reported.
 */
export function TablePhonesScreen() {
  // While the list is empty, `join` yields an empty string and the note has no text. Two invites
  // give both numbers with a comma and a space between them.
  const [invites, setInvites] = useState<PhoneInvite[]>([]);
  return (
    <TableView>
      <TableDivider tiny>One number</TableDivider>
      <Table.TablePhoneInputItem value="+4520123456">{caption('Phone')}</Table.TablePhoneInputItem>
      <TableDivider>Up to three invitees</TableDivider>
      <Table.TableMemberInviteItem max={3} onChange={setInvites} />
      <TableNote>{invites.map(({ phoneNumber }) => phoneNumber).join(', ')}</TableNote>
    </TableView>
  );
}
TablePhonesScreen.navigationOptions = { title: 'Table phones', alwaysShowTitle: true };
