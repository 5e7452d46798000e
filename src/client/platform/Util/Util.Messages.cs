namespace util;

/// <summary>Texts for the player. The table holds them in the player's language.</summary>
public static partial class Util
{
    /// <returns>An empty text when there is no such message.</returns>
    public static string getGameMessage(int index) => Table?.GetGameMessageBufferFromIndex(index) ?? "";

    /// <param name="def">For a label that is missing, and while there is no table.</param>
    public static string getGameMessageFromLabel(string label, string? def = "") => Table?.GetGameMessageBufferFromLabel(label, def) ?? def ?? "";

    public static bool isEnableGameMessage() => Table is not null;

    /// <summary>Null before the game has loaded it.</summary>
    private static CGameMessageData? Table => Services.Find<CGameMessageData>(INSTANCEID.GAME_MESSAGE_DATA);
}
