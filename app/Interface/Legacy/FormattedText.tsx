/*
 * Shows a string as rich text in one of two ways. If it has an opening tag, it is drawn as markup
 * with a limited set of tags; otherwise links, email addresses and phone numbers are looked for in
 * the plain text and made pressable. Presses from both ways end in the same few openers, which
 * choose between a function of the caller, navigation in the app and an outside app. Pictures in
 * markup are measured before they are drawn.
 */
import { useEffect, useState } from 'react';
import { Image, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { useDimensions } from '@/hooks';
import { __, serverMarkup } from '@/i18n';
import { BottomSheet } from '@/Interface/Overlays';
import { useTheme } from '@/Interface/Theme';
import {
  findLinks,
  TextLink,
  Typography,
  TypographyMarkup,
  type TagRendererProps,
  type TextRun,
  type TypographyMarkupProps,
} from '@/Interface/Typography';
import { External, Navigate } from '@/navigation';
import { aspectRatioOf } from '@/utils';

export interface FormattedTextProps extends Pick<
  TypographyMarkupProps,
  'tags' | 'onLinkPress' | 'numberOfLines' | 'selectable' | 'testID'
> {
  /** Light HTML, or plain text in which links are looked for. */
  children?: string;
  /** What the links to "#name" do. */
  hrefTrigger?: Record<string, (() => void) | undefined>;
  renderers?: TypographyMarkupProps['customRenderers'];
  ignoredTags?: string[];
  style?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** For the links found in plain text. */
  linkStyle?: StyleProp<TextStyle>;
}

/**
 * Anchored at both ends, so only whole lower-case names pass. `su[bp]` stands for sub and sup, and
 * `ul?` for u and ul.
 */
const ALLOWED_TAG =
  /^(a|b|blockquote|br|button|div|em|h[1-3]|hr|img|li|ol|p|span|strong|su[bp]|ul?)$/;
/**
 * A letter must follow the bracket at once: "a < b" stays plain text, while "<br>" makes the whole
 * string markup.
 */
const OPENING_TAG = /<[a-z][^<>]*>/i;
const APP_SCHEME = /^tuvo:\/\//i;

const raisedAndLowered = {
  sup: { style: { fontSize: 11, lineHeight: 14, verticalAlign: 'top' } },
  sub: { style: { fontSize: 11, lineHeight: 14, verticalAlign: 'bottom' } },
} as const;

function openLink(href: string, anchors: FormattedTextProps['hrefTrigger'] = {}) {
  if (href.startsWith('#')) {
    if (Object.hasOwn(anchors, href.slice(1))) anchors[href.slice(1)]?.();
  } else if (APP_SCHEME.test(href)) Navigate.openUrl(href.replace(APP_SCHEME, '/'));
  else External.url(href);
}

/**
 * A found link that is neither a url nor an email is treated as a phone number, and the user
 * chooses between a text message and a call. Choice 2 is cancel and matches neither check.
 */
function openFound({ text, link }: TextRun) {
  if (link?.kind === 'url') return openLink(link.address);
  if (link?.kind === 'email') return External.email({ address: text });
  BottomSheet.showBottomSheetWithOptions(
    { options: [__('form.text'), __('system.call'), __('system.cancel')], cancelButtonIndex: 2 },
    (choice) => {
      if (choice === 0) External.sms({ phoneNumber: text });
      if (choice === 1) External.call({ phoneNumber: text });
    },
  );
}

/** The older text with links. New code takes `TypographyMarkup` or `TypographyLinkify`. */
export function FormattedText({
  children,
  hrefTrigger,
  renderers,
  ignoredTags = [],
  style,
  containerStyle,
  linkStyle,
  tags,
  onLinkPress,
  ...props
}: FormattedTextProps) {
  // The theme is read before the return for empty text, because hooks must run in the same order
  // on every render.
  const { action } = useTheme().typographyDeprecated;
  if (!children) return null;

  // `tags` and `renderers` are spread after the defaults, so a caller can replace the look of sup
  // and sub or the drawing of `img`. `ignoredTags` can only narrow the allowed set, never widen
  // it.
  if (OPENING_TAG.test(children)) {
    return (
      <TypographyMarkup
        {...props}
        tags={{ ...raisedAndLowered, ...tags }}
        style={containerStyle}
        mainStyle={style}
        customRenderers={{ img: InlinePicture, ...renderers }}
        filter={({ tag }) => ALLOWED_TAG.test(tag) && !ignoredTags.includes(tag)}
        onLinkPress={onLinkPress ?? ((href) => openLink(href, hrefTrigger))}
      >
        {serverMarkup(children)}
      </TypographyMarkup>
    );
  }
  return (
    <Typography {...props} style={style}>
      {findLinks(children).map((run, index) =>
        run.link ? (
          <TextLink
            key={index}
            style={[{ color: action }, linkStyle]}
            onPress={() => openFound(run)}
          >
            {run.text}
          </TextLink>
        ) : (
          run.text
        ),
      )}
    </Typography>
  );
}

/** The margins of a screen, which a picture keeps clear of. */
const MARGINS = 32;

function InlinePicture({ element: { attributes } }: TagRendererProps) {
  const { src = '', alt } = attributes;
  const room = useDimensions().width - MARGINS;
  const [size, setSize] = useState<{ width: number; height: number }>();
  // Other sources are never measured, so they get no size and are not drawn.
  const isOnTheWeb = /^https?:\/\//i.test(src);

  useEffect(() => {
    // A picture that doesn't load is left out.
    if (isOnTheWeb)
      Image.getSize(
        src,
        (width, height) => setSize({ width, height }),
        () => setSize(undefined),
      );
  }, [isOnTheWeb, src]);

  // Nothing is drawn until the size is known, which also covers a picture that reports a width of
  // 0.
  if (!size?.width) return null;
  // Pictures are shrunk to the room but never enlarged. On a screen 390 wide the room is 358: a
  // picture of 716 is drawn at 358, one of 100 stays at 100.
  const width = Math.min(size.width, room);
  return (
    <Image
      source={{ uri: src }}
      aria-label={alt}
      style={{ width, height: width / aspectRatioOf(size) }}
    />
  );
}
