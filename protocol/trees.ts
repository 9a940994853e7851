import { z } from 'zod';

export type CompositionNode =
  | { type: 'text'; text: string }
  | {
      type: 'element';
      name: string;
      attributes?: Record<string, unknown>;
      elements?: CompositionNode[];
    };

const CompositionNode: z.ZodType<CompositionNode> = z.lazy(() =>
  z.discriminatedUnion('type', [
    z.object({ type: z.literal('text'), text: z.string() }),
    z.object({
      type: z.literal('element'),
      name: z.string(),
      attributes: z.record(z.string(), z.unknown()).optional(),
      elements: z.array(CompositionNode).optional(),
    }),
  ]),
);

/** A part of a screen that the server composes for its reader; it has exactly one root. */
export const ServerComposition = z.object({ elements: z.array(CompositionNode) });
export type ServerComposition = z.infer<typeof ServerComposition>;
