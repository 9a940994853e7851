export { extractContent } from './extractContent';
export { TikTokPlayer, YouTubePlayer } from './players';
export { TypographyEmbeds, type TypographyEmbedsProps } from './TypographyEmbeds';
export { plainText, textPreview } from './richText';
