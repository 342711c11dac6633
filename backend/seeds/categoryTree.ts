/*
 * Holds the three-level tree that createCategories flattens into one list, together with the types
 * that shape it. The walk goes depth first: a top category, then its first group, then the names
 * cut out of that group's parts, then the next group. Ids count up from DEFAULT_CATEGORY_ID along
 * this walk, so the position of an entry is part of the data: adding, dropping or moving one gives
 * new ids to the entries after it. Whether parts fit every car is set on the top category and
 * handed down from there, while drawing, price and returnability are set on the group.
 */
import type { PartDrawing } from '../pictures/partDrawings';

/**
 * One group becomes a category of its own plus one for each name in its parts, and all of these
 * get the same facts. With 'Maintenance Service Parts' at id 3327, 'Filters' gets 3328, its six
 * parts get 3329 to 3334, and 'Plugs' follows with 3335. The facts are spread into each category,
 * which copies the reference to the price pair but not the pair itself. The group, its parts and
 * this seed therefore share one array, and changing a price in place on one category would change
 * it on the others too.
 */
interface GroupSeed {
  /**
   * Does more than label the group. The slug is made from it, and createCategories looks it up in
   * PARTNER_CATEGORIES and REPLACED_CATEGORIES, as it does with the names in parts. Those tables
   * match the exact text: if 'Dash Camera' were spelled differently here, it would lose its
   * redirect without any error, and the same goes for 'Choke Cable' and its successor. A group
   * must also not take the name of one of its own parts, hence pairs such as the group 'Fuel Tank'
   * and the part 'Fuel Tank Assembly', or 'Radiators' and 'Radiator'.
   */
  name: string;
  /**
   * Stands for the group and for each of its parts, as there is no way to give a single part
   * another picture. 'Glow Plug Relay' thus gets 'sparkPlug' because it is listed under 'Plugs',
   * while 'Main Relay' gets 'relay' from 'Relays and Control Units'. Moving a part to another
   * group changes its picture along with its price range, its trail and perhaps its returnability.
   * The group's drawing is independent of the one on the top category, which is not used as a
   * fallback.
   */
  drawing: PartDrawing;
  /** What such parts cost, in rupees. */
  price: [number, number];
  /**
   * Left out where parts can be returned: createCategories negates the value, so a missing flag
   * gives isReturnable true. The type admits no false, which leaves just one way to write the
   * usual case. The flag covers the group and its parts but does not reach upwards. 'Relays and
   * Control Units' and its eight parts become non-returnable, while their top category 'Electric
   * Components' stays returnable, as do its other groups. A part that differs from its neighbours
   * in this respect needs a group where the flag suits it: 'Glow Plug Relay', listed under
   * 'Plugs', can be returned.
   */
  isNotReturnable?: true;
  /** The names of its categories, which are also the classes of parts, joined by ", ". */
  parts: string;
}

/**
 * The root of one branch. It has neither a price nor a return flag, because createCategories gives
 * each top category the price [0, 0] and isReturnable true, whatever its groups say. A price range
 * read from a top category is therefore a placeholder and not a sum or span of the ranges below
 * it. The place in CATEGORY_TREE sets sort, counted from 1: 'Maintenance Service Parts' gets 1 and
 * 'Brake System' gets 2. The first entry also gets DEFAULT_CATEGORY_ID itself, so whichever branch
 * stands first is the one that the app sends with a number plate search by default.
 */
