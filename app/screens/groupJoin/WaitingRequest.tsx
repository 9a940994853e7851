/*
 * Tells the person through which units they have asked to join. The names are joined with bold
 * marks around them, which is why the text goes through the markup variants of translation and
 * typography.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { __markup } from '@/i18n';
import { TypographyMarkup } from '@/Interface/Typography';
import { smartJoin } from '@/utils';

interface WaitingRequestProps {
  /** Through which the person has asked to join. */
  units: { name: string }[];
  style?: StyleProp<ViewStyle>;
}

export const WaitingRequest = ({ units, style }: WaitingRequestProps) => (
  <TypographyMarkup
    tags={{ main: { variant: 'SmallDescription', color: 'SecondaryGrey' } }}
    style={style}
  >
    {__markup('groups.general.already_requested_to_join', {
      units: smartJoin(units, { key: 'name', wrapBold: true }),
    })}
  </TypographyMarkup>
);
