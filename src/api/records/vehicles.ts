export interface NamedRecord {
  id: number;
  name: string;
}

export interface SluggedRecord extends NamedRecord {
  slug: string;
}

/** A maker as the backend lists it. */
export interface CarMakerReply extends SluggedRecord {
  is_featured: boolean;
  vin_url?: string;
}

/** A row of the maker pickers. A row with a negative id is a heading. */
export interface CarMaker extends NamedRecord {
  slug?: string;
  isFeatured?: boolean;
}

export interface ModelLine extends SluggedRecord {
  /** Given in facets only. */
  parent?: { car_maker: NamedRecord };
}

export interface ModificationParent {
  car_maker: SluggedRecord & { sort?: number };
  model_line: SluggedRecord;
  model: NamedRecord & { image: string };
}

/** A date of the vehicle catalogue: YYYYMM or YYYYMMDD. */
export type CatalogueDate = string;

/** One exact variant of a car, as the backend lists it. */
export interface ModificationReply extends SluggedRecord {
  engine_type: string;
  engine_codes: string;
  engine_power?: number;
  engine_liters: number | string;
  emissionNorms: string;
  /** A few cars lack it. */
  date_start?: CatalogueDate;
  /** Absent while the car is still built. */
  date_end?: CatalogueDate;
  oem_url?: string;
  parent: ModificationParent;
  /** The number of matching parts, in facets only. */
  quantity?: number;
}

/** The years of a model as "MM.YYYY". */
export interface ModelYears {
  min: string | null;
  max: string | null;
}

/** A modification with the name that the pickers show. */
export interface Modification extends ModificationReply {
  /** The name as the backend gives it, in facets only. */
  modification_name?: string;
  url?: string;
  imageUrl?: string;
  parent_slug?: string;
  model: NamedRecord & { year: ModelYears };
}

export interface ModificationInfo extends SluggedRecord {
  /** A few cars lack it. */
  date_start?: CatalogueDate;
  date_end?: CatalogueDate;
  attributes: { label: string; value: string }[] | null;
  /** The car's page in its maker's catalogue of original parts. */
  oem_brand_url?: string;
  vostrina_categories?: {
    /** HTML. */
    name: string;
    url: string;
    icon_url?: string;
    icon_new_url?: string;
  }[];
  parent: ModificationParent;
}

export interface YearEntry {
  id: number;
  name: string;
}

/** The request body that adds a car to the garage. */
export interface CarInput {
  /** The id of the modification. */
  vehicle_id: number;
  /** Unknown for some cars, such as those without a `date_start`. */
  year?: number;
  vin?: string;
}

/** A car that the customer has saved. */
export interface GarageCar {
  customer_vehicle_id: number;
  car_maker_id: number;
  car_maker_name: string;
  car_maker_slug: string;
  model_line_id: number;
  model_line_name: string;
  model_line_slug: string;
  model_name: string;
  modification_id: number;
  modification_name: string;
  modification_slug: string;
  type_liters: number | string;
  type_engine: string;
  year?: number;
  vin: string;
  image: string;
  oem_brand_url?: string;
}
