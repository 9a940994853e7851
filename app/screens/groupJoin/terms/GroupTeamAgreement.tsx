/*
 * Looks up a unit by the `_id` in the route params and shows its custom agreement as selectable
 * text. One record feeds both the header and LiveRecord, which also gets the loading placeholder
 * and the refusal text. The agreement goes through linkify first and serverMarkup second.
 */
import { StyleSheet } from 'react-native';

import { __, serverMarkup } from '@/i18n';
import { StackHeader } from '@/Interface/Header';
import { Loading } from '@/Interface/Loading';
import { MainViewList } from '@/Interface/MainView';
import { LiveRecord } from '@/Interface/States';
import { TypographyMarkup } from '@/Interface/Typography';
import { type ScreenProps, useLeave } from '@/navigation';
import { useUnit } from '@/screens/units';
import { linkify } from '@/utils';

/** What a unit asks of its members. */
export function GroupTeamAgreement({ route }: ScreenProps<'GroupTeamAgreement'>) {
  const record = useUnit(route.params._id);
  // The unit is the first item of the record and may not be there yet, so the title below is
  // guarded, while the header and its way back show from the start.
  const [unit] = record;
  const leave = useLeave();

  return (
    <>
      <StackHeader
        isModal
        alwaysShowTitle
        title={unit && __('groups.terms.screen.header', { name: unit.name })}
        leftComponent="Back"
        backAction={leave}
      />
      <LiveRecord
        record={record}
        refusal={__('units.details.error.general.title')}
        Placeholder={Loading}
      >
        {({ customAgreement }) => (
          <MainViewList skipHeader contentContainerStyle={styles.content}>
            <TypographyMarkup selectable>{serverMarkup(linkify(customAgreement))}</TypographyMarkup>
          </MainViewList>
        )}
      </LiveRecord>
    </>
  );
}

// The StackHeader above takes the place of the navigator's own header.
GroupTeamAgreement.navigationOptions = { headerShown: false };

const styles = StyleSheet.create({ content: { padding: 24 } });
