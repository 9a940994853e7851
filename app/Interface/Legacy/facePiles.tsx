import { StyleSheet, View, type StyleProp, type TextStyle, type ViewProps } from 'react-native';
import { Avatar, type AvatarRecord, type AvatarSubject } from '@/Interface/Avatar';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { LabelDeprecated, plainColors, type LabelMode } from './LabelDeprecated';
import { useDeprecationWarning } from './useDeprecationWarning';

const advice = "is deprecated. Please migrate to 'Interface/FaceRow' with the `avatars` prop.";

interface Face extends AvatarRecord {
  /** Somebody without an account, drawn as the plain figure. */
  custom?: unknown;
  /** The unit through which the person takes part. */
  fromTeam?: AvatarRecord | null;
}

interface PileProps {
  users?: readonly Face[];
  teams?: readonly Face[];
  /** How many there are in all; those without a face are counted after the faces. */
  count?: number;
  limit?: number;
  size?: number;
  style?: ViewProps['style'];
}

interface FacePileProps extends PileProps, ViewProps {
  /** The width of the rings. */
  border?: number;
  /** The colour of the rings. */
  backgroundColor?: string;
  /** The share of a face that its neighbour covers. */
  gap?: number;
  showMoreUsers?: boolean;
  /** Earlier faces lie above later ones. */
  inverted?: boolean;
  type?: LabelMode;
}

/** The older row of faces, with a pill for the rest. New code takes `FaceRow`. */
export function FaceRowLegacyFacePile({
  users = [],
  teams = [],
  count = 0,
  limit = 3,
  size = 25,
  border,
  backgroundColor,
  gap = 0.5,
  showMoreUsers = true,
  inverted,
  type = 'dark',
  style,
  ...props
}: FacePileProps) {
  const { main } = useTheme();
  useDeprecationWarning('FaceRowLegacyFacePile', `FacePile ${advice}`);

  const subjects: AvatarSubject[] = teams.length
    ? teams.map((unit) => ({ unit }))
    : users.map((user) => (user.custom ? {} : { user }));
  if (subjects.length === 0 && count === 0) return null;

  const faces = subjects.slice(0, limit);
  const more = count - faces.length;
  const side = Math.max(25, Math.min(size, 40));

  return (
    <View {...props} style={[styles.row, styles.low, style]}>
      {faces.map((subject, index) => (
        <Avatar
          key={index}
          {...subject}
          size={side}
          border={backgroundColor ?? main.backgroundColor}
          borderWidth={border}
          style={[index > 0 && { marginLeft: -side * gap }, inverted && { zIndex: limit - index }]}
        />
      ))}
      {showMoreUsers && more > 0 && (
        <LabelDeprecated
          text={`+${more}`}
          mode={type}
          style={styles.pill}
          textStyle={styles.count}
        />
      )}
    </View>
  );
}

interface LargeFacePileProps extends PileProps {
  /** Drawn like the others, but not taken off `count`. */
  sources?: readonly (Face | string)[];
  /** The colour of the bubble that counts the rest. */
  tint?: string;
  borderWidth?: number;
  /** The colour of the rings. */
  background?: string;
  moreContainerStyle?: ViewProps['style'];
  moreLabelStyle?: StyleProp<TextStyle>;
}

const OVERLAP = 0.225;

/** The older row of large faces, with a bubble for the rest. New code takes `FaceRow`. */
export function FaceRowLegacyLargeFacePile({
  users,
  teams,
  sources,
  count,
  limit = 3,
  size = 40,
  tint,
  borderWidth = 1.5,
  background,
  style,
  moreContainerStyle,
  moreLabelStyle,
}: LargeFacePileProps) {
  const theme = useTheme();
  useDeprecationWarning('FaceRowLegacyLargeFacePile', `LargeFacePile ${advice}`);

  const entries =
    users?.map((user) => ({ user, from: user.fromTeam })) ??
    teams?.map((unit) => ({ unit, from: unit.fromTeam })) ??
    sources?.map((source) => ({ source, from: typeof source === 'object' && source.fromTeam }));
  const counted = (users ?? teams)?.length ?? 0;
  const total = count || counted;
  if (!entries || (entries.length === 0 && total === 0)) return null;

  const more = total - Math.min(limit, counted);
  const ring = { border: background ?? theme.main.backgroundColor, borderWidth };
  const overlapping = { marginLeft: -size * OVERLAP };
  const corner = { position: 'absolute', bottom: -size * 0.133, right: -size * 0.366 } as const;
  const outerSize = size + 2 * borderWidth;
  const bubble = {
    minWidth: outerSize,
    height: outerSize,
    paddingHorizontal: more > 99 ? size / 4 : 0,
    borderRadius: outerSize / 2,
    borderWidth,
    borderColor: ring.border,
    backgroundColor: tint ?? plainColors(theme, 3).backgroundColor,
  };

  return (
    <View style={style}>
      <View style={[styles.large, { marginTop: -2 * borderWidth }]}>
        {entries.slice(0, limit).map(({ from, ...subject }, index) => (
          <View
            key={index}
            style={[{ width: size, height: size, zIndex: limit - index }, index > 0 && overlapping]}
          >
            <Avatar {...subject} {...ring} size={size} />
            {from && <Avatar unit={from} {...ring} size={size / 2} style={corner} />}
          </View>
        ))}
        {more > 0 && (
          <View style={[styles.bubble, bubble, counted > 0 && overlapping, moreContainerStyle]}>
            <Typography
              weight="600"
              customColor={theme.typographyDeprecated.secondary}
              style={[{ fontSize: size * 0.425, lineHeight: size }, moreLabelStyle]}
            >
              {`+${more}`}
            </Typography>
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  low: { height: 36 },
  pill: { marginLeft: 2, paddingHorizontal: 10 },
  count: { fontSize: 14 },
  large: { flexDirection: 'row', justifyContent: 'center' },
  bubble: { alignItems: 'center', justifyContent: 'center' },
});