export interface TopCategorySeed {
  /**
   * May contain a comma followed by a space, as 'Oils, Care and Accessories' does, because only
   * the parts string is split. The name of a part may not: it would fall apart into two
   * categories. Conversely, a comma without the space in a parts string would leave two names
   * joined as one category. The top category comes first in the trail of everything below it, so
   * 'Oil Filter' has the trail 'Maintenance Service Parts', 'Filters', 'Oil Filter'.
   */
  name: string;
  /**
   * Used for the top category alone. Groups have to name their own drawing even when it is the
   * same, as 'Filters' does with 'filter' under a top category that also has 'filter'. Changing it
   * here therefore leaves the groups and parts as they are: 'Steering' shows 'steeringWheel',
   * while its group 'Steering Gear' and the parts in it show 'rod'.
   */
  drawing: PartDrawing;
  /**
   * Counts for the whole branch, and no group or part can opt out of it. When it is missing,
   * createCategories falls back to false. It is set on 'Oils, Care and Accessories', where it
   * reaches the top category, its 5 groups and their 42 parts, 48 categories in all, so 'Alloy
   * Wheel' and 'Tyre' count as fitting every car just as 'Car Shampoo' does. A part that fits only
   * some cars belongs in a branch without the flag.
   */
  fitsEveryCar?: true;
  /**
   * Their order survives only in the order of the finished list and in the ids, since sort stays 0
   * below the top level. A group added at the end of a branch still moves the ids of all later
   * branches. The first branch takes 30 ids, for 1 top category, 4 groups and 25 parts, which puts
   * 'Brake System' at 3327 + 30 = 3357; one more group with two parts in the first branch would
   * push it to 3360. Ids written down elsewhere would then point to other categories.
   */
  groups: GroupSeed[];
}

