/*
 * Builds the rows for three states of a form field: a choice made, choices loading, and choices
 * that failed to load. They share the small margin and the label style of text, so a field can
 * swap one for another in the same place.
 */
import type { ReactNode } from 'react';

import { __ } from '@/i18n';
import { FormItemLink, FormItemSelect, type FormItemLinkProps, RowValue } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { ActivitySpinner } from '@/Interface/Loading';
import { Drawer } from '@/Interface/Overlays';
import { Typography } from '@/Interface/Typography';

/**
 * The row sets children and onPress itself, from its two lines and its drawer, so callers are kept
 * from passing them.
 */
interface ChoiceRowProps extends Omit<FormItemLinkProps, 'children' | 'onPress'> {
  title: string;
  /**
   * Undefined or empty leaves the second line out.
   */
  subtitle?: string;
  /** Where the choice is made. Without it the row only tells. */
  drawer?: ReactNode;
}

/** A field that tells its choice in two lines. */
export function ChoiceRow({ title, subtitle, drawer, ...props }: ChoiceRowProps) {
  // The remaining props are spread last, so a margin from the caller replaces "Small". The press
  // handler is undefined without a drawer.
  return (
    <FormItemSelect
      margin="Small"
      onPress={drawer ? () => Drawer.open(drawer) : undefined}
      {...props}
    >
      <Typography variant="Labels" numberOfLines={1}>
        {title}
      </Typography>
      {!!subtitle && <RowValue>{subtitle}</RowValue>}
    </FormItemSelect>
  );
}

export function LoadingRow({ label }: { label: string }) {
  // Gets no onPress, as there is nothing to open or retry yet.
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

/** Stands for a field whose choices did not come. */
export function FailedRow({ label, onRetry }: { label: string; onRetry: () => unknown }) {
  // onRetry is wrapped so that it gets no arguments; passed directly, it would receive the press
  // event as its first one.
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
