/*
 * Draws a choice among options that arrive as composed elements. OptionSelect searches its
 * children for options marked as selected, starts the step's selection with them through
 * useChoice, and shares the result by context. Options lays out a titled group and tells its rows
 * where they stand. Option reads the context to draw its mark and to toggle its value, so the
 * selection itself lives in the step's params and not in these components.
 */
import { cloneElement, createContext, type ReactNode, use } from 'react';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { type ComposedElement, type ComposedProps, elementsOf } from '@/Interface/Composed';
import { RadioButton } from '@/Interface/Controls';
import { ListItem } from '@/Interface/ListItem';
import { Typography } from '@/Interface/Typography';

import { useChoice } from './useChoice';

interface Choice {
  isMultiple: boolean;
  isSelected: (value: string) => boolean;
  toggle: (value: string) => void;
}

/**
 * Undefined outside an OptionSelect. An Option there draws as an unselected radio, and a press on
 * it does nothing.
 */
const CurrentChoice = createContext<Choice | undefined>(undefined);

/**
 * Walks down through wrappers such as a group until it meets an option, and does not look inside
 * the option itself. The result is one flat list in the order of the elements.
 */
const optionsIn = (children: ReactNode): ComposedElement[] =>
  elementsOf(children, () => true).flatMap((element) =>
    element.props._element === 'option' ? element : optionsIn(element.props.children),
  );

/**
 * The mark may come as a number, a string or a boolean, so 1, '1' and true count while 0, '0' and
 * 'true' do not. The cast merely satisfies the type of includes.
 */
const isPreselected = ({ props }: ComposedElement) => [1, '1', true].includes(props.selected as 1);

export interface OptionSelectProps extends ComposedProps {
  mode?: string;
  /** Values that are chosen from the start, in place of the options' own marks. */
  selected?: string[];
}

/** A step's choice among options that the server names. */
export function OptionSelect({ mode, selected = [], children }: OptionSelectProps) {
  // Anything but 'single' allows several choices, a missing mode too.
  const isMultiple = mode !== 'single';
  // Options without a value are dropped, and the others become strings to match what toggle and
  // isSelected compare. Marked options with the values 7 and 'b' give ['7', 'b'].
  const preselected = optionsIn(children)
    .filter(isPreselected)
    .flatMap(({ props }) => (props.value ? String(props.value) : []));
  const { isSelected, toggle } = useChoice<string>({
    isMultiple,
    initial: selected.length > 0 ? selected : preselected,
    scrollable: true,
  });
  return <CurrentChoice value={{ isMultiple, isSelected, toggle }}>{children}</CurrentChoice>;
}

export function Options({ title, children }: ComposedProps & { title?: string }) {
  const options = elementsOf(children, 'option');
  return (
    <View style={styles.options}>
      {!!title && (
        <Typography role="heading" aria-level={2} variant="HeaderM" style={styles.title}>
          {title}
        </Typography>
      )}
      {options.map((option, index) =>
        cloneElement(option, { first: index === 0, last: index === options.length - 1 }),
      )}
    </View>
  );
}

interface OptionProps extends ComposedProps {
  value?: string;
  disabled?: boolean;
  first?: boolean;
  last?: boolean;
}

/** A row that looks like the element inside it, mostly a person. */
export function Option({ value = '', disabled = false, first, last, children }: OptionProps) {
  // Read from the context because cloneElement in Options passes down the position alone.
  const choice = use(CurrentChoice);
  const isSelected = !!choice?.isSelected(value);
  // The row takes its name, picture and label from the props of the first child and never renders
  // that child. Without a child all three are undefined and the row falls back to the anonymous
  // name.
  const { name, avatar, label } = elementsOf(children, () => true)[0]?.props ?? {};

  return (
    <ListItem
      variant="Table"
      role={choice?.isMultiple ? 'checkbox' : 'radio'}
      aria-checked={isSelected}
      aria-disabled={disabled}
      border={{ top: !first, bottom: !last }}
      leftComponent={<Avatar user={{ name: String(name) }} image={avatar as string} size={40} />}
      rightComponent={
        <RadioButton
          aria-hidden
          indicator={choice?.isMultiple ? 'Checkmark' : 'Dot'}
          value={isSelected}
        />
      }
      onPress={disabled ? undefined : () => choice?.toggle(value)}
      style={disabled && styles.disabled}
    >
      <Typography variant="Labels" color={disabled ? 'SecondaryGrey' : 'AlmostBlack'}>
        {String(name ?? __('system.anonymous'))}
      </Typography>
      {!!label && (
        <Typography variant="Description" color="SecondaryGrey">
          {String(label)}
        </Typography>
      )}
    </ListItem>
  );
}

const styles = StyleSheet.create({
  options: { marginHorizontal: -16 },
  title: { marginHorizontal: 20, marginBottom: 8 },
  disabled: { opacity: 0.5 },
});
