/*
 * Shows the current card with its header, body and footer, a bare card holding just a text, and
 * the older white cards in their plain, selectable and added forms. The newer cards keep no state
 * and send their presses to `nothing`. Two of the older ones share a single flag, so pressing
 * either changes both.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '@/Interface/Avatar';
import { Button } from '@/Interface/Button';
import { Card, CardFooter, CardHeader } from '@/Interface/Card';
import { Icons } from '@/Interface/Icons';
import { Label } from '@/Interface/Label';
import { CardWhite, SelectableCardWhite } from '@/Interface/Legacy';
import { Typography } from '@/Interface/Typography';
import { nothing, Section } from '../kit';
import { people } from '../samples';

export function CardsPage() {
  // Starts as true, so the single-choice card is selected on first sight and the `multiple` card
  // is not.
  const [isChosen, setChosen] = useState(true);
  // Bundles the flag with its toggle so that both selectable cards can spread the same props.
  const choice = { selected: isChosen, onPress: () => setChosen(!isChosen) };

  // On the `multiple` card, `selected` must come after the spread, since the later prop wins.
  // Placed before it, the inverted value would be lost and both cards would look alike. The name
  // beside the avatar is fixed text, so a change to `people[0]` does not reach it.
  return (
    <>
      <Section title="Cards" bleed>
        <View>
          <Card onPress={nothing}>
            <CardHeader
              leftComponent={<Avatar user={people[0]} size={40} />}
              rightComponent={<Label size="Small">New</Label>}
            >
              <Typography variant="Labels">Anna Berg</Typography>
              <Typography variant="SmallDescription" color="SecondaryGrey">
                Two hours ago
              </Typography>
            </CardHeader>
            <Typography style={styles.body}>
              Thank you all for Saturday. The garden has never looked better.
            </Typography>
            <CardFooter>
              <Button size="Small" leftComponent={<Icons.Heart />} onPress={nothing}>
                Like
              </Button>
              <Button size="Small" onPress={nothing}>
                Comment
              </Button>
            </CardFooter>
          </Card>
          <Card>A card with nothing but a text.</Card>
        </View>
      </Section>
      <Section title="Older white cards">
        <CardWhite innerMargin="small">
          <Typography>Plain</Typography>
        </CardWhite>
        <SelectableCardWhite {...choice}>
          <Typography>One of several</Typography>
        </SelectableCardWhite>
        <SelectableCardWhite multiple {...choice} selected={!isChosen}>
          <Typography>Any of several</Typography>
        </SelectableCardWhite>
        <SelectableCardWhite added>
          <Typography>There already</Typography>
        </SelectableCardWhite>
      </Section>
    </>
  );
}

const styles = StyleSheet.create({ body: { marginVertical: 12 } });
