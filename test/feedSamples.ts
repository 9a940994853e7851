/** The gallery's records serve the tests of the cards too. */
export * from '@/screens/gallery/feedSamples';
