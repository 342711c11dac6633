/*
 * Flattens one car modification into string properties for an analytics event. Maker, line and
 * model are read from the modification's own `parent`, so the caller passes only the modification.
 * The category properties are spread in last, and only when search parameters are given: without
 * them `pageType` and `category` have no effect.
 */
import { getCarUrl } from '@/api/getCarUrl';
import type { PageType, SearchParameters } from '@/api/records/catalogue';
import type { ModificationInfo, NamedRecord } from '@/api/records/vehicles';
import { MEDIA_URL } from '@/config/constants';

type Category = Partial<NamedRecord> | null;

/** A catalogue page without a category is reported as "root". */
function getCategoryFacts(
  { searchQuery }: SearchParameters,
  pageType?: PageType,
  category?: Category,
): Record<string, string> {
  // A search outranks page type and category. It reports the text "null", because every value here
  // is a string.
  if (searchQuery) return { CategoryId: 'null', CategoryName: 'null' };
  if (!pageType) return {};
  // `??` replaces only null and undefined, so an id of 0 is reported as "0" and an empty name
  // stays empty.
  return { CategoryId: String(category?.id ?? 'root'), CategoryName: category?.name ?? 'root' };
}

/** The properties that report a catalogue page's car, under the names that existing reports use. */
export function getModificationView(
  modification: ModificationInfo,
  searchParameters?: SearchParameters,
  pageType?: PageType,
  category?: Category,
): Record<string, string> {
  const { car_maker: maker, model_line: line, model } = modification.parent;
  return {
    modificationnameview: `${maker.name} ${line.name} ${modification.name}/`,
    modificationfullurlview: getCarUrl(maker, line, modification),
    modificationidview: `${modification.id}-${maker.slug}_${line.slug}-${modification.slug}`,
    ModIdView: String(modification.id),
    modificationpicview: model.image ? MEDIA_URL.vehicleModel + model.image : '',
    view_vos_link: modification.oem_brand_url ?? '',
    ...(searchParameters && getCategoryFacts(searchParameters, pageType, category)),
  };
}
