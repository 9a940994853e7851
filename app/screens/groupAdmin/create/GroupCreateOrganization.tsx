/*
 * Asks which organisation will own the group and stores it in the draft before going on. A single
 * organisation is preselected without being stored, so Next has to save it.
 */
import type { Organisation } from '@protocol';
import { useState } from 'react';

import { __ } from '@/i18n';
import { Illustration } from '@/Interface/Illustrations';
import { WizardGreeting, WizardStep } from '@/Interface/Wizard';
import { OrganizationField, useOrganizations } from '@/screens/units';

import { groupCreate } from './draft';

/** The first step: the organisation that will own the group. */
export function GroupCreateOrganization({ onNext }: { onNext: () => void }) {
  const answer = useOrganizations();
  // Until there is a result the list is empty, so nothing is preselected and Next marks the field
  // as missing.
  const organizations = answer.result?.items ?? [];
  const { setOrganization } = groupCreate.useActions();
  const chosen = groupCreate.useSelector((draft) => draft.organization);
  // With one organisation there is nothing to choose.
  const organization = chosen ?? (organizations.length === 1 ? organizations[0] : undefined);
  const [isMissing, setMissing] = useState(false);

  // Serves both the field and Next, so the mark and the draft are always updated together.
  function choose(next: Organisation) {
    setMissing(false);
    setOrganization(next);
  }
  function advance() {
    if (!organization) return setMissing(true);
    // Saves a preselected organisation, which so far exists in this render but not in the draft
    // that the next step reads. If the same one is already stored, the reducer returns the draft
    // unchanged and the chosen features survive.
    choose(organization);
    onNext();
  }

  return (
    <WizardStep steps={[1, 3]} onActionPress={advance}>
      {(scrolling) => (
        <WizardGreeting
          {...scrolling}
          tip={__('groups.create_wizard.organization.tip')}
          drawing={<Illustration.TalkingHeads width="100%" height="100%" />}
        >
          <OrganizationField
            purpose={__('groups.create.organization.bottom_sheet_title')}
            answer={answer}
            value={organization}
            isMissing={isMissing}
            onChange={choose}
          />
        </WizardGreeting>
      )}
    </WizardStep>
  );
}
