import { startTestServer } from '../../testing';

/**
 * Which list is there depends on the service asked; a refusal has neither.
 */
interface Answer {
  status: string;
  predictions?: { description: string }[];
  results?: { formatted_address: string }[];
}

async function setUp() {
  const { url } = await startTestServer();
  // Only the first question mark is replaced, so "geocode?key=k" becomes "geocode/json?key=k" and
  // the query stays as written.
  return async (question: string): Promise<Answer> =>
    (await fetch(`${url}/maps/api/${question.replace('?', '/json?')}`)).json();
}

test('places are found by the beginnings of their words, and by position', async () => {
  const ask = await setUp();
  const typed = 'place/autocomplete?key=k&input=';
  // A list holds the expected texts in their order, a plain string the expected status. "storgata
  // 2" finds number 20 but not 12, since no word of the latter begins with 2; "slo" finds nothing
  // because it stands inside "Oslo", not at its beginning.
  const cases: [question: string, answer: string | string[]][] = [
    [`${typed}GRUNERLO%20`, ['Grünerløkka, Oslo, Norway']],
    [
      `${typed}trond`,
      [
        'Trondheim, Norway',
        'Trondheimsveien 60, 0565 Oslo, Norway',
        'Kongens gate 20, 7011 Trondheim, Norway',
      ],
    ],
    [`${typed}trond&types=(regions)`, ['Trondheim, Norway']],
    [`${typed}bergen&types=address`, ['Strandgaten 10, 5013 Bergen, Norway']],
    [`${typed}storgata 2`, ['Storgata 20, 0184 Oslo, Norway']],
    [`${typed}t&components=country:us|country:ca`, ['Toronto, Canada']],
    [`${typed}copenh&language=DE-at`, ['København, Dänemark']],
    [`${typed}slo`, 'ZERO_RESULTS'],
    [`${typed}norway`, 'ZERO_RESULTS'],
    [`${typed}%20`, 'ZERO_RESULTS'],
    ['place/autocomplete?input=oslo', 'REQUEST_DENIED'],
    ['place/details?key=k&placeid=nowhere', 'NOT_FOUND'],
    ['geocode?key=k&latlng=59.923,10.758', ['Markveien 35, 0554 Oslo, Norway']],
    ['geocode?key=k&latlng=59.923,10.758&result_type=locality', ['Oslo, Norway']],
    ['geocode?key=k&latlng=-18,-179', ['Sydney, Australia']],
    ['geocode?key=k&latlng=north', 'INVALID_REQUEST'],
    ['geocode?key=k&address=Oslo, Norway', ['Oslo, Norway']],
  ];
  for (const [question, expected] of cases) {
    const { status, predictions, results } = await ask(question);
    const found =
      predictions?.map((p) => p.description) ?? results?.map((r) => r.formatted_address);
    // The question stands on both sides so that a failure shows which row it came from.
    expect([question, status === 'OK' ? found : status]).toEqual([question, expected]);
  }
});

test('the details of a place name its parts and frame it', async () => {
  const ask = await setUp();
  const part = (long_name: string, type: string) => ({
    long_name,
    types: expect.arrayContaining([type]),
  });
  // The list of components must match in length and order, so a superfluous part fails as well.
  // The frame reaches 0.12 km to each side: 0.12 / 111 is about 0.0011 degrees, which takes the
  // north edge from 60.394 to 60.3951.
  expect(await ask('place/details?key=k&placeid=seed-strandgaten-10&language=nb')).toMatchObject({
    result: {
      geometry: {
        location: { lat: 60.394, lng: 5.323 },
        viewport: { northeast: { lat: 60.3951 }, southwest: { lng: 5.3208 } },
      },
      address_components: [
        part('10', 'street_number'),
        part('Strandgaten', 'route'),
        part('Bergen', 'locality'),
        part('Vestland', 'administrative_area_level_1'),
        part('Norge', 'country'),
        part('5013', 'postal_code'),
      ],
    },
  });
});
