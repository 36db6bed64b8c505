/** Given names for new players who are women. */
import { byId, wordsOf } from './rows';

/**
 * Blanks and line breaks part the names alike, and the breaks at both ends give no empty name; a
 * given name of two words would turn into two rows. The place in this list becomes the id, so the
 * order matters: a name put between Ada and Adrienne would take 2, and Adrienne and all after her
 * would move up by one. A name added after Yvonne leaves the other ids as they are. A name written
 * twice would stand under two ids, since rows are told apart by id alone.
 */
const names = `
Ada Adrienne Agnes Alberta Alexandra Alexis Alice Alison Allison Alyssa Amanda Amber Amelia Amy Ana Angel
Angela Angelica Angelina Angie Anita Ann Anna Anne Annette Annie Antoinette Antonia April Arlene Ashley
Audrey Beatrice Belinda Bernadette Bernice Bertha Bessie Bethany Betsy Beverly Billie Bobbie Bonnie Brandi
Brandy Brenda Brittany Brooke Candace Candice Carla Carmen Carol Carole Carolyn Carrie Casey Cassandra
Catherine Cathy Cecelia Cecilia Celia Charlene Chelsea Cheryl Christie Christina Christine Christy Cindy
Claire Clara Claudia Colleen Connie Constance Cora Courtney Cristina Cynthia Daisy Dana Danielle Darla Dawn
Deanna Debbie Deborah Debra Delia Della Delores Denise Desiree Diane Dianna Dianne Dixie Dolores Donna
Doreen Doris Dorothy Ebony Edith Edna Elaine Eleanor Elena Elisa Elizabeth Ella Ellen Eloise Elsa Elsie
Elvira Emily Erica Erika Erin Erma Ernestine Essie Estelle Esther Ethel Eula Eunice Eva Faith Fannie Faye
Flora Florence Frances Francis Freda Gail Geneva Genevieve Georgia Geraldine Gina Ginger Glenda Gloria Grace
Gretchen Guadalupe Gwendolyn Hannah Hattie Hazel Heather Heidi Helen Henrietta Hilda Holly Hope Inez Irene
Iris Irma Isabel Jackie Jacqueline Jacquelyn Jaime Jamie Jan Jana Janet Janice Janie Janis Jasmine Jean
Jeanette Jeannette Jeannie Jenna Jenny Jessie Jill Joan Joann Joanna Joanne Jody Johanna Johnnie Josefina
Josephine Joy Joyce Juana Juanita Judith Judy Julie Kara Karen Kari Karla Kate Kathleen Kathryn Kathy Katie
Katrina Kay Kayla Kelley Kelli Kendra Kerry Kimberly Krista Kristi Kristie Kristin Kristine Kristy Krystal
Latoya Laura Lauren Laurie Laverne Lee Leigh Lela Lena Leona Leslie Leticia Lila Lillian Linda Lindsay
Lindsey Lisa Lois Lola Lora Lorena Lorene Loretta Lori Lorraine Louise Lucia Lucille Lucy Lula Luz Lydia
Lynda Lynette Lynn Lynne Mabel Mable Madeline Mae Maggie Mamie Mandy Marcella Marcia Margaret Margarita
Margie Marguerite Maria Marian Marianne Marie Marilyn Marjorie Marlene Marsha Marta Mary Mattie Maureen
Maxine May Megan Meghan Melanie Melba Melinda Melissa Mercedes Meredith Michele Michelle Mildred Mindy
Minnie Miranda Miriam Misty Molly Mona Monica Monique Muriel Myra Myrtle Nadine Nancy Naomi Natalie Natasha
Nellie Nettie Nichole Nicole Nina Nora Olga Olivia Ollie Opal Ora Pam Pat Patricia Patsy Patti Paula
Paulette Pauline Pearl Peggy Penny Phyllis Priscilla Rachael Rachel Ramona Raquel Regina Rhonda Robin Robyn
Rochelle Rosa Rosalie Rose Rosemarie Rosemary Rosie Roxanne Ruby Ruth Sadie Samantha Sandra Sandy Sara Sarah
Shannon Shari Shawna Sheila Shelia Shelley Shelly Sheri Sherry Sheryl Shirley Sonia Sonja Sonya Sophia
Sophie Stacey Stacy Stella Sue Susan Sylvia Tabitha Tamara Tami Tammy Tanya Tara Tasha Teresa Teri Terry
Thelma Theresa Tiffany Tina Toni Tonya Tracey Traci Tracy Tricia Valerie Vanessa Velma Vera Verna Veronica
Vickie Vicky Victoria Viola Violet Vivian Wanda Wendy Whitney Willie Wilma Winifred Yvette Yvonne
`;

/**
 * Places count from 0 and ids from 1, so Ada is 1 and there is no row 0. The ids run without a gap
 * up to the number of names, so a pick by chance has to draw from 1 to that number, both included.
 * The name stands in femaleName here but in Name in MaleNamecfg, so code that reads both tables
 * has to choose the field along with the table.
 */
export const FemaleNamecfg: Record<number, { id: number; femaleName: string }> = byId(
  wordsOf(names).map((femaleName, place) => ({ id: place + 1, femaleName })),
);
