import type { ComponentProps } from 'react';

import { Switch } from '@/Interface/Controls';
import { FormItemLink, type FormItemLinkProps, RowValue } from '@/Interface/Form';
import { Typography } from '@/Interface/Typography';

interface SwitchRowProps
  extends
    Pick<FormItemLinkProps, 'label' | 'description' | 'margin' | 'leftComponent'>,
    Pick<ComponentProps<typeof Switch>, 'value' | 'onValueChange' | 'aria-label'> {
  title: string;
  subtitle?: string;
  /** In place of `onValueChange`, for a switch that must not move by itself. */
  onPress?: () => void;
}

/** A form row whose switch moves at once, and goes back if the change fails. */
export function SwitchRow({
  title,
  subtitle,
  value,
  onValueChange,
  onPress,
  'aria-label': name = title,
  ...row
}: SwitchRowProps) {
  const control = (
    <Switch aria-label={name} {...{ value, onValueChange }} {...(onPress && { onPress })} />
  );
  return (
    <FormItemLink {...row} rightComponent={control}>
      <Typography>{title}</Typography>
      {!!subtitle && <RowValue>{subtitle}</RowValue>}
    </FormItemLink>
  );
}
