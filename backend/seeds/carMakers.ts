/*
 * Describes the car makers as compact tables, each with its engines and its model lines. A line
 * names its engines by code, and a code has to be looked up in the table of the same maker, since
 * makers share codes. The small helpers `line` and `until` keep one model line to one row and have
 * to be defined before the big table, which is evaluated as the module loads. The order of the
 * makers matters as well, because `createBrands` numbers its brands by it.
 */
import type { CarBody } from '../pictures/carPicture';

/**
 * A closed set, so a misspelt fuel in the tables doesn't compile. Electric engines have no
 * displacement and are entered with 0 litres, as in `EM16: [0, 'Electric', 134]`; code that prints
 * or compares litres has to allow for that.
 */
type Fuel = 'Petrol' | 'Diesel' | 'CNG' | 'Electric';

/** Litres, fuel and horse power. */
export type EngineSeed = [litres: number, fuel: Fuel, power: number];

/**
 * One row stands for several models and engines at once. Swift, with four years in `since` and
 * three engine codes, describes four models and three engines. The row doesn't say which model had
 * which engine, nor when an earlier model ended: `until` is about the last one. Years are listed
 * from oldest to newest, so the last entry is the latest model; keep that order when adding one. A
 * line without `until` has no recorded end.
 */
export interface ModelLineSeed {
  /**
   * The name without the maker's. It is text even where it looks like a number, as with "800" and
   * "407". One name can contain another, such as "Nexon" and "Nexon EV" or "i10" and "Grand i10",
   * yet these are separate lines, so comparing by part of a name would mix them up.
   */
  name: string;
  /**
   * Holds for all models of the line. Where the body differs, a separate line is needed: Etios is
   * a sedan and Etios Liva a hatchback, each with its own years and engines.
   */
  body: CarBody;
  /** The years in which each of its models began. */
  since: number[];
  /** The codes of its engines, joined by blanks. */
  engines: string;
  /** The year in which the last model ended. */
  until?: number;
  /** Every engine was sold in each of these trims. */
  trims?: string[];
  /**
   * Set for the Maruti Suzuki 800 alone. Like the other flags here it can be true or absent; the
   * type doesn't admit false, so leave it out to say no.
   */
  isMissingInOemCatalogue?: true;
  /** Nobody has recorded its technical data. */
  isWithoutAttributes?: true;
}

/**
 * Engines belong to the maker because a code isn't unique across makers: K9K has 65 horse power at
 * Mahindra, 84 at Renault and 63 at Nissan. Merging the tables into one would let the last entry
 * overwrite the others and give cars the wrong power.
 */
export interface CarMakerSeed {
  /**
   * Becomes the name of the maker's brand, and its slug is the key in `byMaker` and part of the
   * logo's path. Renaming a maker therefore changes all three. Two makers whose names give the
   * same slug would collide, and the later one would replace the earlier in that map. "Tata" and
   * "Tata Commercial" are separate makers with separate engines and lines.
   */
  name: string;
  /**
   * Puts the maker's brand on the featured list of `createBrands`, ahead of the part brands, which
   * are added afterwards. The first six makers have it. A maker without it still gets a brand and
   * an id.
   */
  isFeatured?: true;
  /**
   * Set for Maruti Suzuki and Hyundai. Leaving it out means no, as with `isFeatured`.
   */
  hasVinPage?: true;
  /** Keyed by engine code; a key that begins with "?" stands for an engine without a known code. */
  engines: Record<string, EngineSeed>;
  /**
   * Each code in a line's `engines` has to be a key of the table above. The compiler can't check
   * this, because the codes are joined in one string: a typing error there goes unnoticed until
   * the code is looked up. Alto's "F8D K10B" stands for two engines, one of 0.8 litres and 47
   * horse power and one of 1.0 litres and 67. Several lines may use the same engine.
   */
  lines: ModelLineSeed[];
}

/**
 * Takes the four values that every model line has by position and the optional ones as an object.
 * `rest` is spread last, so a key repeated in it would win over the positional value. Without it
 * nothing is added, and the optional keys are absent. For example, `line('Zen', 'hatchback',
 * [1993, 2006], 'F10D K10B', until(2013))` gives the four fields plus `until: 2013`.
 */
const line = (
  name: string,
  body: CarBody,
  since: number[],
  engines: string,
  rest: Partial<ModelLineSeed> = {},
): ModelLineSeed => ({ name, body, since, engines, ...rest });

/**
 * Returns an object and not the bare year, so that it fits the last parameter of `line`. It covers
 * the common case in which the end is the only extra; a line with more extras writes the object
 * out, as Gypsy does with `until` and `isWithoutAttributes`.
 */
