/** Family names for new players. */
import { byId, wordsOf } from './rows';

/**
 * Turns a block of text into numbered rows, so that a family name can be looked up by its id. The
 * text is the only source: wordsOf cuts it into words, the place of each word gives its id, and
 * byId files the row under that id. This happens once, when the module loads. The ids run from 1
 * to the number of words without a gap, so a number drawn from that range finds a row.
 */
const names = `
Abbott Abernathy Abshire Adams Altenwerth Anderson Ankunding Armstrong Auer Aufderhar Bailey Balistreri
Barrows Bartell Bartoletti Barton Bashirian Batz Bauch Baumbach Bayer Beahan Beatty Bechtelar Becker Bednar
Beer Beier Bergnaum Bergstrom Bernier Blanda Blick Block Bode Boehm Bogan Bogisich Borer Bosco Botsford
Boyer Boyle Bradtke Brakus Braun Breitenberg Brekke Brown Bruen Buckridge Carroll Carter Casper Cassin
Champlin Cole Collier Collins Conn Connelly Conroy Considine Corkery Cormier Corwin Cremin Crist Crona
Cronin Crooks Cruickshank Cummerata Cummings Dach Daniel Dare Daugherty Davis Deckow Denesik Dickens Dicki
Dickinson Dietrich Donnelly Dooley Doyle Durgan D’Amore Ebert Effertz Emard Erdman Ernser Fadel Fahey
Farrell Fay Feeney Feest Feil Ferry Fisher Flatley Frami Franecki Friesen Fritsch Funk Gerhold Gibson
Gislason Gleason Gleichner Glover Goldner Gorczany Gottlieb Goyette Graham Grant Green Greenfelder Greenholt
Grimes Gulgowski Gusikowski Gutkowski Gutmann Haag Hackett Hagenes Hahn Haley Halvorson Hamill Hammes Hand
Hane Hansen Harber Hartmann Harvey Hauck Heaney Heathcote Hegmann Heidenreich Heller Herman Hermann
Hermiston Herzog Hessel Hickle Hill Hills Hilpert Hintz Hirthe Hodkiewicz Hoeger Homenick Hoppe Howe Howell
Hudson Huel Huels Hyatt Jacobi Jacobs Jakubowski Jaskolski Jast Jenkins Jerde Johns Johnson Johnston Jones
Keebler Kemmer Kerluke Kertzmann Kessler Kiehn Kihn King Kirlin Klein Kling Klocko Koch Koelpin Koepp Kohler
Konopelski Koss Kovacek Kozey Krajcik Kris Kub Kuhic Kuhlman Kuhn Kulas Kunde Kunze Kuphal Kutch Kuvalis
Labadie Lang Langworth Larkin Leannon Lebsack Ledner Leffler Legros Lehner Lemke Lesch Leuschke Lind
Lindgren Littel Little Lockman Lowe Lubowitz Lueilwitz Luettgen Macejkovic Maggio Mann Mante Marks Marquardt
Marvin Mayer Mayert Medhurst Mertz Metz Miller Mills Mitchell Moen Mohr Monahan Moore Morar Morissette
Mosciski Mraz Muller Murazik Murphy Murray Nader Nicolas Nienow Nikolaus Nitzsche Nolan Oberbrunner Okuneva
Olson Ondricka Orn Ortiz O’Connell Pacocha Padberg Pagac Parisian Parker Paucek Pfeffer Pollich Pouros
Powlowski Predovic Price Prohaska Prosacco Purdy Quigley Quitzon Rath Raynor Reichel Reichert Reilly Rempel
Renner Reynolds Rice Rippin Ritchie Robel Roberts Rodriguez Rogahn Rohan Rolfson Romaguera Roob Rosenbaum
Rowe Ruecker Runolfsson Runte Russel Rutherford Ryan Sanford Satterfield Sawayn Schaefer Schamberger
Schimmel Schinner Schmeler Schmidt Schmitt Schneider Schoen Schowalter Schroeder Schulist Schultz Schumm
Schuppe Schuster Senger Shanahan Shields Simonis Sipes Skiles Smith Smitham Spencer Spinka Sporer Stamm
Stanton Stark Stehr Steuber Stiedemann Stokes Stoltenberg Streich Stroman Strosin Swaniawski Swift Terry
Thiel Thompson Torp Torphy Towne Toy Trantow Tremblay Tromp Turcotte Turner Ullrich Vandervort Veum Volkman
Von Waelchi Walker Walsh Walter Ward Waters Watsica Weber Wehner Weimann Weissnat Welch West White Wiegand
Wilderman Wilkinson Will Williamson Willms Windler Wintheiser Wisoky Wisozk Wiza Wolf Wolff Wuckert Wunsch
Wyman Yundt Zboncak Zemlak Zieme Zulauf
`;

export const FamilyNamecfg: Record<number, { id: number; familyName: string }> = byId(
  wordsOf(names).map((familyName, place) => ({ id: place + 1, familyName })),
);
