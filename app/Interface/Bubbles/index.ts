export { TalkBubble, type TalkBubbleProps } from './TalkBubble';
export { TipBubble, type TipBubbleProps, type TipBubbleVariant } from './TipBubble';
export { useTipBubble } from './useTipBubble';
export { TipIcon } from './TipIcon';
