import {
  Children,
  isValidElement,
  useEffect,
  useEffectEvent,
  useState,
  type ReactNode,
} from 'react';
import { View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { InputSearch } from '@/Interface/Controls';
import { arrowKeys } from '@/Interface/Pressable';
import { useFootBar } from '@/Interface/Snackbar';
import { createStyles, useStyles, useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { getDisplayName, groupChildren, HapticFeedback } from '@/utils';
import { Sheet, type SheetProps, type SheetSizing } from './Sheet';
import { SheetList, SheetScrollView, type SheetListProps } from './SheetScrolling';
import { useOverlay } from './useOverlay';

export interface ActionDrawerProps extends SheetSizing, Pick<SheetProps, 'onHandleSheetChange'> {
  title?: string;
  subtitle?: string;
  titleVariant?: 'Default' | 'Small';
  /** The spoken name of a drawer without a title. "Options" by default. */
  'aria-label'?: string;
  /** Shows a search field. The caller narrows its own options; it is told "" at first. */
  onSearch?: (text: string) => void;
  searchPlaceholder?: string;
  /** Stands above the Close button. */
  footerAction?: ReactNode;
  /** Leaves the Close button out. */
  skipCancel?: boolean;
  footerContainerStyles?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The app's menu: a title, rows of `ActionDrawerOption`, and Close. Shown by `Drawer.open`. */
export function ActionDrawer({ children, ...props }: ActionDrawerProps) {
  const styles = useStyles(themed);
  return (
    <Frame
      {...props}
      body={() => (
        <SheetScrollView contentContainerStyle={styles.rows}>{withMenus(children)}</SheetScrollView>
      )}
    />
  );
}

/** Not a choice: those have a role of their own. */
const isEntry = (child: ReactNode) =>
  isValidElement<ViewProps>(child) &&
  getDisplayName(child) === 'ActionDrawerOption' &&
  !child.props.role;

/** A screen reader takes rows for the entries of a menu only where they stand in one. */
const withMenus = (children: ReactNode) =>
  groupChildren(
    Children.toArray(children),
    (previous, next) => isEntry(previous) && isEntry(next),
  ).map((run, index) =>
    isEntry(run[0]) ? (
      <View key={index} role="menu" {...arrowKeys('column')}>
        {run}
      </View>
    ) : (
      run
    ),
  );

type FlatListProps<Row> = Omit<ActionDrawerProps, 'children' | 'keyboardBehavior'> &
  SheetListProps<Row>;

/** The same for more than twenty rows, which it draws as they come into view. */
export function ActionDrawerFlatList<Row>({
  title,
  subtitle,
  titleVariant,
  onSearch,
  searchPlaceholder,
  footerAction,
  skipCancel,
  footerContainerStyles,
  onHandleSheetChange,
  enableDynamicSizing,
  snapPoints,
  ...list
}: FlatListProps<Row>) {
  const styles = useStyles(themed);
  return (
    <Frame
      {...{ title, subtitle, titleVariant, onSearch, searchPlaceholder }}
      {...{ footerAction, skipCancel, footerContainerStyles }}
      {...{ onHandleSheetChange, enableDynamicSizing, snapPoints }}
      keyboardBehavior="fillParent"
      // Each search starts at the top of its results.
      body={(search) => (
        <SheetList
          key={search}
          initialNumToRender={16}
          contentContainerStyle={styles.rows}
          {...list}
        />
      )}
    />
  );
}

function Frame({
  title,
  subtitle,
  titleVariant,
  'aria-label': label,
  onSearch,
  searchPlaceholder = __('system.search'),
  footerAction,
  skipCancel,
  footerContainerStyles,
  body,
  ...sheet
}: Omit<ActionDrawerProps, 'children'> & { body: (search: string) => ReactNode }) {
  const styles = useStyles(themed);
  const { backgroundColor, handlerColor } = useTheme().actionDrawer;
  const { params, close } = useOverlay();
  const [search, setSearch] = useState('');
  const onFooterLayout = useFootBar();

  const tellSearch = useEffectEvent((text: string) => onSearch?.(text));
  useEffect(() => tellSearch(search), [search]);

  useEffect(() => {
    if (params.type === 'success') HapticFeedback.impactHeavy();
    if (params.type === 'warning') HapticFeedback.notificationWarning();
  }, [params.type]);

  return (
    <Sheet
      {...sheet}
      label={title || subtitle || label}
      tint={backgroundColor}
      handlerColor={handlerColor}
      handler
      keepsHeight={!!onSearch}
    >
      {!!(title || subtitle || onSearch) && (
        <View style={styles.header}>
          {!!title && (
            <Typography
              role="heading"
              aria-level={2}
              variant={titleVariant === 'Small' ? 'HeaderS' : 'HeaderM'}
              style={styles.centred}
              numberOfLines={4}
            >
              {title}
            </Typography>
          )}
          {!!subtitle && (
            <Typography variant="SmallDescription" color="SecondaryGrey" style={styles.centred}>
              {subtitle}
            </Typography>
          )}
          {onSearch && (
            <InputSearch
              variant="Grey"
              placeholder={searchPlaceholder}
              value={search}
              onChangeText={setSearch}
              style={styles.search}
            />
          )}
        </View>
      )}
      {body(search)}
      <View onLayout={onFooterLayout} style={[styles.footer, footerContainerStyles]}>
        {footerAction}
        {!skipCancel && (
          <Button variant="Cancel" size="Large" onPress={() => close({ callback: undefined })}>
            {__('system.close')}
          </Button>
        )}
      </View>
    </Sheet>
  );
}

const themed = createStyles(({ insets }) => ({
  header: { paddingHorizontal: 24, paddingBottom: 10 },
  centred: { textAlign: 'center' },
  search: { marginTop: 8 },
  // The first and the last row need room for their focus rings.
  rows: { paddingHorizontal: 24, paddingVertical: 4 },
  footer: {
    paddingHorizontal: 24,
    paddingTop: 12,
    paddingBottom: Math.max(insets.bottom, 16) + 8,
    gap: 8,
  },
}));
