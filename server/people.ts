/** The players whom the server invents, so that nobody is alone. */

export interface Person {
  id: number;
  name: string;
  region: number;
}

/** Names and region ids. Nobody comes from Austria: its boards show what an empty board says. */
const names = `
Mira 44  Tomas 82  Aylin 166  Joao 26  Lin 1  Sofia 176  Viktor 49  Amara 130  Kenji 135  Elena 102
Omar 9  Freya 132  Mateo 122  Chloe 52  Dewi 190  Lars 43  Noor 6  Mai 193  Ruby 17  Sam 112
`;

/** Client channels for private talks are named by player ids from 10001 to 100000, these among them. */
const firstId = 20001;

export const people: readonly Person[] = names
  .trim()
  .split(/\s\s+|\n/)
  .map((person, place) => {
    const [name, region] = person.split(' ');
    return { id: firstId + place, name, region: Number(region) };
  });
