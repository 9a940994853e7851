/*
 * Shows a header that folds away while the list below it scrolls. One hook call yields two halves,
 * one for the header and one for the list, and the two work together only when both come from that
 * same call.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '@/Interface/Button';
import { FoldingHeader, useFolding } from '@/Interface/FoldingHeader';
import { Label } from '@/Interface/Label';
import { ListUserItem } from '@/Interface/ListItem';
import { MainView, MainViewFlatList } from '@/Interface/MainView';
import { Surface } from '@/Interface/Surface';
import { Typography } from '@/Interface/Typography';
import { nothing } from '../kit';
import { people } from '../samples';

/**
 * Repeats the people four times to give the list enough length to scroll. Each person therefore
 * occurs more than once, which is why the list takes the index as key.
 */
const rows = Array.from({ length: 4 }, () => people).flat();

export function FoldingScreen() {
  const folding = useFolding('people');
  return (
    <MainView alwaysShowTitle>
      <View style={styles.page}>
        <FoldingHeader
          folding={folding.header}
          label={<Label variant="AlmostBlack">Everybody</Label>}
          action={
            <Button size="Tiny" variant="Quaternary" onPress={nothing}>
              Show fewer
            </Button>
          }
        >
          <Surface variant="HighElevated" style={styles.card}>
            <Typography>Scroll, and this card folds away.</Typography>
          </Surface>
        </FoldingHeader>
        <MainViewFlatList
          {...folding.list}
          data={rows}
          keyExtractor={(_, index) => String(index)}
          renderItem={({ item }) => <ListUserItem variant="Table" user={item} />}
        />
      </View>
    </MainView>
  );
}

/**
 * The page fills the height it is given, which bounds the list so that it can scroll inside.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  card: { marginHorizontal: 16, padding: 24 },
});
