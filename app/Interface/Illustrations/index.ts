export { CoverImage, type CoverImageProps } from './CoverImage';
export { cat, CatVariants, randomVariant } from './drawings/cats';
export { seriesEnd } from './drawings/requestSeries';
export { Illustration, type IllustrationComponent } from './Illustration';
export { Picture } from './Picture';
export { SvgWrap, type IllustrationProps } from './SvgWrap';
export { Tuvo, type TuvoProps } from './Tuvo';
