import type { ComponentProps, ReactNode } from 'react';

import { __ } from '@/i18n';
import { FormItemSwitch, RowValue } from '@/Interface/Form';
import { Typography } from '@/Interface/Typography';

/** Stands for the value of a setting that has none. */
export const ToAdd = () => (
  <Typography variant="Description" color="ActionBlue">
    {__('system.add')}
  </Typography>
);

interface SettingChoiceProps extends ComponentProps<typeof FormItemSwitch> {
  title: string;
  text?: string;
  children?: ReactNode;
}

/** A switch, or one of several choices. */
export const SettingChoice = ({ title, text, children, ...row }: SettingChoiceProps) => (
  <FormItemSwitch margin="Small" verticalAlign={text || children ? 'Top' : 'Middle'} {...row}>
    <Typography variant="Labels">{title}</Typography>
    {!!text && <RowValue>{text}</RowValue>}
    {children}
  </FormItemSwitch>
);
