/*
 * Small building blocks for pages that show or change settings: tips, row values, switches and
 * rows to pick from. They hold no state of their own; what is chosen comes in through props and a
 * press goes out through a callback, so the page using them decides what changes. Their texts are
 * translated while rendering.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { __ } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { FormItem, FormItemSwitch, RowValue } from '@/Interface/Form';
import { Placeholder, PlaceholderContainer } from '@/Interface/Loading';
import { Typography } from '@/Interface/Typography';

interface SettingTipProps {
  icon?: 'Idea' | 'Info';
  /**
   * Follows the icon unless given: 'Idea' is headed by `system.tip`, 'Info' by `system.info`.
   */
  header?: string;
  children: ReactNode;
}

/** Explains a setting above its choices. */
export const SettingTip = ({
  icon = 'Idea',
  header = __(icon === 'Idea' ? 'system.tip' : 'system.info'),
  children,
}: SettingTipProps) => (
  <TipBubble variant="Informative" {...{ icon, header }} style={styles.tip}>
    {children}
  </TipBubble>
);

/** The group's organisation offers neither events nor help requests. */
export const NoFeatures = () => (
  <SettingTip icon="Info">{__('groups.settings.features.events_requests_disabled')}</SettingTip>
);

/** Stands for the value of a setting that has none. */
export const ToAdd = () => (
  <Typography variant="Description" color="ActionBlue">
    {__('system.add')}
  </Typography>
);

/** A stored text as a row's value: its beginning. */
export const TextValue = ({ children }: { children: string | null }) =>
  children ? (
    <Typography variant="Description" color="SecondaryGrey" numberOfLines={1}>
      {children}
    </Typography>
  ) : (
    <ToAdd />
  );

/**
 * Also takes what FormItemSwitch takes. Those props are spread last, so a caller's `margin` or
 * `verticalAlign` replaces the default here.
 */
interface SettingChoiceProps extends ComponentProps<typeof FormItemSwitch> {
  title: string;
  /**
   * With a text or children the row aligns to the top, since it grows taller than its title; with
   * the title alone it stays in the middle.
   */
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

interface PickRowProps {
  picture: ReactNode;
  name: string;
  /**
   * Sets both the look and the value of the row, so the two can't disagree. The row doesn't flip
   * it on a press; the caller has to pass the new value.
   */
  isChosen: boolean;
  error?: boolean;
  onPress?: () => void;
}

/** One of several people or units. */
export const PickRow = ({ picture, name, isChosen, error, onPress }: PickRowProps) => (
  <FormItemSwitch
    variant="RadioCheck"
    margin="Small"
    presentation={isChosen ? 'Active' : 'Default'}
    leftComponent={picture}
    value={isChosen}
    error={error}
    onChange={onPress}
  >
    <Typography variant="Labels">{name}</Typography>
  </FormItemSwitch>
);

/**
 * Keeps the margin of PickRow, with one bar in place of picture and name.
 */
export const PickRowPlaceholder = () => (
  <FormItem margin="Small">
    <PlaceholderContainer>
      <Placeholder style={styles.bar} />
    </PlaceholderContainer>
  </FormItem>
);

const styles = StyleSheet.create({
  tip: { margin: 16 },
  bar: { height: 40, borderRadius: 12 },
});
