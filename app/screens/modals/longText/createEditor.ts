/*
 * Builds a Tiptap editor with a small schema of marks and blocks, and gives the commands that
 * change its text. Edits leave through `onChange` as HTML, while every transaction, a mere move of
 * the caret included, reports the active formats and the link address through `onCaret`. The
 * `tools` table ties a format both to the schema name asked about at the caret and to the command
 * that applies it.
 */
import { type ChainedCommands, Editor } from '@tiptap/core';
import { Placeholder } from '@tiptap/extensions';
import { StarterKit } from '@tiptap/starter-kit';

import { type Caret, type Format, FORMATS, linkTarget } from './formats';

interface Tool {
  /** Its name in the schema. */
  type: string;
  attributes?: object;
  /**
   * Adds its step to the chain without running it; `applyFormat` puts the focus first and runs the
   * whole.
   */
  apply: (chain: ChainedCommands) => ChainedCommands;
}

/**
 * The level is part of the match, so a level 1 heading, which the schema accepts, counts as
 * neither heading nor subheading.
 */
const heading = (level: 2 | 3): Tool => ({
  type: 'heading',
  attributes: { level },
  apply: (chain) => chain.toggleHeading({ level }),
});

/**
 * The link tool only takes away: it widens the selection to the whole link and unlinks it. Adding
 * one needs an address and goes through `insertLink`.
 */
const tools: Record<Format, Tool> = {
  bold: { type: 'bold', apply: (chain) => chain.toggleBold() },
  italic: { type: 'italic', apply: (chain) => chain.toggleItalic() },
  underline: { type: 'underline', apply: (chain) => chain.toggleUnderline() },
  strike: { type: 'strike', apply: (chain) => chain.toggleStrike() },
  bullet_list: { type: 'bulletList', apply: (chain) => chain.toggleBulletList() },
  ordered_list: { type: 'orderedList', apply: (chain) => chain.toggleOrderedList() },
  paragraph: { type: 'paragraph', apply: (chain) => chain.setParagraph() },
  heading: heading(2),
  subheading: heading(3),
  link: { type: 'link', apply: (chain) => chain.extendMarkRange('link').unsetLink() },
};

export interface EditorSetup {
  initialValue: string;
  label: string;
  placeholder: string;
  onChange: (html: string) => void;
  onCaret: (caret: Caret) => void;
}

/** The editor knows only what the app can draw: every other tag and attribute is dropped unrun. */
export function createEditor(
  element: HTMLElement,
  { initialValue, label, placeholder, onChange, onCaret }: EditorSetup,
) {
  const editor: Editor = new Editor({
    element,
    content: initialValue,
    extensions: [
      StarterKit.configure({
        blockquote: false,
        code: false,
        codeBlock: false,
        horizontalRule: false,
        trailingNode: false,
        heading: { levels: [1, 2, 3] },
        link: {
          openOnClick: false,
          defaultProtocol: 'https',
          // A refused address costs the link but not its text, which stays as plain words.
          isAllowedUri: (address) => !!linkTarget(address),
          HTMLAttributes: { target: null, rel: null },
        },
      }),
      Placeholder.configure({ placeholder }),
    ],
    editorProps: {
      attributes: { role: 'textbox', 'aria-multiline': 'true', 'aria-label': label },
      scrollMargin: 30,
      handleDOMEvents: {
        // Preventing the default and returning true keep the editor's own paste from running as
        // well, which would bring in the HTML.
        paste(view, event) {
          event.preventDefault();
          view.pasteText(event.clipboardData?.getData('text/plain') ?? '');
          return true;
        },
      },
    },
    // A text of nothing but blanks or empty paragraphs is reported as an empty string, not as
    // `<p></p>`.
    onUpdate() {
      // The editor writes markup in its own way: a text that is back at its start is unchanged.
      if (editor.state.doc.eq(start)) onChange(initialValue);
      else onChange(editor.getText().trim() ? editor.getHTML() : '');
    },
    onTransaction() {
      const formats = FORMATS.filter((format) =>
        editor.isActive(tools[format].type, tools[format].attributes),
      );
      onCaret({ formats, href: editor.getAttributes('link').href });
    },
  });
  // Documents are immutable, so this reference stays the parsed start through all edits.
  // `onUpdate` reads it, so no edit may be dispatched before this line.
  const start = editor.state.doc;
  return editor;
}

export const applyFormat = (editor: Editor, format: Format) =>
  tools[format].apply(editor.chain().focus()).run();

/** Links the marked text, or writes the address itself where none is marked. */
export function insertLink(editor: Editor, typed: string) {
  const href = linkTarget(typed);
  if (!href) return;
  const chain = editor.chain().focus().extendMarkRange('link');
  if (!editor.state.selection.empty || editor.isActive('link')) chain.setLink({ href }).run();
  else
    chain
      .insertContent({
        type: 'text',
        text: typed.trim(),
        marks: [{ type: 'link', attrs: { href } }],
      })
      .run();
}
