/*
 * Gives form fields their common frame of label line, second label, content, error and help text.
 * FormItem wraps a whole field, while FormLabel draws only the heading and can hold a component at
 * its right. Both ask hasLabelLine whether there is a line to draw and pass the answer to
 * SubLabel, which sets its spacing by it. The marks for required, optional and recommended are
 * resolved in one place, markOf. Nothing here holds state; what is shown follows from the props.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { Typography } from '@/Interface/Typography';

/** A text is shown under the field; `true` only marks the field. */
export type FieldError = string | boolean | null;

/**
 * Taken from the keys of the margins below, so a new size is added there and becomes a valid prop
 * at once.
 */
export type FormItemMargin = keyof typeof margins;

/**
 * Several may be set, but one at most is shown; markOf decides which.
 */
interface Marks {
  required?: boolean;
  optional?: boolean;
  recommended?: boolean;
}

export interface FormItemProps extends Marks {
  label?: ReactNode;
  subLabel?: string;
  error?: FieldError;
  description?: string;
  margin?: FormItemMargin;
  disabled?: boolean;
  /** Lets an input name the lines under it as its description. */
  notesId?: string;
  children?: ReactNode;
}

/** The frame of every field: its label, the field itself, its error and its help text. */
export function FormItem({
  label,
  subLabel,
  required,
  optional,
  recommended,
  error,
  description,
  margin = 'Default',
  disabled,
  notesId,
  children,
}: FormItemProps) {
  const marks = { required, optional, recommended };
  // Shared by the label line and SubLabel, so that the second label moves up only when there is a
  // line above it.
  const labelled = hasLabelLine(label, marks);
  // The View with notesId is rendered even with no error or description in it, so an input that
  // refers to this id finds it before the first error appears. An error of true or an empty text
  // adds no line.
  return (
    <View style={[styles.frame, margins[margin], disabled && styles.dimmed]}>
      {labelled && <FormItemLabel {...marks}>{label}</FormItemLabel>}
      <SubLabel underLabel={labelled}>{subLabel}</SubLabel>
      {children}
      <View id={notesId}>
        {typeof error === 'string' && !!error && <FormItemError>{error}</FormItemError>}
        {!!description && <FormItemDescription>{description}</FormItemDescription>}
      </View>
    </View>
  );
}

/**
 * The children are the label here, which is why the label prop is left out.
 */
interface FormLabelProps extends Omit<FormItemProps, 'label' | 'description' | 'notesId'> {
  rightComponent?: ReactNode;
}

/** A label line on its own, above controls that have no frame. */
export function FormLabel({
  subLabel,
  error,
  margin = 'Default',
  disabled,
  rightComponent,
  children,
  ...marks
}: FormLabelProps) {
  // The error goes on to the label and only colours the mark of a required field; its text is not
  // shown in this heading.
  const labelled = hasLabelLine(children, marks);
  return (
    <View style={[styles.frame, margins[margin], disabled && styles.dimmed]}>
      <View style={styles.line}>
        <View style={styles.fill}>
          {labelled && (
            <FormItemLabel {...marks} error={error}>
              {children}
            </FormItemLabel>
          )}
        </View>
        {rightComponent}
      </View>
      <SubLabel underLabel={labelled}>{subLabel}</SubLabel>
    </View>
  );
}

/**
 * The first that is set wins, in this order: with both optional and recommended the result is
 * 'optional'. The word also ends the translation key, as in system.optional, so a new mark needs a
 * text under its name.
 */
const markOf = ({ required, optional, recommended }: Marks) =>
  required ? 'required' : optional ? 'optional' : recommended ? 'recommended' : undefined;

/**
 * A mark alone is enough for a line, so a required field without a label still shows that it is
 * required.
 */
const hasLabelLine = (label: ReactNode, marks: Marks) => !!label || !!markOf(marks);

export function FormItemLabel({
  required,
  optional,
  recommended,
  error,
  style,
  children,
  ...props
}: ViewProps & Marks & { error?: FieldError }) {
  // The mark turns red only when the field is required and has an error; an optional or
  // recommended mark stays grey.
  const mark = markOf({ required, optional, recommended });
  return (
    <View {...props} style={[styles.note, styles.label, style]}>
      {typeof children === 'string' ? (
        <Typography variant="Labels" style={styles.shrink}>
          {children}
        </Typography>
      ) : (
        children
      )}
      {mark && (
        <Typography
          variant="Description"
          color={required && error ? 'Error' : 'SecondaryGrey'}
          style={!!children && styles.mark}
        >
          {__(`system.${mark}`)}
        </Typography>
      )}
    </View>
  );
}

/**
 * Role and aria-live come before the spread, so a caller can override them, while its style is
 * added to the defaults.
 */
export function FormItemError({ style, children, ...props }: ViewProps) {
  return (
    <View role="alert" aria-live="polite" {...props} style={[styles.note, styles.shrink, style]}>
      <Icons.Alert color="Error" style={styles.alert} />
      <Typography variant="Description" color="Error" style={styles.shrink}>
        {children}
      </Typography>
    </View>
  );
}

/**
 * Plain text gets the grey typography. Other children are placed straight into a View, so any text
 * within them must bring its own text component.
 */
export function FormItemDescription({ style, children, ...props }: ViewProps) {
  return (
    <View {...props} style={[styles.note, styles.line, style]}>
      {typeof children === 'string' ? (
        <Typography variant="Description" color="SecondaryGrey" style={styles.shrink}>
          {children}
        </Typography>
      ) : (
        children
      )}
    </View>
  );
}

/**
 * Returns nothing for a missing or empty text, so no margin is left behind.
 */
function SubLabel({ underLabel, children }: { underLabel: boolean; children?: string }) {
  if (!children) return null;
  return (
    <Typography
      variant="Description"
      color="SecondaryGrey"
      style={[styles.subLabel, underLabel && styles.underLabel]}
    >
      {children}
    </Typography>
  );
}

/**
 * Vertical margins do not collapse in React Native: two Default fields in a column stand 24 apart,
 * 12 from each.
 */
const margins = StyleSheet.create({
  None: { marginVertical: 0 },
  Tiny: { marginVertical: 3 },
  Small: { marginVertical: 6 },
  Default: { marginVertical: 12 },
  Large: { marginTop: 26, marginBottom: 12 },
});

/**
 * The -8 of underLabel cancels the lower margin of 8 that the label line has from note, so the
 * second label follows it without a gap.
 */
const styles = StyleSheet.create({
  frame: { marginHorizontal: 16 },
  dimmed: { opacity: 0.5 },
  line: { flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1 },
  shrink: { flexShrink: 1 },
  note: { flexDirection: 'row', alignItems: 'flex-start', margin: 8 },
  // A mark that finds no room beside a long label stands under it.
  label: { flexWrap: 'wrap', columnGap: 8 },
  mark: { marginTop: 1 },
  alert: { marginRight: 8, marginTop: -1 },
  subLabel: { marginHorizontal: 8, marginBottom: 16 },
  underLabel: { marginTop: -8 },
});
