namespace util;

/// <summary>Texts for the player. The table holds them in the player's language.</summary>
public static partial class Util
{
    /// <returns>An empty text when there is no such message.</returns>
    public static string getGameMessage(int index) => TextTable?.GetGameMessageBufferFromIndex(index) ?? "";

    /// <param name="def">For a label that is missing, and while there is no table.</param>
    public static string getGameMessageFromLabel(string label, string? def = "") => TextTable?.GetGameMessageBufferFromLabel(label, def) ?? def ?? "";

    public static bool isEnableGameMessage() => TextTable is not null;
}
