/*
 * Calls the eight request functions one after another, then compares the paths and headers that
 * the test backend recorded.
 */
import { backend } from '../../../../test/backend';
import * as google from './googlePlaces';

// The test compares the complete list of requests, so one left from earlier would make it fail.
beforeEach(() => backend.forgetRequests());

test('each service is requested with its own URL format, and without the customer’s token', async () => {
  const text = 'Shop #4 & 5, A+B';
  // A raw `&` would start another parameter, `#` would end the query, and `+` could be read as a
  // space, so each must arrive escaped.
  const sent = 'Shop%20%234%20%26%205%2C%20A%2BB';
  await google.getCoordinatesFromAddress(text);
  await google.addressLookup(18.5, 73.85);
  await google.findPlaceFromText(text);
  await google.textSearch(text);
  await google.getAutocomplete(text);
  await google.getQueryAutocomplete(text);
  await google.placesTextSearch(text);
  await google.getPlaceDetails('place-1');

  const requests = await backend.requests('/google-');
  // The pattern strips the leading `/google-…` segment. The paths stand in the order of the calls
  // above, and parameter order counts too.
  expect(requests.map(({ path }) => path.replace(/^\/google-\w+/, ''))).toEqual([
    `/maps/api/geocode/json?address=${sent}&key=DEVELOPMENT&language=en&region=in`,
    '/maps/api/geocode/json?latlng=18.5%2C73.85&key=DEVELOPMENT&language=en&region=in',
    `/maps/api/place/findplacefromtext/json?key=DEVELOPMENT&language=en&inputtype=textquery&input=${sent}&fields=formatted_address%2Cname%2Cplace_id`,
    `/maps/api/place/textsearch/json?key=DEVELOPMENT&language=en&region=in&query=${sent}`,
    `/maps/api/place/autocomplete/json?components=country%3Ain&language=en&region=in&input=${sent}&key=DEVELOPMENT`,
    `/maps/api/place/queryautocomplete/json?components=country%3Ain&language=en&region=in&input=${sent}&key=DEVELOPMENT`,
    '/v1/places:searchText',
    '/v1/places/place-1?regionCode=in&languageCode=en',
  ]);
  requests.forEach(({ headers }) => {
    expect(headers).toMatchObject({ 'x-android-package': 'com.tarvel.shop' });
    expect(headers).not.toHaveProperty('authorization');
  });
});
