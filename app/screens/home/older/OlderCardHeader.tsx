/*
 * Draws the top of an older card: two avatars on the left, an icon on the right, and a title over
 * a line with the subtitle and the age. It takes only finished values, so the caller decides who
 * or what is named.
 */
import { useAge } from '@/hooks';
import { AvatarPair, type AvatarPairProps } from '@/Interface/Avatar';
import { CardHeader } from '@/Interface/Card';
import { Icon } from '@/Interface/Legacy';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

interface OlderCardHeaderProps {
  title: string;
  /**
   * When it is missing or empty the separator goes too: "Anna" gives "Anna · " and the age, no
   * subtitle gives the age alone.
   */
  subtitle?: string;
  createdAt: Date;
  /** The large picture, then the small one. */
  avatars: AvatarPairProps['sources'];
  icon: 'waveOutlined18' | 'post18';
}

export function OlderCardHeader({
  title,
  subtitle,
  createdAt,
  avatars,
  icon,
}: OlderCardHeaderProps) {
  // The card's background colour is also the avatars' border.
  const { card, typography } = useTheme();
  const age = useAge(createdAt, { short: true, simple: true });

  return (
    <CardHeader
      leftComponent={<AvatarPair sources={avatars} secondTiny border={card.backgroundColor} />}
      rightComponent={<Icon source={icon} size={18} tint={typography.SecondaryGrey} />}
      style={spaced}
    >
      <Typography variant="ParagraphBold" numberOfLines={2}>
        {title}
      </Typography>
      <Typography variant="SmallDescription" color="SecondaryGrey" numberOfLines={1}>
        <Typography variant="SmallDescriptionBold" color="SecondaryGrey">
          {subtitle}
        </Typography>
        {subtitle ? ` · ${age}` : age}
      </Typography>
    </CardHeader>
  );
}

const spaced = { marginBottom: 12 };
