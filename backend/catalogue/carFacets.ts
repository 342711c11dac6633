/*
 * Works out which cars to offer in the pickers for a given list of parts. The constructor counts
 * the parts per model once and resolves the chosen maker and line to objects from the catalogue.
 * The picker methods then keep the models with a count above zero and narrow them by that choice.
 */
import type { Aggregation } from '../../src/api/records/catalogue';
import type { Part } from '../seeds/parts';
import type { CarMaker, Model, ModelLine } from '../seeds/vehicles';
import { findCars } from './cars';
import type { Catalogue } from './Catalogue';
import { countBy } from './countBy';
import type { CarQuery } from './PartQuery';

/**
 * The car makers, model lines and modifications that the parts fit, with a method for each car
 * picker.
 */
export class CarFacets {
  private readonly counts: Map<Model, number>;
  private readonly fittingEveryCar: number;
  /** The chosen model line, or that of the chosen modification. */
  private readonly line?: ModelLine;
  private readonly maker?: CarMaker;

  constructor(
    private readonly catalogue: Catalogue,
    private readonly query: CarQuery,
    parts: Part[],
  ) {
    this.counts = countBy(parts, ({ models }) => models);
    this.fittingEveryCar = parts.filter(({ category }) => category.fitsEveryCar).length;
    const { maker, line, modification } = query;
    // Without a maker, line or modification every car matches, and the first one means nothing.
    // That is why the two assignments below check what was chosen before they use it. With only a
    // maker chosen, the car's line is just as arbitrary, so `line` stays undefined.
    const [car] = findCars(catalogue.vehicles, { maker, line, modification });
    this.line = line || modification ? car?.model.line : undefined;
    this.maker = maker || this.line ? car?.model.line.maker : undefined;
  }

  makers(): Aggregation['car_maker'] {
    const makers = new Set(this.fittingModels().map(({ line }) => line.maker));
    return [...makers].map(({ id, name }) => ({ id, name }));
  }

  lines(): Aggregation['model_line'] {
    const lines = new Set(this.fittingModels().map(({ line }) => line));
    return [...lines]
      .filter(({ maker }) => !this.maker || maker === this.maker)
      .map(({ id, name, slug, maker }) => ({
        id,
        name,
        slug,
        parent: { car_maker: { id: maker.id, name: maker.name } },
      }));
  }

  /** Includes the chosen modification even if no part fits it. */
  modifications() {
    if (!this.maker) return [];
    const { year, modification: chosen } = this.query;
    // The year narrows only this list. The quantity belongs to the model, so all modifications of
    // one model show the same number.
    return findCars(this.catalogue.vehicles, { maker: this.maker.id, line: this.line?.id, year })
      .map(({ modification, model }) => ({ ...modification, quantity: this.count(model) }))
      .filter(({ id, quantity }) => quantity > 0 || id === chosen);
  }

  private fittingModels() {
    return this.catalogue.vehicles.models.filter((model) => this.count(model) > 0);
  }

  /**
   * With 3 parts for every car and 2 that name this model, the result is 5. A single part for
   * every car is enough to keep all models in the pickers.
   */
  private count(model: Model) {
    return this.fittingEveryCar + (this.counts.get(model) ?? 0);
  }
}
