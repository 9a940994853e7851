/*
 * Draws a string of light HTML as native views and texts. The string is parsed into a tree,
 * `prepare` may change that, and `column` splits each level into paragraphs and blocks. Paragraphs
 * go through `runs` and `run`, which nest texts inside a text; blocks go through `block`, which
 * calls `column` again for their content. A nested text inherits its style from the text around
 * it, but a view passes none on, so the looks of blocks travel down as the `inherited` argument.
 */
import { Fragment, type ComponentType, type ReactNode } from 'react';
import {
  StyleSheet,
  Text,
  View,
  type StyleProp,
  type TextProps,
  type TextStyle,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import type { Markup } from '@/i18n';
import { useTheme, type Theme } from '@/Interface/Theme';
import { External } from '@/navigation';
import { withEmojiFont } from './emoji';
import { parseHtml, type HtmlElement, type HtmlNode } from './html';
import { isBlock, isElement, toColumn } from './markupTree';
import { TextLink } from './TextLink';
import { textStyle, type TextLook } from './textStyles';
import { Typography } from './Typography';

export interface TagLook extends TextLook {
  style?: StyleProp<TextStyle & ViewStyle>;
}

export interface TagRendererProps {
  element: HtmlElement;
  /** The element's content, drawn as usual. */
  children: ReactNode;
}

export interface TypographyMarkupProps
  extends Omit<ViewProps, 'children'>, Pick<TextProps, 'numberOfLines' | 'selectable'> {
  children: Markup;
  /** Looks by tag, in place of the usual ones; each is laid over "main", that of the whole text. */
  tags?: Record<string, TagLook | undefined>;
  /** For every paragraph, such as its alignment. */
  mainStyle?: StyleProp<TextStyle>;
  /** Takes every link's address. Without it, links open as `External.url` opens them. */
  onLinkPress?: (href: string) => void;
  /** Components drawn in place of a tag. */
  customRenderers?: Record<string, ComponentType<TagRendererProps> | undefined>;
  /** Leaves out each element, with its content, for which it is false. */
  filter?: (element: HtmlElement) => boolean;
  /** Changes the parsed text before it is drawn. */
  prepare?: (nodes: HtmlNode[]) => HtmlNode[];
}

/**
 * A tag that is missing here and in `tags` gets an empty look: an `h4` is still a block and a
 * heading, but in the size of the text around it.
 */
const usualLooks: Record<string, TagLook | undefined> = {
  b: { weight: '700' },
  strong: { weight: '700' },
  em: { style: { fontStyle: 'italic' } },
  i: { style: { fontStyle: 'italic' } },
  u: { style: { textDecorationLine: 'underline' } },
  s: { style: { textDecorationLine: 'line-through' } },
  h1: { variant: 'HeaderL' },
  h2: { variant: 'HeaderM' },
  h3: { variant: 'HeaderS' },
};

type Inherited = StyleProp<TextStyle>;

/** A text with light markup: bold and other runs, links, paragraphs, headings and lists. */
export function TypographyMarkup({
  children,
  tags,
  mainStyle,
  onLinkPress,
  customRenderers,
  filter,
  prepare,
  numberOfLines,
  selectable,
  style,
  ...props
}: TypographyMarkupProps) {
  const theme = useTheme();
  const draw = createDrawer(theme, {
    tags,
    onLinkPress,
    customRenderers,
    filter,
    numberOfLines,
    selectable,
  });
  const nodes = parseHtml(children);
  // Later entries win, so `mainStyle` overrides the style of `tags.main`, and that overrides its
  // variant, weight and colour.
  const main = [textStyle(theme, tags?.main ?? {}), tags?.main?.style, mainStyle];
  return (
    <View {...props} style={[styles.column, style]}>
      {draw(prepare?.(nodes) ?? nodes, main)}
    </View>
  );
}

function createDrawer(theme: Theme, options: Omit<TypographyMarkupProps, 'children'>) {
  const { tags, customRenderers, filter, numberOfLines, selectable } = options;
  const onLinkPress = options.onLinkPress ?? External.url;
  const isShown = (node: HtmlNode) => !isElement(node) || (filter?.(node) ?? true);

  // A look from `tags` replaces the usual one whole. With `{ color }` given for `b`, the run takes
  // the colour but loses its weight of 700, unless that is repeated.
  const lookOf = (tag: string) => tags?.[tag] ?? usualLooks[tag] ?? {};

  function run(node: HtmlNode): ReactNode {
    if (!isElement(node)) return withEmojiFont(node);
    // Looked up before line breaks and links are handled, so a component can stand in for these
    // too.
    const Custom = customRenderers?.[node.tag];
    const content = runs(node.children);
    if (Custom) return <Custom element={node}>{content}</Custom>;
    if (node.tag === 'br') return '\n';

    const look = lookOf(node.tag);
    const style = [textStyle(theme, look), look.style];
    const { href } = node.attributes;
    // An anchor with a missing or empty address is drawn as an ordinary run, with nothing to
    // press.
    if (node.tag !== 'a' || !href) {
      return (
        <Text allowFontScaling={false} style={style}>
          {content}
        </Text>
      );
    }
    // The link colour comes first in the list, so that a look for `a` can override it.
    const link = textStyle(theme, { color: 'ActionBlue' });
    return (
      <TextLink style={[link, style]} onPress={() => onLinkPress(href)}>
        {content}
      </TextLink>
    );
  }

  function runs(nodes: HtmlNode[]) {
    return nodes.filter(isShown).map((node, index) => <Fragment key={index}>{run(node)}</Fragment>);
  }

  function block(element: HtmlElement, outer: Inherited, marker: string): ReactNode {
    const { tag, children } = element;
    const look = lookOf(tag);
    // Variant, weight and colour reach the blocks inside. The look's `style` is kept out of this
    // list, or a border or padding would be repeated at each level.
    const inherited = [outer, textStyle(theme, look)];
    const Custom = customRenderers?.[tag];
    if (Custom) return <Custom element={element}>{column(children, inherited)}</Custom>;

    const ruleColor = { borderColor: theme.main.darkBorderColor };
    if (tag === 'hr') return <View role="separator" style={[styles.rule, ruleColor]} />;

    // A tag's own style goes to its text or, where it holds further blocks, to the box of those.
    const holdsBlocks = children.some(isBlock);
    const boxStyle = holdsBlocks && look.style;
    // The tag goes along so that `column` can number the items of an `ol` and mark the text of a
    // heading.
    const content = column(children, [inherited, !holdsBlocks && look.style], tag);

    if (tag === 'li') {
      return (
        <View role="listitem" style={[styles.item, boxStyle]}>
          <Typography aria-hidden style={[inherited, styles.marker]}>
            {marker}
          </Typography>
          <View style={styles.itemContent}>{content}</View>
        </View>
      );
    }
    const isList = tag === 'ul' || tag === 'ol';
    const quote = tag === 'blockquote' && [styles.quote, ruleColor];
    return (
      <View
        role={isList ? 'list' : undefined}
        style={[isList ? styles.list : styles.column, quote, boxStyle]}
      >
        {content}
      </View>
    );
  }

  // Numbers come from the position among the pieces left after filtering. In an `ol` with line
  // breaks around two items, `toColumn` drops the blank text, so the items get "1." and "2."; an
  // item that the filter hides leaves no gap either.
  function column(nodes: HtmlNode[], inherited: Inherited, parentTag = ''): ReactNode {
    // The role sits on the paragraph itself, and just for text directly inside the heading: a `p`
    // within an `h1` passes its own tag on.
    const role = /^h\d$/.test(parentTag) ? 'heading' : undefined;
    return toColumn(nodes.filter(isShown)).map((piece, index) => (
      <Fragment key={index}>
        {Array.isArray(piece) ? (
          <Typography {...{ role, numberOfLines, selectable }} style={inherited}>
            {runs(piece)}
          </Typography>
        ) : (
          block(piece, inherited, parentTag === 'ol' ? `${index + 1}.` : '•')
        )}
      </Fragment>
    ));
  }

  return column;
}

const styles = StyleSheet.create({
  column: { gap: 8 },
  list: { gap: 4 },
  item: { flexDirection: 'row', gap: 6 },
  marker: { minWidth: 18, textAlign: 'center' },
  itemContent: { flexShrink: 1, gap: 4 },
  quote: { borderLeftWidth: 3, paddingLeft: 12 },
  rule: { borderTopWidth: 1, marginVertical: 4 },
});
