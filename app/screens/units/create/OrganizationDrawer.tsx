/*
 * Lets the person pick one organisation in a drawer. Pressing a row only marks it; the footer
 * button reports the marked one to onChoose and closes the drawer. Searching narrows the rows by
 * name and leaves the mark alone.
 */
import type { Organisation } from '@protocol';
import { matching } from '@protocol/search';
import { useState } from 'react';

import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { Button } from '@/Interface/Button';
import { ActionDrawer, ActionDrawerChoice, Drawer } from '@/Interface/Overlays';
import { Typography } from '@/Interface/Typography';

interface OrganizationDrawerProps {
  /** Says what the organisation is chosen for. */
  subtitle: string;
  organizations: Organisation[];
  initial?: Organisation;
  onChoose: (organization: Organisation) => void;
}

/** From this many on, a list is easier to search than to read. */
const SEARCHABLE = 11;

export function OrganizationDrawer({
  subtitle,
  organizations,
  initial,
  onChoose,
}: OrganizationDrawerProps) {
  // React reads `initial` on the first render only, so a later change of the prop does not move
  // the mark.
  const [marked, mark] = useState(initial);
  const [search, setSearch] = useState('');
  // The marked organisation may be filtered out of view, and the footer button still reports it.
  const found = organizations.filter(matching(search, ({ name }) => [name]));

  // With nothing marked, the drawer closes without calling onChoose.
  function choose() {
    if (marked) onChoose(marked);
    Drawer.close();
  }

  // Ten organisations show no search field, eleven do. The full list is counted, not the matches,
  // so the field does not vanish while someone types.
  return (
    <ActionDrawer
      title={__('system.select_organization')}
      titleVariant="Small"
      subtitle={subtitle}
      onSearch={organizations.length >= SEARCHABLE ? setSearch : undefined}
      skipCancel
      footerAction={
        <Button variant="Primary" size="Large" onPress={choose}>
          {__('system.choose')}
        </Button>
      }
    >
      {organizations.length === 0 && (
        <Typography variant="Paragraph" style={{ textAlign: 'center' }}>
          {__('system.no_organizations')}
        </Typography>
      )}
      {found.map((organization) => (
        <ActionDrawerChoice
          key={organization._id}
          role="radio"
          selected={organization._id === marked?._id}
          leftComponent={<Avatar account={organization} size={32} />}
          onPress={() => mark(organization)}
        >
          {organization.name}
        </ActionDrawerChoice>
      ))}
    </ActionDrawer>
  );
}
