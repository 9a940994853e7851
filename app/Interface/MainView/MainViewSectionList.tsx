import type { ReactElement } from 'react';
import { Platform } from 'react-native';

import { clearOfTop } from './container';
import { MainViewFlatList, type MainViewFlatListProps } from './MainViewFlatList';

export interface Section<Row> {
  key?: string;
  data: readonly Row[];
}

/** A line of the flat list under the sections: a row, or else a heading. */
interface Line<Row, Heading> {
  key: string;
  section: Heading & Section<Row>;
  row?: { item: Row; index: number };
}

/** The properties of a list that don't depend on the type of its rows. */
export type ListProps = Omit<
  MainViewFlatListProps<never>,
  | 'data'
  | 'renderItem'
  | 'keyExtractor'
  | 'getItemLayout'
  | 'CellRendererComponent'
  | 'onViewableItemsChanged'
  | 'viewabilityConfigCallbackPairs'
>;

interface MainViewSectionListProps<Row, Heading> extends ListProps {
  sections: readonly (Heading & Section<Row>)[];
  renderItem(info: {
    item: Row;
    index: number;
    section: Heading & Section<Row>;
  }): ReactElement | null;
  renderSectionHeader?(info: { section: Heading & Section<Row> }): ReactElement | null;
  keyExtractor?(row: Row, index: number): string;
}

export function rowKey(row: unknown, index: number) {
  const id = typeof row === 'object' && row && '_id' in row && row._id;
  return id ? String(id) : `item-${index}`;
}

/** As high as most headings, which stick to the top. */
const HEADING = 44;

/** Rows under headings. It has no large title. */
export function MainViewSectionList<Row, Heading extends object>({
  sections,
  renderItem,
  renderSectionHeader,
  keyExtractor = rowKey,
  ListHeaderComponent,
  style,
  ...props
}: MainViewSectionListProps<Row, Heading>) {
  const lines = sections.flatMap((section, position): Line<Row, Heading>[] => {
    const key = section.key ?? `section-${position}`;
    const rows = section.data.map((item, index) => ({
      key: `${key}:${keyExtractor(item, index)}`,
      section,
      row: { item, index },
    }));
    return [{ key, section }, ...rows];
  });
  // The list counts its own header as the first child.
  const headings = lines.flatMap((line, index) => (line.row ? [] : [index + 1]));

  return (
    <MainViewFlatList<Line<Row, Heading>>
      stickyHeaderIndices={Platform.OS === 'android' ? undefined : headings}
      {...props}
      style={[clearOfTop(HEADING), style]}
      ListHeaderComponent={ListHeaderComponent ?? <></>}
      data={lines}
      renderItem={({ item: { row, section } }) =>
        row ? renderItem({ ...row, section }) : (renderSectionHeader?.({ section }) ?? null)
      }
    />
  );
}
