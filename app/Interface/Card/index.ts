export { Card, CardFooter, CardHeader, type CardProps } from './Card';
