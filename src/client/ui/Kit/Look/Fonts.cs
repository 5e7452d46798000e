/*
 * Loads each weight when it is first asked for and keeps it; a load that gives null is tried again
 * at the next access.
 */
namespace Kit;

/// <summary>The one family of the interface, in three weights.</summary>
public static class Fonts
{
    private static Font? s_medium, s_bold, s_black;

    public static Font? Medium => s_medium ??= BuiltIn.Load<Font>("fonts/ZenMaruGothic_500Medium");

    public static Font? Bold => s_bold ??= BuiltIn.Load<Font>("fonts/ZenMaruGothic_700Bold");

    public static Font? Black => s_black ??= BuiltIn.Load<Font>("fonts/ZenMaruGothic_900Black");

    /// <summary>
    /// 800 gives Bold, 699 gives Medium.
    /// </summary>
    public static Font? Of(int weight) => weight >= 900 ? Black : weight >= 700 ? Bold : Medium;
}
