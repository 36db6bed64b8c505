/** Given names for new players who are men. */
import { byId, wordsOf } from './rows';

/**
 * Some names, such as Casey, Dana, Jamie and Willie, are in the women's list too, so a name alone
 * doesn't tell which table it came from. Nor does an id: 1 is Aaron here and Ada there, so the
 * table has to be known along with the id. Taking a name out closes the gap: without Abel, Adam
 * would fall from 3 to 2, and everyone after him by one.
 */
const names = `
Aaron Abel Adam Adrian Albert Alejandro Alexander Alfonso Alfred Alfredo Allan Alonzo Alton Alvin Amos Andre
Andres Andrew Andy Angelo Antonio Archie Armando Arthur Arturo Aubrey Austin Barry Ben Bennie Benny Bernard
Bert Bill Billy Bob Bobby Brad Bradford Brandon Brian Bruce Byron Calvin Carl Carlos Carlton Cary Casey
Cecil Chad Charles Charlie Chester Chris Clarence Clark Claude Clay Clayton Clifton Clint Clinton Clyde Cody
Colin Corey Cornelius Cory Courtney Curtis Dale Dallas Damon Dana Danny Darnell Darrell Darren Darryl Daryl
Dave David Dean Dennis Derek Devin Dewey Dexter Domingo Dominic Dominick Donald Doug Douglas Duane Dustin
Dwayne Dwight Earnest Eddie Edgar Edmond Edwin Elbert Elias Ellis Elmer Emanuel Emilio Emmett Enrique Eric
Erick Erik Ernest Ernesto Evan Everett Felipe Felix Fernando Floyd Forrest Francis Frank Frankie Franklin
Fred Frederick Gabriel Garrett Garry Gene Geoffrey George Gerald Gerard Gerardo Gilbert Gilberto Glen Glenn
Gordon Grant Greg Gregg Guadalupe Guillermo Gustavo Guy Harry Harvey Hector Herbert Herman Homer Horace
Howard Hubert Hugh Hugo Ian Ignacio Ira Irvin Ivan Jack Jackie Jacob Jaime Jake James Jamie Jared Jason
Javier Jean Jeff Jeffery Jeffrey Jerald Jeremiah Jermaine Jerome Jerry Jessie Jesus Jim Jimmie Joel Joey
Johnathan Johnnie Johnny Jon Jonathan Jonathon Jordan Jorge Jose Josh Joshua Julian Julio Julius Justin Karl
Keith Kelly Kelvin Ken Kenneth Kenny Kent Kerry Kim Kirk Kurt Kyle Lamar Lance Laurence Lawrence Lee Leland
Leo Leon Leonard Leroy Leslie Lester Levi Lewis Lionel Lloyd Lonnie Lorenzo Lowell Lucas Luke Luther Lyle
Lynn Malcolm Marc Marco Marcos Marcus Mario Mark Marlon Marshall Martin Marty Marvin Mathew Matthew Maurice
Max Melvin Michael Micheal Miguel Mike Mitchell Morris Myron Nathaniel Neal Neil Nicholas Nick Nicolas Noah
Norman Oliver Orville Oscar Owen Pat Patrick Paul Pedro Perry Pete Peter Phil Philip Phillip Preston Rafael
Ralph Ramiro Ramon Randall Raul Ray Raymond Reginald Rex Richard Rick Ricky Robert Roberto Roderick Rodney
Rodolfo Rogelio Roland Rolando Roman Ron Roosevelt Roy Rufus Russell Salvador Salvatore Sam Sammy Samuel
Santiago Saul Scott Sean Sergio Seth Shane Shannon Shaun Sheldon Sidney Simon Stephen Steve Steven Stewart
Sylvester Taylor Ted Terence Terrance Terrell Terrence Thomas Tim Timothy Todd Tomas Tommie Tommy Tony Tracy
Travis Trevor Tyrone Vernon Victor Vincent Virgil Wallace Warren Wayne Wendell Wesley Wilbert Wilbur Wilfred
Willard Willie Willis Wilson Woodrow Zachary
`;

/**
 * A new line of the list doesn't start the count again: Andre ends the first line as 16, and
 * Andres begins the second as 17. The size of the table follows from the list, so an upper bound
 * for ids is best taken from the table and not written down elsewhere. The field is Name with a
 * capital, unlike the lower-case name of the item tables.
 */
export const MaleNamecfg: Record<number, { id: number; Name: string }> = byId(
  wordsOf(names).map((Name, place) => ({ id: place + 1, Name })),
);
