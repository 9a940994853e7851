import type { ServerComposition } from '@protocol';

/** A person's text as the server composes it. */
export const plainTree = (text: string): ServerComposition => ({
  elements: [
    {
      type: 'element',
      name: 'message',
      elements: [
        {
          type: 'element',
          name: 'box',
          attributes: { type: 'user-message' },
          elements: [{ type: 'element', name: 'body', elements: [{ type: 'text', text }] }],
        },
      ],
    },
  ],
});
