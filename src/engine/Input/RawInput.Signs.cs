namespace Engine;

/// <summary>What the keys say on the player's own keyboard; all else knows them by their place.</summary>
public static partial class RawInput
{
    private static readonly string?[] s_signs = new string?[(int)KeyCode.Mouse0];

    /// <summary>Another number whenever a key has got another sign: players change their layout while the game runs.</summary>
    public static int SignChanges { get; private set; }

    /// <returns>In capitals. A key that writes nothing by itself has the name of its place.</returns>
    public static string SignOf(KeyCode place) => s_signs[(int)place] ??= UsualSignOf(place);

    private static string UsualSignOf(KeyCode place) => CharacterOf(place) is > ' ' and var c ? char.ToUpperInvariant(c).ToString() : $"{place}";

    private static void ApplySign(in InputEvent e)
    {
        var place = (KeyCode)e.Code;
        string sign = e.Text.Length > 0 ? e.Text : UsualSignOf(place);
        if (SignOf(place) != sign)
        {
            s_signs[e.Code] = sign;
            SignChanges++;
        }
    }
}
