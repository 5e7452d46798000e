using System.Security.Cryptography;
using System.Text;

namespace Server;

/// <summary>How the platform names the account behind a player. Made-up players have accounts too.</summary>
public static class PlatformIds
{
    private const int Length = 16;

    extension(Being being)
    {
        /// <summary>Only the servers and the clients know it. Lists of accounts go by it.</summary>
        public string PlatformAccount => AccountOf(being.PlatformView);

        /// <summary>The name of the account that all players see.</summary>
        public string PlatformView => being switch
        {
            Character character => character.Roster.Account,
            Traveller => $"{being.Name.En}{being.Id}",
            _ => "",
        };
    }

    public static string AccountOf(string view) =>
        view.Length == 0 ? "" : Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes("platform " + view)))[..Length];

    /// <summary>The player behind an account: in the world, or the character that played last.</summary>
    /// <returns>Null for an account without characters.</returns>
    public static Being? FindPlayer(this LocalWorld world, string platformAccount) =>
        ChatRequest.People(world).FirstOrDefault(one => one.PlatformAccount == platformAccount)
        ?? world.Rosters.FirstOrDefault(roster => AccountOf(roster.Account) == platformAccount) switch
        {
            { All: [var first, ..] } roster => roster.All.FirstOrDefault(one => one.Id == roster.Last) ?? first,
            _ => null,
        };
}
