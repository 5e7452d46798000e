namespace Server;

/// <summary>Finds who is behind an account.</summary>
internal static class PlayersByAccount
{
    /// <summary>The one in the world, or else the character that played last.</summary>
    /// <returns>Null for an account without characters.</returns>
    public static Being? FindPlayer(this LocalWorld world, string accountId) =>
        ChatRequest.People(world).FirstOrDefault(one => one.AccountId == accountId)
        ?? world.Rosters.FirstOrDefault(roster => roster.AccountId == accountId) switch
        {
            { All: [var first, ..] } roster => roster.All.FirstOrDefault(one => one.Id == roster.Last) ?? first,
            _ => null,
        };
}
