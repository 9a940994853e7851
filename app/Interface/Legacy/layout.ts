import { APPBAR_HEIGHT } from '@/Interface/Header';
import { colorScheme, palette } from '@/Interface/Theme';
import { fontSize, isIphoneX, platform } from '@/utils';

export const TITLE_OFFSET = platform(70, 40);
export const IS_IPHONE_X = isIphoneX();
export const ICON_SIZE = 30;

export const TYPOGRAPHY_SMALL = { fontSize: 15, lineHeight: 19 };
export const TYPOGRAPHY_REGULAR = { fontSize: 17, lineHeight: 23 };
export const TYPOGRAPHY_LARGE = { fontSize: 20, lineHeight: 26 };
export const TYPOGRAPHY_TITLE_SMALL = { fontSize: 24, lineHeight: 29 };
export const TYPOGRAPHY_TITLE = { fontSize: 28, lineHeight: 32 };

const ink = colorScheme.PRIMARY_TEXT_COLOR;
const { beige6, beige10, blue10, White } = palette;

/** The styles of the older components, the same in both themes. */
export const layoutStyles = {
  iconSize: ICON_SIZE,
  iconStyle: { width: ICON_SIZE, height: ICON_SIZE, marginTop: platform(-3, 0) },
  elevatedHeader: { boxShadow: '0 2px 6px rgba(0,0,0,0.06)' },
  cardStyle: { backgroundColor: '#202020' },
  headerAction: { fontSize: 17, lineHeight: APPBAR_HEIGHT, color: blue10 },
  textBlock: { marginHorizontal: 20, ...fontSize(TYPOGRAPHY_REGULAR), color: ink },
  bubbleStyle: {
    borderRadius: 20,
    /** The top corner at the sender's side, after a bubble of the same side. */
    halfBorderRadius: 20,
    /** The bottom corner at the sender's side. */
    endBorderRadius: 0,
    marginHorizontal: 12,
    marginVertical: 8,
    fontSize: 16,
    lineHeight: 20,
    left: { backgroundColor: beige6, color: ink, typingDots: beige10, linkColor: blue10 },
    right: { backgroundColor: blue10, color: White, typingDots: White, linkColor: White },
  },
};
