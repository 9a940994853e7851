import type { UnitRecord } from '@protocol';
import type { ReactNode } from 'react';

import { __ } from '@/i18n';
import { Loading } from '@/Interface/Loading';
import { useMainViewHeaderModifier } from '@/Interface/MainView';
import { ErrorCard, LiveRecord } from '@/Interface/States';

import { useUnit } from './useUnit';

interface UnitFrameProps {
  unitId: string;
  /** Whom the screen is for. A link opens it for anybody, and a role may end while it is open. */
  isFor?: (unit: UnitRecord) => boolean;
  children: (unit: UnitRecord) => ReactNode;
}

/** The frame of the screens that run a unit: its live record, and its name in the header. */
export function UnitFrame({ unitId, isFor = ({ canEdit }) => canEdit, children }: UnitFrameProps) {
  const record = useUnit(unitId);
  useMainViewHeaderModifier({ subtitle: record[0]?.name });
  const refusal = __('units.details.error.general.title');

  return (
    <LiveRecord record={record} refusal={refusal} Placeholder={Loading}>
      {(unit) =>
        isFor(unit) ? children(unit) : <ErrorCard title={refusal} body={__('errors.no_access')} />
      }
    </LiveRecord>
  );
}
