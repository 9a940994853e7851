/*
 * Draws grey bars in the shape of a post, one for the title and two for text, inside the same Card
 * that real posts use.
 */
import { StyleSheet } from 'react-native';

import { Card, type CardProps } from '@/Interface/Card';
import { Placeholder, PlaceholderContainer } from '@/Interface/Loading';

export function CardNoticePlaceholder({ style }: Pick<CardProps, 'style'>) {
  return (
    <Card style={style}>
      <PlaceholderContainer grey>
        <Placeholder style={styles.title} />
        <Placeholder style={styles.line} />
        <Placeholder style={styles.line} />
      </PlaceholderContainer>
    </Card>
  );
}

/**
 * Margins add up: 20 lie between title and first line.
 */
const styles = StyleSheet.create({
  title: { width: '80%', height: 24, marginBottom: 10 },
  line: { height: 20, marginTop: 10 },
});
