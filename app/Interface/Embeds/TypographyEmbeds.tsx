import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { serverMarkup } from '@/i18n';
import {
  TypographyLinkify,
  TypographyMarkup,
  type TagLook,
  type TypographyLinkifyProps,
} from '@/Interface/Typography';
import { extractContent } from './extractContent';
import { TikTokPlayer, YouTubePlayer } from './players';
import { isFormatted } from '@protocol/markup';
import { handleLinkPress, linkAndTidy } from './richText';

/** But for `style`, the properties are those of a plain text; a formatted one has its own looks. */
export interface TypographyEmbedsProps extends Omit<TypographyLinkifyProps, 'style'> {
  style?: StyleProp<ViewStyle>;
  /** Shows the text as it was typed, tags and all. */
  plain?: boolean;
}

const tags: Record<string, TagLook> = {
  b: { weight: '600' },
  strong: { weight: '600' },
  h1: { variant: 'HeaderL', weight: '700' },
  h2: { variant: 'HeaderM', weight: '700' },
  h3: { variant: 'HeaderS', weight: '700' },
};

/** A text that somebody wrote, plain or formatted, with players in place of its video addresses. */
export function TypographyEmbeds({ children, plain, style, ...look }: TypographyEmbedsProps) {
  const source = typeof children === 'string' ? children : '';
  // Asked of the whole: the piece after a video may hold nothing but the ends of its tags.
  const isHtml = !plain && isFormatted(source);

  return (
    <View style={style}>
      {extractContent(source).map((piece, index) => {
        if ('youTubeVideoId' in piece) {
          return <YouTubePlayer key={index} videoId={piece.youTubeVideoId} style={styles.video} />;
        }
        if ('tikTokVideoId' in piece) {
          const { tikTokVideoId: id, tikTokIdType: type } = piece;
          return <TikTokPlayer key={index} videoId={id} idType={type} style={styles.video} />;
        }
        return isHtml ? (
          <TypographyMarkup
            key={index}
            tags={tags}
            prepare={linkAndTidy}
            onLinkPress={handleLinkPress}
          >
            {serverMarkup(piece.text)}
          </TypographyMarkup>
        ) : (
          <TypographyLinkify key={index} selectable {...look}>
            {piece.text}
          </TypographyLinkify>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({ video: { marginVertical: 8 } });
