import type { ReactNode } from 'react';

import { useConnection } from '@/core/store';
import { useUpdateEffect } from '@/hooks';
import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { ActivitySpinner } from '@/Interface/Loading';
import { useIsStalled } from '@/Interface/MainView';
import { Drawer } from '@/Interface/Overlays';
import { Typography } from '@/Interface/Typography';
import { FormItemLink, FormItemSelect, type FormItemLinkProps } from './FormItemLink';
import { RowValue } from './FormItemRow';

interface FormItemChoiceProps extends Omit<FormItemLinkProps, 'children' | 'onPress'> {
  title: string;
  subtitle?: ReactNode;
  /** Where the choice is made. With neither this nor `onPress` the row only tells. */
  drawer?: ReactNode;
  /** Told before the drawer opens. */
  onPress?: () => void;
}

/** A field that tells its choice in two lines. */
export function FormItemChoice({
  title,
  subtitle,
  drawer,
  onPress,
  ...props
}: FormItemChoiceProps) {
  function open() {
    onPress?.();
    if (drawer) Drawer.open(drawer);
  }
  return (
    <FormItemSelect margin="Small" onPress={drawer || onPress ? open : undefined} {...props}>
      <Typography variant="Labels" numberOfLines={2}>
        {title}
      </Typography>
      {typeof subtitle === 'string' ? <RowValue>{subtitle}</RowValue> : subtitle}
    </FormItemSelect>
  );
}

interface AwaitedProps {
  label: string;
  onRetry: () => unknown;
}

/** Stands for a field while its choices come. If that takes too long, one can ask again. */
export function FormItemLoading({ label, onRetry }: AwaitedProps) {
  const { isStalled, restart } = useIsStalled(true);
  function retry() {
    restart();
    onRetry();
  }
  if (isStalled) return <FormItemFailed label={label} onRetry={retry} />;
  return (
    <FormItemLink
      label={label}
      margin="Small"
      leftComponent={<ActivitySpinner />}
      rightComponent={null}
    >
      <Typography variant="Labels">{__('system.loading')}</Typography>
    </FormItemLink>
  );
}

/** Stands for a field whose choices did not come. It asks again as soon as the line is back. */
export function FormItemFailed({
  label,
  onRetry,
}: Partial<AwaitedProps> & Pick<AwaitedProps, 'onRetry'>) {
  const isConnected = useConnection().state === true;
  useUpdateEffect(() => void (isConnected && onRetry()), [isConnected]);
  return (
    <FormItemLink
      label={label}
      margin="Small"
      leftComponent={<Icons.Alert color="Error" />}
      onPress={() => onRetry()}
    >
      <Typography variant="Labels">{__('errors.unable_to_load')}</Typography>
      <RowValue>{__('system.try_again')}</RowValue>
    </FormItemLink>
  );
}
