export interface Vehicles {
  carMakers: { id: number; name: string; slug: string; is_featured: boolean }[];
}

const FEATURED = ['Maruti Suzuki', 'Hyundai', 'Tata', 'Mahindra', 'Honda', 'Toyota'];
const OTHERS = ['Ford', 'Kia', 'MG', 'Nissan', 'Renault', 'Skoda', 'Volkswagen'];

export function createVehicles(): Vehicles {
  return {
    carMakers: [...FEATURED, ...OTHERS].map((name, index) => ({
      id: index + 1,
      name,
      slug: name.toLowerCase().replaceAll(' ', '-'),
      is_featured: FEATURED.includes(name),
    })),
  };
}