/** The shop's categories, three levels deep. A name stands only once in the whole tree. */
export const CATEGORY_TREE: TopCategorySeed[] = [
  {
    name: 'Maintenance Service Parts',
    drawing: 'filter',
    groups: [
      {
        name: 'Filters',
        drawing: 'filter',
        price: [90, 1400],
        parts: 'Oil Filter, Air Filter, Cabin Filter, Fuel Filter, Transmission Filter, Filter Kit',
      },
      {
        name: 'Plugs',
        drawing: 'sparkPlug',
        price: [80, 900],
        parts: 'Spark Plug, Glow Plug, Glow Plug Relay',
      },
      {
        name: 'Wipers',
        drawing: 'wiper',
        price: [120, 2600],
        parts:
          'Front Wiper Blade, Rear Wiper Blade, Wiper Blade Set, Wiper Arm, Wiper Linkage, Wiper Motor, Washer Pump, Washer Reservoir, Washer Nozzle',
      },
      {
        name: 'Belts',
        drawing: 'belt',
        price: [180, 4800],
        parts:
          'Fan Belt, AC Compressor Belt, Timing Belt, Timing Belt Kit, V-Ribbed Belt, Belt Tensioner, Idler Pulley',
      },
    ],
  },
  {
    name: 'Brake System',
    drawing: 'brakeDisc',
    groups: [
      {
        name: 'Disc Brakes',
        drawing: 'brakeDisc',
        price: [650, 6200],
        parts: 'Front Brake Disc, Rear Brake Disc, Brake Disc Bolt, Brake Dust Shield',
      },
      {
        name: 'Brake Pads',
        drawing: 'brakePad',
        price: [480, 4200],
        parts:
          'Front Brake Pad Set, Rear Brake Pad Set, Brake Pad Wear Sensor, Brake Pad Fitting Kit',
      },
      {
        name: 'Drum Brakes',
        drawing: 'brakeShoe',
        price: [240, 3600],
        parts:
          'Brake Shoe Set, Brake Drum, Wheel Cylinder, Brake Shoe Spring Kit, Brake Adjuster, Brake Backing Plate',
      },
      {
        name: 'Brake Hydraulics',
        drawing: 'caliper',
        price: [190, 7400],
        parts:
          'Front Brake Caliper, Rear Brake Caliper, Caliper Repair Kit, Caliper Guide Pin, Brake Master Cylinder, Brake Booster, Brake Hose, Brake Pipe, Brake Fluid Reservoir',
      },
      {
        name: 'Parking Brake',
        drawing: 'cable',
        price: [220, 2400],
        parts: 'Hand Brake Cable, Hand Brake Lever, Hand Brake Shoe Set, Hand Brake Switch',
      },
      {
        name: 'ABS',
        drawing: 'sensor',
        price: [450, 21000],
        parts: 'Front ABS Sensor, Rear ABS Sensor, ABS Control Unit, ABS Ring',
      },
    ],
  },
  {
    name: 'Suspension and Axles',
    drawing: 'shockAbsorber',
    groups: [
      {
        name: 'Shock Absorbers',
        drawing: 'shockAbsorber',
        price: [700, 8200],
        parts:
          'Front Shock Absorber, Rear Shock Absorber, Strut Mount, Strut Bearing, Shock Absorber Bump Stop, Shock Absorber Dust Cover',
      },
      {
        name: 'Springs',
        drawing: 'spring',
        price: [380, 5200],
        parts:
          'Front Coil Spring, Rear Coil Spring, Leaf Spring, Leaf Spring Bush, Spring Seat, U Bolt',
      },
      {
        name: 'Control Arms',
        drawing: 'arm',
        price: [160, 5600],
        parts:
          'Lower Control Arm, Upper Control Arm, Control Arm Bush, Lower Ball Joint, Upper Ball Joint, Trailing Arm, Trailing Arm Bush',
      },
      {
        name: 'Stabilizer',
        drawing: 'rod',
        price: [90, 2900],
        parts: 'Stabilizer Bar, Stabilizer Link, Stabilizer Bush, Stabilizer Bracket',
      },
      {
        name: 'Wheel Hubs',
        drawing: 'bearing',
        price: [260, 6400],
        parts:
          'Front Wheel Bearing, Rear Wheel Bearing, Front Wheel Hub, Rear Wheel Hub, Wheel Bolt, Wheel Nut, Steering Knuckle',
      },
      {
        name: 'Axle Mountings',
        drawing: 'bush',
        price: [210, 7800],
        parts: 'Subframe, Subframe Bush, Rear Axle Beam, Rear Axle Bush, Stub Axle',
      },
    ],
  },
  {
    name: 'Steering',
    drawing: 'steeringWheel',
    groups: [
      {
        name: 'Steering Gear',
        drawing: 'rod',
        price: [140, 16500],
        parts:
          'Steering Rack, Steering Rack Boot, Steering Rack Bush, Tie Rod End, Inner Tie Rod, Drag Link, Idler Arm',
      },
      {
        name: 'Power Steering',
        drawing: 'pump',
        price: [320, 14800],
        parts:
          'Power Steering Pump, Power Steering Hose, Power Steering Reservoir, Power Steering Belt, Power Steering Motor, Power Steering Cooler',
      },
      {
        name: 'Steering Column',
        drawing: 'steeringWheel',
        price: [260, 9200],
        parts:
          'Steering Wheel, Steering Shaft, Steering Column Joint, Steering Lock, Clock Spring, Steering Angle Sensor',
      },
    ],
  },
  {
    name: 'Engine',
    drawing: 'piston',
    groups: [
      {
        name: 'Pistons and Crankshaft',
        drawing: 'piston',
        price: [350, 18500],
        parts:
          'Piston, Piston Ring Set, Piston Pin, Connecting Rod, Connecting Rod Bearing, Crankshaft, Crankshaft Pulley, Main Bearing Set, Thrust Washer, Flywheel, Flywheel Ring Gear',
      },
      {
        name: 'Cylinder Head',
        drawing: 'valve',
        price: [110, 26000],
        parts:
          'Cylinder Head Assembly, Cylinder Head Bolt, Intake Valve, Exhaust Valve, Valve Guide, Valve Stem Seal, Valve Spring, Hydraulic Lifter, Rocker Arm, Camshaft, Camshaft Sprocket',
      },
      {
        name: 'Gaskets and Seals',
        drawing: 'gasket',
        price: [60, 3800],
        parts:
          'Cylinder Head Gasket, Valve Cover Gasket, Oil Sump Gasket, Intake Manifold Gasket, Exhaust Manifold Gasket, Full Gasket Set, Crankshaft Seal, Camshaft Seal, Timing Cover Gasket',
      },
      {
        name: 'Timing Chain',
        drawing: 'chain',
        price: [280, 7200],
        parts:
          'Timing Chain Set, Timing Chain Guide, Timing Chain Tensioner, Crankshaft Sprocket, Timing Cover',
      },
      {
        name: 'Engine Lubrication',
        drawing: 'pump',
        price: [70, 6800],
        parts:
          'Oil Pump, Oil Sump, Oil Drain Plug, Oil Cooler, Oil Dipstick, Oil Filler Cap, Oil Filter Housing, Oil Pressure Switch',
      },
      {
        name: 'Engine Mountings',
        drawing: 'bush',
        price: [320, 4600],
        parts: 'Left Engine Mount, Right Engine Mount, Rear Engine Mount, Engine Torque Rod',
      },
      {
        name: 'Turbocharging',
        drawing: 'turbo',
        price: [240, 38000],
        parts:
          'Turbocharger, Turbo Repair Kit, Turbo Hose, Turbo Oil Pipe, Turbo Actuator, Intercooler, Intercooler Hose',
      },
    ],
  },
  {
    name: 'Cooling and Air Conditioning',
    drawing: 'radiator',
    groups: [
      {
        name: 'Radiators',
        drawing: 'radiator',
        price: [140, 9200],
        parts:
          'Radiator, Radiator Cap, Radiator Fan, Radiator Fan Motor, Upper Radiator Hose, Lower Radiator Hose, Radiator Mount, Coolant Expansion Tank',
      },
      {
        name: 'Coolant Circuit',
        drawing: 'pump',
        price: [160, 4800],
        parts:
          'Water Pump, Water Pump Gasket, Thermostat, Thermostat Housing, Coolant Temperature Sensor, Coolant Pipe, Coolant Flange, Fan Clutch',
      },
      {
        name: 'Heating',
        drawing: 'fan',
        price: [180, 5400],
        parts:
          'Heater Core, Heater Hose, Heater Valve, Blower Motor, Blower Resistor, Heater Control Panel',
      },
      {
        name: 'Air Conditioning',
        drawing: 'compressor',
        price: [220, 19500],
        parts:
          'AC Compressor, AC Compressor Clutch, AC Condenser, AC Evaporator, AC Expansion Valve, AC Receiver Drier, AC Pressure Switch, AC Hose, AC Filter Drier Kit',
      },
    ],
  },
  {
    name: 'Fuel and Air Supply',
    drawing: 'injector',
    groups: [
      {
        name: 'Fuel Injection',
        drawing: 'injector',
        price: [210, 22500],
        parts:
          'Fuel Injector, Injector Seal Kit, Fuel Rail, Fuel Pressure Regulator, Fuel Pressure Sensor, High Pressure Pump, Injector Pipe, Carburettor, Carburettor Repair Kit',
      },
      {
        name: 'Fuel Tank',
        drawing: 'tank',
        price: [150, 11500],
        parts:
          'Fuel Tank Assembly, Fuel Pump, Fuel Level Sensor, Fuel Tank Cap, Fuel Filler Neck, Fuel Hose, Fuel Cut Off Valve',
      },
      {
        name: 'Air Intake',
        drawing: 'hose',
        price: [190, 9800],
        parts:
          'Air Filter Housing, Air Intake Hose, Mass Air Flow Sensor, Throttle Body, Throttle Position Sensor, Idle Control Valve, Intake Manifold, MAP Sensor',
      },
      {
        name: 'CNG and LPG',
        drawing: 'tank',
        price: [260, 18000],
        parts:
          'CNG Cylinder, CNG Pressure Regulator, CNG Filling Valve, CNG Injector Rail, CNG Filter',
      },
      {
        name: 'Throttle Controls',
        drawing: 'cable',
        price: [170, 3200],
        parts: 'Accelerator Cable, Accelerator Pedal, Choke Cable',
      },
    ],
  },
  {
    name: 'Exhaust System',
    drawing: 'muffler',
    groups: [
      {
        name: 'Exhaust Pipes',
        drawing: 'muffler',
        price: [380, 8600],
        parts:
          'Front Exhaust Pipe, Centre Silencer, Rear Silencer, Exhaust Manifold, Exhaust Flex Pipe, Exhaust Heat Shield',
      },
      {
        name: 'Emission Control',
        drawing: 'catalyst',
        price: [420, 34000],
        parts:
          'Catalytic Converter, Diesel Particulate Filter, Oxygen Sensor, NOx Sensor, EGR Valve, EGR Cooler, EGR Pipe, Exhaust Temperature Sensor, PCV Valve',
      },
      {
        name: 'Exhaust Fittings',
        drawing: 'bolt',
        price: [40, 900],
        parts: 'Exhaust Rubber Hanger, Exhaust Clamp, Exhaust Gasket Ring, Exhaust Stud',
      },
    ],
  },
  {
    name: 'Clutch and Transmission',
    drawing: 'clutch',
    groups: [
      {
        name: 'Clutch',
        drawing: 'clutch',
        price: [280, 12500],
        parts:
          'Clutch Kit, Clutch Disc, Clutch Pressure Plate, Clutch Release Bearing, Clutch Cable, Clutch Master Cylinder, Clutch Slave Cylinder, Clutch Fork, Clutch Hose, Clutch Pedal',
      },
      {
        name: 'Gearbox',
        drawing: 'gear',
        price: [140, 24000],
        parts:
          'Gear Shift Cable, Gear Lever, Gear Lever Knob, Gearbox Mount, Gearbox Oil Seal, Gearbox Bearing, Synchronizer Ring, Reverse Light Switch, Gear Shaft, Selector Fork',
      },
      {
        name: 'Automatic Transmission',
        drawing: 'gear',
        price: [380, 29000],
        parts:
          'Torque Converter, Transmission Solenoid, Transmission Oil Cooler, AMT Actuator, CVT Belt',
      },
      {
        name: 'Drive Shafts',
        drawing: 'driveShaft',
        price: [190, 11800],
        parts:
          'Left Drive Shaft, Right Drive Shaft, Outer CV Joint, Inner CV Joint, CV Joint Boot Kit, Propeller Shaft, Universal Joint, Centre Bearing',
      },
      {
        name: 'Differential',
        drawing: 'gear',
        price: [220, 17500],
        parts:
          'Crown Wheel and Pinion, Differential Bearing, Differential Seal, Differential Mount, Transfer Case Motor',
      },
    ],
  },
  {
    name: 'Electric Components',
    drawing: 'battery',
    groups: [
      {
        name: 'Starting and Charging',
        drawing: 'motor',
        price: [160, 13500],
        parts:
          'Alternator, Alternator Pulley, Alternator Regulator, Starter Motor, Starter Solenoid, Starter Bendix, Car Battery, Battery Terminal, Battery Tray',
      },
      {
        name: 'Ignition',
        drawing: 'coil',
        price: [180, 4800],
        parts:
          'Ignition Coil, Ignition Cable Set, Ignition Switch, Distributor Cap, Distributor Rotor, Ignition Module',
      },
      {
        name: 'Engine Sensors',
        drawing: 'sensor',
        price: [240, 5600],
        parts:
          'Camshaft Position Sensor, Crankshaft Position Sensor, Knock Sensor, Vehicle Speed Sensor, Oil Level Sensor, Boost Pressure Sensor',
      },
      {
        name: 'Switches',
        drawing: 'switch',
        price: [110, 3600],
        parts:
          'Power Window Switch, Combination Switch, Brake Light Switch, Hazard Switch, Headlight Switch, Mirror Switch, Clutch Switch',
      },
      {
        name: 'Relays and Control Units',
        drawing: 'relay',
        price: [60, 28000],
        isNotReturnable: true,
        parts:
          'Engine Control Unit, Body Control Module, Flasher Relay, Horn Relay, Main Relay, Fuse Box, Fuse Set, Airbag Control Unit',
      },
      {
        name: 'Signals and Wiring',
        drawing: 'horn',
        price: [130, 6200],
        parts:
          'Horn, Reverse Horn, Headlight Wiring Harness, Door Wiring Harness, Parking Sensor, Reverse Camera',
      },
    ],
  },
  {
    name: 'Lighting',
    drawing: 'headlight',
    groups: [
      {
        name: 'Front Lights',
        drawing: 'headlight',
        price: [260, 14500],
        parts:
          'Left Headlight, Right Headlight, Front Fog Light, Front Indicator, Fender Indicator, Daytime Running Light, Headlight Levelling Motor, Fog Light Cover',
      },
      {
        name: 'Rear Lights',
        drawing: 'tailLight',
        price: [180, 6800],
        parts:
          'Left Tail Light, Right Tail Light, Rear Fog Light, High Mount Brake Light, Number Plate Light, Rear Reflector',
      },
      {
        name: 'Bulbs',
        drawing: 'bulb',
        price: [30, 1900],
        parts:
          'Headlight Bulb, Fog Light Bulb, Indicator Bulb, Brake Light Bulb, Parking Light Bulb, Interior Bulb',
      },
    ],
  },
  {
    name: 'Body Parts',
    drawing: 'bumper',
    groups: [
      {
        name: 'Bumpers and Grilles',
        drawing: 'bumper',
        price: [240, 9800],
        parts:
          'Front Bumper, Rear Bumper, Front Bumper Grille, Radiator Grille, Bumper Bracket, Bumper Reinforcement, Tow Hook Cover, Number Plate Holder',
      },
      {
        name: 'Body Panels',
        drawing: 'panel',
        price: [320, 14500],
        parts:
          'Bonnet, Left Front Fender, Right Front Fender, Fender Liner, Front Door Panel, Rear Door Panel, Tailgate, Radiator Support, Engine Undercover, Running Board',
      },
      {
        name: 'Mirrors',
        drawing: 'mirror',
        price: [140, 5600],
        parts: 'Left Door Mirror, Right Door Mirror, Mirror Glass, Mirror Cover, Inner Mirror',
      },
      {
        name: 'Glass',
        drawing: 'windscreen',
        price: [180, 11500],
        parts:
          'Windscreen, Rear Windscreen, Front Door Glass, Rear Door Glass, Quarter Glass, Windscreen Seal, Window Channel',
      },
      {
        name: 'Locks and Handles',
        drawing: 'lock',
        price: [90, 4800],
        parts:
          'Outer Door Handle, Inner Door Handle, Door Lock, Door Lock Actuator, Lock Set, Bonnet Lock, Bonnet Cable, Tailgate Lock, Door Hinge, Door Check Strap',
      },
      {
        name: 'Window Regulators and Struts',
        drawing: 'rod',
        price: [220, 3900],
        parts:
          'Front Window Regulator, Rear Window Regulator, Window Motor, Bonnet Strut, Tailgate Strut',
      },
      {
        name: 'Seals and Trims',
        drawing: 'hose',
        price: [60, 2800],
        parts:
          'Door Seal, Tailgate Seal, Bonnet Seal, Door Moulding, Roof Moulding, Car Emblem, Trim Clip, Mud Flap Set',
      },
    ],
  },
  {
    name: 'Interior and Comfort',
    drawing: 'seat',
    groups: [
      {
        name: 'Seats and Belts',
        drawing: 'seat',
        price: [180, 8900],
        parts:
          'Front Seat Belt, Rear Seat Belt, Seat Belt Buckle, Seat Adjuster, Headrest, Centre Armrest',
      },
      {
        name: 'Dashboard',
        drawing: 'gauge',
        price: [120, 12500],
        parts:
          'Instrument Cluster, Speedometer Cable, Dashboard Air Vent, Glove Box, Music System, Music System Frame, Loudspeaker',
      },
      {
        name: 'Cabin Trims',
        drawing: 'panel',
        price: [70, 3400],
        parts:
          'Door Trim Panel, Sun Visor, Roof Lamp, Roof Handle, Boot Carpet, Parcel Tray, Pedal Rubber, Gear Lever Boot',
      },
    ],
  },
  {
    name: 'Oils, Care and Accessories',
    drawing: 'oilCan',
    fitsEveryCar: true,
    groups: [
      {
        name: 'Oils and Fluids',
        drawing: 'oilCan',
        price: [110, 4200],
        isNotReturnable: true,
        parts:
          'Engine Oil, Gear Oil, Transmission Fluid, Brake Fluid, Coolant, Power Steering Fluid, Grease, AdBlue',
      },
      {
        name: 'Car Care',
        drawing: 'sprayCan',
        price: [90, 1600],
        parts:
          'Car Shampoo, Car Polish, Glass Cleaner, Dashboard Polish, Tyre Polish, Engine Cleaner, Rust Remover, Microfibre Cloth, Scratch Remover',
      },
      {
        name: 'Accessories',
        drawing: 'mat',
        price: [150, 5200],
        parts:
          'Floor Mat Set, Car Body Cover, Seat Cover Set, Steering Cover, Phone Holder, Car Charger, Air Freshener, Sun Shade, Dash Camera, Car Vacuum Cleaner',
      },
      {
        name: 'Tyres and Rims',
        drawing: 'wheel',
        price: [60, 9800],
        parts:
          'Tyre, Alloy Wheel, Steel Rim, Wheel Cover, Tyre Valve, Tyre Inflator, Puncture Repair Kit',
      },
      {
        name: 'Tools',
        drawing: 'spanner',
        price: [120, 3900],
        parts:
          'Car Jack, Wheel Spanner, Tool Kit, Jump Cable, Tow Rope, Warning Triangle, Fire Extinguisher, First Aid Kit',
      },
    ],
  },
];
