/** The invitations to a team that can still be followed. */
export function currentInvitations(): unknown[] {
  return [];
}
