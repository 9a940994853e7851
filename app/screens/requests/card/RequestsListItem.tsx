import { useFeatures } from '@/core/store';

import { requestDisplayStyle } from '../slices';
import { CardRequest, type CardRequestProps } from './CardRequest';
import { CardRequestCompact } from './CardRequestCompact';

/** A row of the lists of help requests, in the style that the person has chosen for them. */
export function RequestsListItem(row: CardRequestProps) {
  const { COMPACT_VIEW } = useFeatures();
  const style = requestDisplayStyle.useSelector();
  const Card = COMPACT_VIEW && style === 'Compact' ? CardRequestCompact : CardRequest;
  return <Card {...row} />;
}
