/*
 * Builds example composition trees by hand, in the node shape that the protocol types describe.
 * One helper turns nested calls into element nodes, so the nesting of the code mirrors the nesting
 * of the tree, and the results are grouped by what they demonstrate. Names and pictures come from
 * the shared samples, and most actions point back into the gallery.
 */
import type { CompositionNode } from '@protocol';
import { people, picture } from '../samples';

/**
 * Wraps plain strings as text nodes and leaves nodes as they are: el('b', {}, 'Kari') gives an
 * element named b whose elements are [{ type: 'text', text: 'Kari' }]. Children start at the third
 * argument, so an element without attributes still needs the {} before them.
 */
const el = (
  name: string,
  attributes: Record<string, unknown> = {},
  ...children: (CompositionNode | string)[]
): CompositionNode => ({
  type: 'element',
  name,
  attributes,
  elements: children.map((child) =>
    typeof child === 'string' ? { type: 'text', text: child } : child,
  ),
});

/**
 * One node object shared by several trees, so code that changed it in place would change it in all
 * of them.
 */
const cancel = el('action', { action: 'cancel', href: '#close' }, 'Cancel');
/**
 * link('agree') gives '/gallery/v2:agree'. No page id contains a colon, because the id rule turns
 * it into a hyphen, so findPage has no entry for such a name.
 */
const link = (name: string) => `/gallery/v2:${name}`;

// prettier-ignore
export const sampleTrees = {
  message: [
    el('message', {}, el('b', {}, 'Kari'), ' can help on Saturday.'),
  ],

  menu: [
    el('offers', {}, el('sheet', {},
      el('action', { icon: 'delete', mode: 'negative' }, 'Delete',
        el('modal', {},
          el('title', {}, 'Delete the request?'),
          el('medium', {}, 'It disappears for everyone.'),
          el('action', { mode: 'negative', icon: 'delete', href: link('requests.delete') }, 'Delete request'),
          cancel)))),
  ],

  prompt: [
    el('offers', {},
      el('action', {}, 'Answer Kari',
        el('modal', {},
          el('user', { name: 'Kari Lise Nord', avatar: picture }),
          el('title', {}, 'Agree with Kari?'),
          el('medium', {}, 'She is told at once.'),
          el('small', {}, 'You can withdraw until ', el('b', {}, 'Friday'), '.'),
          el('action', { small: true, href: link('later') }, 'Remind me later'),
          el('action', { inactive: true, icon: 'share' }, 'Share'),
          el('action', { mode: 'action', icon: 'contact', href: link('write') }, 'Write first'),
          el('action', { mode: 'positive', icon: 'agree', href: link('agree'), 'data.with': 'Kari' }, 'Agree'),
          cancel))),
  ],

  steps: [
    el('offers', {},
      el('action', { 'data.closeRequest': true }, 'Make agreement',
        el('modal', { full: true, id: 'make-agreement' },
          el('title', {}, 'Who helps?'),
          el('medium', {}, 'Moving a piano'),
          cancel,
          el('action', { action: 'submit', href: link('requests.addAgreements') }, 'Confirm'),
          el('select', {}, ...people.slice(0, 3).map(({ _id, firstname, lastname }) =>
            el('option', { value: _id }, `${firstname} ${lastname}`))),
          el('action', { type: 'link' }, 'What is an agreement?',
            el('modal', { full: true, id: 'about' },
              el('title', {}, 'Agreements'),
              el('body', {}, 'An agreement says who takes the job.'),
              el('box', { mode: 'info' }, 'Either of you can withdraw from it.'),
              el('box', {}, el('body', {}, 'Was this of any help?')),
              el('action', { mode: 'positive', href: link('helpful') }, 'Yes'),
              el('action', { mode: 'negative', href: link('unhelpful') }, 'No'),
              el('action', { small: true, href: '#close' }, 'Back to the choice')))))),
  ],

  links: [
    el('offers', {},
      el('action', { href: link('requests.close') }, 'Close request'),
      el('action', { href: '/messages/THREADID' }, 'Open the conversation')),
  ],
};
