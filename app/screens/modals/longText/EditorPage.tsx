'use dom';

import type { Editor } from '@tiptap/core';
import { type DOMImperativeFactory, type DOMProps, IS_DOM, useDOMImperativeHandle } from 'expo/dom';
import { type Ref, useEffect, useEffectEvent, useRef } from 'react';

import { applyFormat, createEditor, type EditorSetup, insertLink } from './createEditor';
import { FORMATS } from './formats';

/** On a phone these calls cross into a web view, and so take plain values only. */
export interface EditorHandle extends DOMImperativeFactory {
  format: DOMImperativeFactory[string];
  link: DOMImperativeFactory[string];
  blur: () => void;
}

interface EditorPageProps extends EditorSetup {
  ref: Ref<EditorHandle>;
  /** A style sheet for a whole page. */
  css: string;
  colors: { text: string; placeholder: string };
  dom?: DOMProps;
}

const FONT_FACES = /@font-face\s*{[^}]*}/g;

/** In a browser the page is the app's own, so the rules are kept to the editor. */
const confined = (css: string) =>
  `${css.match(FONT_FACES)?.join('') ?? ''} .rich-text { ${css.replace(FONT_FACES, '').replace(/html,\s*body/g, '&')} }`;

const layout = (colors: EditorPageProps['colors']) => `
  #root .rich-text { flex: 1; height: auto; min-height: 0; padding: 0; overflow-y: auto; }
  .rich-text .tiptap { box-sizing: border-box; min-height: 100%; padding: 16px; outline: none; color: ${colors.text}; }
  .rich-text .tiptap > :first-child { margin-top: 0; }
  .rich-text .tiptap li > p { margin: 0; }
  .rich-text .is-editor-empty:first-child::before {
    content: attr(data-placeholder); float: left; height: 0; color: ${colors.placeholder};
  }
`;

/** The editing surface: part of the page in a browser, a page of its own in a phone's web view. */
export default function EditorPage({ ref, css, colors, dom, ...setup }: EditorPageProps) {
  const host = useRef<HTMLDivElement>(null);
  const editor = useRef<Editor>(null);

  const start = useEffectEvent((element: HTMLElement) => createEditor(element, setup));
  useEffect(() => {
    if (!host.current) return;
    const started = start(host.current);
    editor.current = started;
    return () => started.destroy();
  }, []);

  useDOMImperativeHandle<EditorHandle>(
    ref,
    () => ({
      format(name) {
        const format = FORMATS.find((known) => known === name);
        if (editor.current && format) applyFormat(editor.current, format);
      },
      link(address) {
        if (editor.current) insertLink(editor.current, String(address));
      },
      blur: () => void editor.current?.commands.blur(),
    }),
    [],
  );

  return (
    <>
      <style>
        {(IS_DOM
          ? `${css} html, body, #root { height: 100%; margin: 0; padding: 0; }`
          : confined(css)) + layout(colors)}
      </style>
      <div ref={host} className="rich-text" />
    </>
  );
}
