export { Card, CardFooter, CardHeader, type CardProps } from './Card';
export { CardCover } from './CardCover';
