import { getCarUrl } from '@/api/getCarUrl';
import type { ServiceKitOffer } from '@/api/records/parts';
import type { ModificationInfo } from '@/api/records/vehicles';
import { formatMoney } from '@/ui/formatMoney';
import type { KitOrigin } from '../routes';

const ENGINE_TYPE = 'Engine type';

/** "Service Kit For Tata Nexon 1.2/Petrol 2017-Now (OEM parts)" */
export function getTitleText(car: ModificationInfo, origin: KitOrigin): string {
  const { car_maker: maker, model_line: line } = car.parent;
  const engine = car.attributes.find(({ label }) => label === ENGINE_TYPE);
  const name = `${maker.name} ${line.name} ${car.name}${engine ? `/${engine.value}` : ''}`;
  const years = `${car.date_start.slice(0, 4)}-${car.date_end?.slice(0, 4) || 'Now'}`;
  return `Service Kit For ${name} ${years} (${origin.toUpperCase()} parts)`;
}

/** Where the website shows the kit. The app opens it from there as well. */
export function getShareUrl(car: ModificationInfo, origin: KitOrigin): string {
  const { car_maker: maker, model_line: line } = car.parent;
  return `${getCarUrl(maker, line, car)}${origin}_kit/`;
}

export function getSubtotalText(offers: ServiceKitOffer[]): string {
  const sum = offers.reduce((total, { price }) => total + (price ?? 0), 0);
  const count = `${offers.length} item${offers.length > 1 ? 's' : ''}`;
  return `SUBTOTAL (${count}): ${formatMoney(sum, { paise: true, default: '0' })}`;
}
