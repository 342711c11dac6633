/** What can be searched for, with one text for each. */
export const SEARCH_EXAMPLES = [
  { label: 'Part Number', value: 'EK4508' },
  { label: 'Part Category', value: 'Oil Filter' },
  { label: 'Part Category + Car Make', value: 'Maruti Oil Filter' },
  { label: 'Part Category + Car Model', value: 'Maruti Alto Oil Filter' },
  { label: 'Part Category + Car', value: 'Maruti Alto 2022 0.8L Oil Filter' },
];
