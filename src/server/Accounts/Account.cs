namespace Server;

/// <summary>A player. Who comes back after a restart of the world gets the same one again, because all ids follow from the first.</summary>
/// <param name="ConnectId">Its name at the portal.</param>
/// <param name="GuestId">What the client keeps to sign in without a login; empty for those who log in.</param>
public sealed record Account(string ConnectId, string GuestId)
{
    public bool IsGuest => GuestId.Length > 0;
}