const until = (year: number) => ({ until: year });

/**
 * Combines 7 trims with 4 endings into 28 names: "DI", "DI AC", "DI 7 Seater", "DI 4WD", then "DX"
 * and so on. The empty ending keeps the plain trim, and the others begin with a blank because they
 * are appended directly. `flatMap` gives one flat list, where `map` would give seven lists that
 * don't fit `trims`. As every engine comes in each trim, Bolero's three engines make 84 pairs of
 * engine and trim, so one more entry in either list adds many cars.
 */
const BOLERO_TRIMS = ['DI', 'DX', 'LX', 'SLE', 'SLX', 'ZLX', 'Plus'].flatMap((trim) =>
  ['', ' AC', ' 7 Seater', ' 4WD'].map((extra) => trim + extra),
);

/** The car makers of the Indian market with what they have sold there. */
export const CAR_MAKERS: CarMakerSeed[] = [
  {
    name: 'Maruti Suzuki',
    isFeatured: true,
    hasVinPage: true,
    engines: {
      F8D: [0.8, 'Petrol', 47],
      F10D: [1.1, 'Petrol', 62],
      K10B: [1.0, 'Petrol', 67],
      K12M: [1.2, 'Petrol', 83],
      K12N: [1.2, 'Petrol', 89],
      K12C: [1.2, 'CNG', 77],
      G13BB: [1.3, 'Petrol', 80],
      K15B: [1.5, 'Petrol', 103],
      D13A: [1.3, 'Diesel', 74],
    },
    lines: [
      line('800', 'hatchback', [1986, 1997], 'F8D', {
        until: 2014,
        isMissingInOemCatalogue: true,
      }),
      line('Alto', 'hatchback', [2000, 2012, 2022], 'F8D K10B'),
      line('Wagon R', 'hatchback', [1999, 2010, 2019], 'F10D K10B K12M'),
      line('Swift', 'hatchback', [2005, 2011, 2018, 2024], 'K12M K12N D13A'),
      line('Dzire', 'sedan', [2008, 2012, 2017, 2024], 'K12M K12N D13A'),
      line('Baleno', 'hatchback', [2015, 2022], 'K12M K12N D13A'),
      line('Celerio', 'hatchback', [2014, 2021], 'K10B'),
      line('Zen', 'hatchback', [1993, 2006], 'F10D K10B', until(2013)),
      line('Esteem', 'sedan', [1994], 'G13BB', until(2008)),
      line('Omni', 'van', [1984, 1998], 'F8D', until(2019)),
      line('Eeco', 'van', [2010], 'K12M K12C'),
      line('Ertiga', 'mpv', [2012, 2018], 'K15B D13A K12C'),
      line('Ciaz', 'sedan', [2014, 2018], 'K15B D13A'),
      line('Brezza', 'suv', [2016, 2022], 'K15B D13A'),
      line('Gypsy', 'jeep', [1985], 'G13BB', { until: 2018, isWithoutAttributes: true }),
      line('Ignis', 'hatchback', [2017], 'K12M D13A'),
    ],
  },
  {
    name: 'Hyundai',
    isFeatured: true,
    hasVinPage: true,
    engines: {
      G4HG: [1.1, 'Petrol', 62],
      G4LA: [1.2, 'Petrol', 82],
      G3LA: [1.0, 'Petrol', 68],
      G3LC: [1.0, 'Petrol', 118],
      G4FG: [1.6, 'Petrol', 121],
      G4FL: [1.5, 'Petrol', 113],
      D4FC: [1.4, 'Diesel', 89],
      D4FA: [1.5, 'Diesel', 113],
      EM16: [0, 'Electric', 134],
    },
    lines: [
      line('Santro', 'hatchback', [1998, 2018], 'G4HG', until(2022)),
      line('i10', 'hatchback', [2007], 'G4HG G4LA', until(2017)),
      line('Grand i10', 'hatchback', [2013, 2019], 'G4LA D4FC'),
      line('i20', 'hatchback', [2008, 2014, 2020], 'G4LA G3LC D4FC'),
      line('Eon', 'hatchback', [2011], 'G3LA', until(2019)),
      line('Accent', 'sedan', [1999], 'G4FL', until(2013)),
      line('Verna', 'sedan', [2006, 2011, 2017, 2023], 'G4FG G4FL D4FA'),
      line('Xcent', 'sedan', [2014], 'G4LA D4FC', until(2020)),
      line('Aura', 'sedan', [2020], 'G4LA G3LC'),
      line('Venue', 'suv', [2019], 'G4LA G3LC D4FA'),
      line('Creta', 'suv', [2015, 2020, 2024], 'G4FG G4FL D4FA'),
      line('Kona Electric', 'suv', [2019], 'EM16'),
    ],
  },
  {
    name: 'Tata',
    isFeatured: true,
    engines: {
      '475IDI': [1.4, 'Diesel', 53],
      '475SI': [1.4, 'Petrol', 75],
      REVTRN: [1.2, 'Petrol', 84],
      REVTRQ: [1.5, 'Diesel', 108],
      VARICOR: [2.2, 'Diesel', 140],
      KRYOTEC: [2.0, 'Diesel', 168],
      ZIPTRON: [0, 'Electric', 127],
      ZIPTRONLR: [0, 'Electric', 143],
      '?0.6': [0.6, 'Petrol', 37],
    },
    lines: [
      line('Indica', 'hatchback', [1998, 2008], '475IDI 475SI', until(2018)),
      line('Indigo', 'sedan', [2002, 2010], '475IDI 475SI', until(2016)),
      line('Nano', 'hatchback', [2009], '?0.6', until(2018)),
      line('Sumo', 'suv', [1994, 2012], 'VARICOR', until(2019)),
      line('Safari', 'suv', [1998, 2012, 2021], 'VARICOR KRYOTEC'),
      line('Tiago', 'hatchback', [2016], 'REVTRN'),
      line('Tigor', 'sedan', [2017], 'REVTRN'),
      line('Nexon', 'suv', [2017, 2023], 'REVTRN REVTRQ'),
      line('Nexon EV', 'suv', [2020], 'ZIPTRON ZIPTRONLR'),
      line('Altroz', 'hatchback', [2020], 'REVTRN REVTRQ'),
      line('Harrier', 'suv', [2019], 'KRYOTEC'),
    ],
  },
  {
    name: 'Mahindra',
    isFeatured: true,
    engines: {
      XD3P: [2.5, 'Diesel', 63],
      M2DICR: [2.5, 'Diesel', 62],
      MHAWK75: [1.5, 'Diesel', 75],
      MHAWK: [2.2, 'Diesel', 120],
      MFALCON: [1.2, 'Petrol', 82],
      MSTALLION: [2.0, 'Petrol', 150],
      K9K: [1.5, 'Diesel', 65],
    },
    lines: [
      line('Bolero', 'suv', [2000, 2011, 2020], 'XD3P M2DICR MHAWK75', { trims: BOLERO_TRIMS }),
      line('Scorpio', 'suv', [2002, 2014, 2022], 'MHAWK MSTALLION'),
      line('Thar', 'jeep', [2010, 2020], 'MHAWK MSTALLION'),
      line('XUV500', 'suv', [2011], 'MHAWK', until(2021)),
      line('XUV700', 'suv', [2021], 'MHAWK MSTALLION'),
      line('XUV300', 'suv', [2019], 'MFALCON MHAWK75'),
      line('KUV100', 'hatchback', [2016], 'MFALCON', until(2022)),
      line('Xylo', 'mpv', [2009], 'MHAWK', until(2019)),
      line('Marazzo', 'mpv', [2018], 'MHAWK'),
      line('Verito', 'sedan', [2011], 'K9K', until(2020)),
    ],
  },
  {
    name: 'Honda',
    isFeatured: true,
    engines: {
      L12B: [1.2, 'Petrol', 89],
      L15A: [1.5, 'Petrol', 117],
      R18A: [1.8, 'Petrol', 130],
      N15A: [1.5, 'Diesel', 99],
      K24A: [2.4, 'Petrol', 161],
    },
    lines: [
      line('City', 'sedan', [1998, 2003, 2008, 2014, 2020], 'L15A N15A'),
      line('Amaze', 'sedan', [2013, 2018], 'L12B N15A'),
      line('Brio', 'hatchback', [2011], 'L12B', until(2019)),
      line('Jazz', 'hatchback', [2009, 2015], 'L12B N15A', until(2023)),
      line('WR-V', 'suv', [2017], 'L12B N15A', until(2023)),
      line('Civic', 'sedan', [2006, 2019], 'R18A', until(2020)),
      line('CR-V', 'suv', [2003, 2013], 'K24A', until(2020)),
      line('Elevate', 'suv', [2023], 'L15A'),
    ],
  },
  {
    name: 'Toyota',
    isFeatured: true,
    engines: {
      '2KD': [2.5, 'Diesel', 101],
      '1GD': [2.8, 'Diesel', 174],
      '2GD': [2.4, 'Diesel', 148],
      '1ND': [1.4, 'Diesel', 67],
      '2NR': [1.5, 'Petrol', 105],
      '3NR': [1.2, 'Petrol', 79],
      '2ZR': [1.8, 'Petrol', 138],
      '?2.4': [2.4, 'Diesel', 75],
    },
    lines: [
      line('Qualis', 'mpv', [2000], '?2.4', until(2005)),
      line('Innova', 'mpv', [2005, 2016], '2KD 2GD'),
      line('Fortuner', 'suv', [2009, 2016], '2KD 1GD'),
      line('Corolla', 'sedan', [2003, 2008, 2014], '2ZR 1ND', until(2020)),
      line('Etios', 'sedan', [2010], '2NR 1ND', until(2020)),
      line('Etios Liva', 'hatchback', [2011], '3NR 1ND', until(2020)),
      line('Glanza', 'hatchback', [2019, 2022], '3NR'),
      line('Urban Cruiser', 'suv', [2020], '2NR'),
    ],
  },
  {
    name: 'Kia',
    engines: {
      G3LC: [1.0, 'Petrol', 118],
      G4FL: [1.5, 'Petrol', 113],
      D4FA: [1.5, 'Diesel', 113],
    },
    lines: [
      line('Seltos', 'suv', [2019, 2023], 'G4FL D4FA'),
      line('Sonet', 'suv', [2020], 'G3LC D4FA'),
      line('Carens', 'mpv', [2022], 'G4FL D4FA'),
    ],
  },
  {
    name: 'Renault',
    engines: {
      BR08: [0.8, 'Petrol', 53],
      BR10: [1.0, 'Petrol', 67],
      K9K: [1.5, 'Diesel', 84],
      H4K: [1.5, 'Petrol', 105],
    },
    lines: [
      line('Kwid', 'hatchback', [2015], 'BR08 BR10'),
      line('Duster', 'suv', [2012], 'K9K H4K', until(2022)),
      line('Triber', 'mpv', [2019], 'BR10'),
      line('Kiger', 'suv', [2021], 'BR10'),
      line('Lodgy', 'mpv', [2015], 'K9K', until(2020)),
      line('Pulse', 'hatchback', [2012], 'K9K', until(2017)),
      line('Logan', 'sedan', [2007], 'K9K', until(2011)),
    ],
  },
  {
    name: 'Nissan',
    engines: {
      HR12DE: [1.2, 'Petrol', 75],
      HR15DE: [1.5, 'Petrol', 98],
      K9K: [1.5, 'Diesel', 63],
      HRA0: [1.0, 'Petrol', 99],
    },
    lines: [
      line('Micra', 'hatchback', [2010], 'HR12DE K9K', until(2020)),
      line('Sunny', 'sedan', [2011], 'HR15DE K9K', until(2020)),
      line('Terrano', 'suv', [2013], 'HR15DE K9K', until(2020)),
      line('Magnite', 'suv', [2020], 'HRA0'),
      line('Kicks', 'suv', [2019], 'HR15DE K9K', until(2023)),
    ],
  },
  {
    name: 'Ford',
    engines: {
      ZETEC: [1.2, 'Petrol', 71],
      DRAGON: [1.5, 'Petrol', 121],
      TDCI14: [1.4, 'Diesel', 68],
      TDCI15: [1.5, 'Diesel', 99],
      TDCI22: [2.2, 'Diesel', 158],
    },
    lines: [
      line('Ikon', 'sedan', [1999], 'ZETEC TDCI14', until(2011)),
      line('Fiesta', 'sedan', [2005, 2011], 'DRAGON TDCI15', until(2015)),
      line('Figo', 'hatchback', [2010, 2015], 'ZETEC TDCI15', until(2021)),
      line('Aspire', 'sedan', [2015], 'ZETEC TDCI15', until(2021)),
      line('EcoSport', 'suv', [2013], 'DRAGON TDCI15', until(2021)),
      line('Endeavour', 'suv', [2003, 2016], 'TDCI22', until(2021)),
      line('Freestyle', 'hatchback', [2018], 'ZETEC TDCI15', until(2021)),
    ],
  },
  {
    name: 'Volkswagen',
    engines: {
      CFNA: [1.6, 'Petrol', 104],
      CJLA: [1.2, 'Petrol', 74],
      CWXB: [1.5, 'Diesel', 108],
      DLAC: [1.0, 'Petrol', 113],
    },
    lines: [
      line('Polo', 'hatchback', [2010], 'CJLA CWXB DLAC', until(2022)),
      line('Vento', 'sedan', [2010], 'CFNA CWXB', until(2022)),
      line('Ameo', 'sedan', [2016], 'CJLA CWXB', until(2020)),
      line('Jetta', 'sedan', [2008, 2011], 'CFNA CWXB', until(2017)),
      line('Taigun', 'suv', [2021], 'DLAC'),
      line('Virtus', 'sedan', [2022], 'DLAC'),
    ],
  },
  {
    name: 'Skoda',
    engines: {
      CFNA: [1.6, 'Petrol', 104],
      CWXB: [1.5, 'Diesel', 108],
      CFHC: [2.0, 'Diesel', 141],
      DLAC: [1.0, 'Petrol', 113],
    },
    lines: [
      line('Octavia', 'sedan', [2001, 2013], 'CFHC', until(2023)),
      line('Laura', 'sedan', [2005], 'CFHC', until(2013)),
      line('Fabia', 'hatchback', [2008], 'CFNA CWXB', until(2013)),
      line('Rapid', 'sedan', [2011], 'CFNA CWXB', until(2021)),
      line('Superb', 'sedan', [2009, 2016], 'CFHC'),
      line('Kushaq', 'suv', [2021], 'DLAC'),
    ],
  },
  {
    name: 'MG',
    engines: {
      '15E4E': [1.5, 'Petrol', 141],
      FAMB: [2.0, 'Diesel', 168],
      TZ204: [0, 'Electric', 141],
    },
    lines: [
      line('Hector', 'suv', [2019], '15E4E FAMB'),
      line('Astor', 'suv', [2021], '15E4E'),
      line('Gloster', 'suv', [2020], 'FAMB'),
      line('ZS EV', 'suv', [2020], 'TZ204'),
    ],
  },
  {
    name: 'Chevrolet',
    engines: {
      B10S: [1.0, 'Petrol', 63],
      B12D: [1.2, 'Petrol', 79],
      SDE13: [1.3, 'Diesel', 77],
      VM20: [2.0, 'Diesel', 148],
      '?2.5': [2.5, 'Diesel', 80],
    },
    lines: [
      line('Spark', 'hatchback', [2007], 'B10S', until(2016)),
      line('Beat', 'hatchback', [2010], 'B12D', until(2017)),
      line('Aveo', 'sedan', [2006], 'B12D', until(2012)),
      line('Tavera', 'mpv', [2004], '?2.5', until(2017)),
      line('Cruze', 'sedan', [2009], 'VM20', until(2017)),
      line('Enjoy', 'mpv', [2013], 'SDE13', until(2017)),
    ],
  },
  {
    name: 'Fiat',
    engines: {
      FIRE12: [1.2, 'Petrol', 67],
      FIRE14: [1.4, 'Petrol', 89],
      MJET13: [1.3, 'Diesel', 75],
    },
    lines: [
      line('Palio', 'hatchback', [2001], 'FIRE12 MJET13', until(2010)),
      line('Punto', 'hatchback', [2009], 'FIRE12 MJET13', until(2018)),
      line('Linea', 'sedan', [2009], 'FIRE14 MJET13', until(2018)),
    ],
  },
  {
    name: 'Datsun',
    engines: { BR08: [0.8, 'Petrol', 53], HR12DE: [1.2, 'Petrol', 67] },
    lines: [
      line('Go', 'hatchback', [2014], 'HR12DE', until(2022)),
      line('Go Plus', 'mpv', [2015], 'HR12DE', until(2022)),
      line('Redi Go', 'hatchback', [2016], 'BR08', until(2022)),
    ],
  },
  {
    name: 'Jeep',
    engines: { MJET20: [2.0, 'Diesel', 170], MAIR14: [1.4, 'Petrol', 161] },
    lines: [
      line('Compass', 'suv', [2017, 2021], 'MJET20 MAIR14'),
      line('Meridian', 'suv', [2022], 'MJET20'),
    ],
  },
  {
    name: 'Tata Commercial',
    engines: {
      '497TCIC': [3.8, 'Diesel', 125],
      '4SPCR': [3.3, 'Diesel', 100],
      '?0.7': [0.7, 'Diesel', 16],
      '?0.7+': [0.7, 'Diesel', 20],
      '?1.4': [1.4, 'Diesel', 70],
      '?2.0': [2.0, 'Diesel', 90],
    },
    lines: [
      line('Ace', 'truck', [2005, 2016], '?0.7 ?0.7+'),
      line('Super Ace', 'truck', [2009], '?1.4'),
      line('407', 'truck', [1986, 2010], '497TCIC 4SPCR'),
      line('Winger', 'van', [2007], '?2.0'),
    ],
  },
];
