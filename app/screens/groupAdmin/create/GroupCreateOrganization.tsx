import type { Organisation } from '@protocol';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { TalkBubble } from '@/Interface/Bubbles';
import { Illustration } from '@/Interface/Illustrations';
import { MainView, PrioritizedDivider } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import { WIZARD_FOOTER_HEIGHT, WizardFooter } from '@/Interface/Wizard';
import { OrganizationField, useOrganizations } from '@/screens/units';

import { groupCreate } from './draft';

/** The first step: the organisation that will own the group. */
export function GroupCreateOrganization({ onNext }: { onNext: () => void }) {
  const answer = useOrganizations();
  const organizations = answer.result?.items ?? [];
  const { setOrganization } = groupCreate.useActions();
  const chosen = groupCreate.useSelector((draft) => draft.organization);
  // With one organisation there is nothing to choose.
  const organization = chosen ?? (organizations.length === 1 ? organizations[0] : undefined);
  const [isMissing, setMissing] = useState(false);

  function choose(next: Organisation) {
    setMissing(false);
    setOrganization(next);
  }
  function advance() {
    if (!organization) return setMissing(true);
    choose(organization);
    onNext();
  }

  return (
    <MainView>
      <PrioritizedDivider
        priority="Lower"
        minUpperComponentHeight={240}
        upperComponent={
          <View style={styles.decor}>
            <TalkBubble style={styles.tip}>
              <Typography>{__('groups.create_wizard.organization.tip')}</Typography>
            </TalkBubble>
            <View style={styles.drawing}>
              <Illustration.TalkingHeads width="100%" height="100%" />
            </View>
          </View>
        }
        lowerComponent={
          <View style={styles.field}>
            <OrganizationField
              purpose={__('groups.create.organization.bottom_sheet_title')}
              answer={answer}
              value={organization}
              isMissing={isMissing}
              onChange={choose}
            />
          </View>
        }
      />
      <WizardFooter steps={[1, 3]} onActionPress={advance} />
    </MainView>
  );
}

const styles = StyleSheet.create({
  decor: {
    flex: 1,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    width: '100%',
    maxWidth: 372,
    paddingTop: 16,
  },
  tip: { width: 256, flexShrink: 0 },
  drawing: { flex: 1, width: 288, maxHeight: 240 },
  field: { paddingBottom: WIZARD_FOOTER_HEIGHT },
});
