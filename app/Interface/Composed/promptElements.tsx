/*
 * Draws the elements of a prompt: heading, user, texts and actions. `promptRenderers` maps tags to
 * these components, and the drawing code passes an element's attributes to them as properties.
 * Blocks of text first sort their children into lines, while actions get their handler and
 * progress from `useModalAction`. The components are exported as well, for tables with further
 * tags.
 */
import { Children, isValidElement, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Avatar } from '@/Interface/Avatar';
import { Button, type ButtonVariant } from '@/Interface/Button';
import { Icons, type IconComponent } from '@/Interface/Icons';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { injectProps } from '@/utils';
import { ActionLink } from './plainElements';
import type { Renderers } from './types';
import { useModalAction, type ModalActionProps } from './useModalAction';

interface Props {
  children?: ReactNode;
  /**
   * Picks the smaller text style, and for an action a text link in place of a button.
   */
  small?: boolean;
  style?: StyleProp<TextStyle & ViewStyle>;
}

const ModalPromptTitle = ({ children, style }: Props) => (
  <Typography role="heading" variant="HeaderM" numberOfLines={5} style={[styles.title, style]}>
    {children}
  </Typography>
);

function ModalPromptUser({ name, avatar, style }: Props & { name?: string; avatar?: string }) {
  const { drawer } = useTheme();
  // The first and last words stand for the two names: "Kari Anne Berg" gives Kari and Berg. A
  // single word serves as both, and without a name both are undefined.
  const words = name?.trim().split(/\s+/) ?? [];
  return (
    <Avatar
      user={{ firstname: words[0], lastname: words.at(-1) }}
      image={avatar}
      size={50}
      border={drawer.card.background}
      style={[styles.user, style]}
    />
  );
}

const ModalPromptText = ({ children, small, style }: Props) => (
  <Typography
    variant={small ? 'Small' : 'Description'}
    color="SecondaryGrey"
    style={[styles.text, style]}
  >
    {children}
  </Typography>
);

function ModalPromptTextBold({ children, small, style }: Props) {
  // An empty text would still take up a line.
  if (!children) return null;
  return (
    <Typography
      variant={small ? 'Small' : 'Description'}
      color={small ? 'SecondaryGrey' : 'AlmostBlack'}
      weight="600"
      style={[styles.centred, style]}
    >
      {children}
    </Typography>
  );
}

/**
 * Compares the component itself, so a wrapper around the bold text would count as a block and get
 * its own line.
 */
const runsInLine = (child: ReactNode) =>
  !isValidElement(child) || child.type === ModalPromptTextBold;

/** Texts that follow each other run on as one; any other element takes a line of its own. */
function TextBlock({ children, small, style }: Props) {
  // Text, bold, avatar, text becomes three lines: [text, bold], [avatar], [text].
  // `Children.toArray` has already dropped null and booleans, so they don't break up a line.
  const lines: ReactNode[][] = [];
  for (const child of Children.toArray(children)) {
    const line = lines.at(-1);
    // Looking at the first child is enough: a block is put in a line alone, and nothing is added
    // after it.
    if (line && runsInLine(child) && runsInLine(line[0])) line.push(child);
    else lines.push([child]);
  }
  return (
    <View style={style}>
      {lines.map((line, index) =>
        runsInLine(line[0]) ? (
          <ModalPromptText key={index} small={small}>
            {injectProps(line, { small: true })}
          </ModalPromptText>
        ) : (
          <View key={index}>{injectProps(line, { small: true })}</View>
        ),
      )}
    </View>
  );
}

/**
 * `small` comes after the spread, so an attribute of that name can't change the size of either
 * block.
 */
const ModalPromptSmall = (props: Props) => <TextBlock {...props} small />;
const ModalPromptMedium = (props: Props) => <TextBlock {...props} small={false} />;

const variants: Record<string, ButtonVariant | undefined> = {
  positive: 'Success',
  negative: 'Error',
  action: 'Primary',
};

const icons: Record<string, IconComponent | undefined> = {
  edit: Icons.Pencil,
  tick: Icons.Checkmark,
  request: Icons.Wave,
  agree: Icons.Handshake,
  remove: Icons.Close,
  contact: Icons.Message,
  share: Icons.Share,
  delete: Icons.Trash,
};

/**
 * What the server's attributes may say about an action, besides what `useModalAction` reads.
 */
interface ActionProps extends Props, ModalActionProps {
  mode?: string;
  icon?: string;
  inactive?: boolean;
}

function ModalPromptActionButton(props: ActionProps) {
  const { mode = '', icon = '', small, inactive, style, children } = props;
  // Called before the choice between link and button, so the hook runs in the same order on each
  // render.
  const { action, processingState } = useModalAction(props);
  const control = {
    onPress: action,
    processing: processingState,
    disabled: !!inactive,
    style,
    children,
  };
  // A small action shows neither icon nor variant, so `mode` and `icon` have no effect on it.
  if (small) return <ActionLink {...control} />;

  // A missing icon becomes an empty string, which the table doesn't list, so the button gets no
  // left component.
  const Icon = icons[icon];
  return (
    <Button
      {...control}
      variant={variants[mode] ?? 'Cancel'}
      leftComponent={Icon && <Icon />}
      style={[styles.button, style]}
    />
  );
}

/** For the features whose prompts have further tags. */
export const ModalPromptComponents = {
  ModalPromptTitle,
  ModalPromptUser,
  ModalPromptText,
  ModalPromptTextBold,
  ModalPromptSmall,
  ModalPromptMedium,
  ModalPromptActionButton,
};

/**
 * Here `medium` is one plain text, while `small` sorts its children into lines. A table that wants
 * lines for `medium` can lay `ModalPromptMedium` over it. `user` and `profile` draw the same.
 */
export const promptRenderers: Renderers = {
  title: ModalPromptTitle,
  user: ModalPromptUser,
  profile: ModalPromptUser,
  action: ModalPromptActionButton,
  medium: ModalPromptText,
  small: ModalPromptSmall,
};

const styles = StyleSheet.create({
  centred: { textAlign: 'center' },
  title: { textAlign: 'center', marginBottom: 8 },
  user: { alignSelf: 'center', marginVertical: 8 },
  text: { textAlign: 'center', marginHorizontal: 24 },
  button: { alignSelf: 'stretch', minWidth: 107, marginTop: 8 },
});
