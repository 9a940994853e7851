/*
 * Puts a toolbar under a rich text editor that is loaded on first use. Commands go down through
 * the editor's handle, as plain strings. Changes of the text go straight up to the caller, while
 * reports about the caret are kept here, to light the buttons and to fill in the link prompt. The
 * handle may be empty or incomplete while the page loads, and a press then does nothing.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';

import { latePart } from '@/core/base/latePart';
import { NativeAlert, Snackbar } from '@/core/store';
import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { htmlStyles } from '@/Interface/Legacy';
import { TouchablePush } from '@/Interface/Pressable';
import { Late } from '@/Interface/States';
import { createStyles, useStyles, useTheme } from '@/Interface/Theme';
import { deepEqual } from '@/utils';

import { CloseKeyboard } from './CloseKeyboard';
import type { EditorHandle } from './EditorPage';
import { type Caret, FORMATS, linkTarget } from './formats';

// The editor is large and rarely needed, so the app starts without it.
const editorPage = latePart('the editor', () => import('./EditorPage'));

/**
 * The toolbar looks up each entry of FORMATS here, so a new format needs an icon under the same
 * key.
 */
const ICONS = {
  bold: 'Bold',
  italic: 'Italic',
  underline: 'Underline',
  strike: 'Strikethrough',
  bullet_list: 'BulletsList',
  ordered_list: 'OrderedList',
  paragraph: 'Paragraph',
  heading: 'Header2',
  subheading: 'Header3',
  link: 'Link',
} as const;

interface RichTextInputProps {
  ref?: Ref<{ blur: () => void }>;
  initialValue: string;
  label: string;
  placeholder: string;
  onChange: (html: string) => void;
}

/** Formatted text over its toolbar. */
export const RichTextInput = (props: RichTextInputProps) => (
  <Late part={editorPage}>
    {({ default: EditorPage }) => <RichTextEditor EditorPage={EditorPage} {...props} />}
  </Late>
);

interface RichTextEditorProps extends RichTextInputProps {
  /**
   * A type-only import is erased when compiled, so it does not pull the editor into the app's
   * start.
   */
  EditorPage: typeof import('./EditorPage').default;
}

function RichTextEditor({ EditorPage, ref, ...page }: RichTextEditorProps) {
  const theme = useTheme();
  const styles = useStyles(themed);
  const editor = useRef<EditorHandle>(null);
  // Holds the formats at the caret and, on a link, its address. An equal report keeps the old
  // object, so React can skip the render.
  const [caret, setCaret] = useState<Caret>({ formats: [] });

  // A web view's functions are there only once its page has loaded.
  const blur = () => editor.current?.blur?.();
  // The parent gets blur alone; formatting stays with the toolbar. Until the editor has loaded,
  // this component is not mounted and the parent's ref is empty.
  useImperativeHandle(ref, () => ({ blur }));

  // A blank address, such as '  ', is sent as the plain link format instead of as a new link. One
  // that linkTarget rejects never reaches the editor and gives a warning.
  function setLink(address = '') {
    if (!address.trim()) editor.current?.format?.('link');
    else if (linkTarget(address)) editor.current?.link?.(address);
    else Snackbar.add({ variant: 'Warning', body: __('form.format.link_invalid') });
  }

  // The prompt starts with the address of the link at the caret, so an existing link can be
  // changed without typing it again.
  const askForLink = () =>
    NativeAlert.prompt(
      __('form.format.link'),
      __('form.format.link_address'),
      [
        { text: __('system.cancel'), style: 'cancel' },
        { text: __('system.ok'), onPress: setLink },
      ],
      'plain-text',
      caret.href,
    );

  return (
    <>
      <View style={styles.page}>
        <EditorPage
          {...page}
          ref={editor}
          css={htmlStyles(theme.textInput.backgroundColor, theme, true)}
          colors={{
            text: theme.typography.AlmostBlack,
            placeholder: theme.typography.Placeholder,
          }}
          onCaret={(next) => setCaret((last) => (deepEqual(last, next) ? last : next))}
          dom={{ hideKeyboardAccessoryView: true, keyboardDisplayRequiresUserAction: false }}
        />
      </View>
      <ScrollView
        horizontal
        role="toolbar"
        aria-label={__('form.format.toolbar')}
        keyboardShouldPersistTaps="always"
        showsHorizontalScrollIndicator={false}
        style={styles.toolbar}
        contentContainerStyle={styles.tools}
      >
        {FORMATS.map((format) => {
          // Follows the caret's last report and not the press itself, so a button lights up only
          // once the editor confirms the format.
          const isActive = caret.formats.includes(format);
          return (
            <TouchablePush
              key={format}
              aria-label={__(`form.format.${format}`)}
              aria-pressed={isActive}
              scale={0.88}
              onPress={format === 'link' ? askForLink : () => editor.current?.format?.(format)}
              style={styles.tool}
            >
              <Icons.TextFormat
                variant={ICONS[format]}
                size={20}
                color={isActive ? 'ActionBlue' : 'AlmostBlack'}
              />
            </TouchablePush>
          );
        })}
        <TouchablePush
          aria-label={__('form.format.keyboard')}
          scale={0.88}
          onPress={blur}
          style={styles.tool}
        >
          <CloseKeyboard size={20} color="AlmostBlack" />
        </TouchablePush>
      </ScrollView>
    </>
  );
}

/**
 * The page takes the height that the toolbar's fixed 48 leaves. Buttons share a wide row evenly
 * but keep at least 28 each: ten formats and the keyboard button need 11 * 28 + 12 = 320, and on
 * anything narrower the row scrolls.
 */
const themed = createStyles(({ theme }) => ({
  page: { flex: 1 },
  toolbar: {
    flexGrow: 0,
    flexShrink: 0,
    height: 48,
    borderTopWidth: 1,
    borderColor: theme.main.darkBorderColor,
  },
  tools: { flexGrow: 1, alignItems: 'center', paddingHorizontal: 6 },
  tool: {
    flexGrow: 1,
    minWidth: 28,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
  },
}));
