using System.Text.RegularExpressions;

namespace yxMobile;

/// <summary>
/// What buttons and keys are called in texts: "&lt;BTN_A&gt;" and the like stand for a pad's buttons, "&lt;KEY_W&gt;" for the key in that
/// place of a US keyboard.
/// </summary>
public partial class GPadBtnBadge
{
    private static readonly string[] s_markers =
        ["A", "B", "X", "Y", "MENU", "CHAT_OPEN", "NORTH", "EAST", "SOUTH", "WEST", "TAB", "L1", "L2", "R1", "R2"];

    private static readonly string[] s_shapes = ["○", "×", "△", "□", "OPTIONS", "R3", "△", "○", "×", "□", "L2", "L1", "L2", "R1", "R2"];

    private static readonly Dictionary<string, StringReplaceInfo> ms_stringReplaceMap = new()
    {
        [CONTROLLER_TYPE_NAME_NSWITCH] = new([Choice("A", "B"), Choice("B", "A")],
            ["A", "B", "X", "Y", "-", "+", "X", "A", "B", "Y", "ZL", "L", "ZL", "R", "ZR"]),
        [CONTROLLER_TYPE_NAME_DUALSHOCK4] = new([Choice("○", "×"), Choice("×", "○")], s_shapes),
        [CONTROLLER_TYPE_NAME_DUALSENSE] = new([Choice("×", "○")], s_shapes),
        [CONTROLLER_TYPE_NAME_XBOX] = new([Choice("A", "B")], ["B", "A", "Y", "X", "Menu", "R3", "Y", "B", "A", "X", "LT", "LB", "LT", "RB", "RT"]),
    };

    public static StringReplaceInfo? GetStringReplaceInfo(string name) => ms_stringReplaceMap.GetValueOrDefault(name);

    /// <returns>Without a pad its buttons stay as they are.</returns>
    public static string ReplaceString(string text)
    {
        text = KeyMarker().Replace(text, static marker =>
            Enum.TryParse(marker.Groups[1].ValueSpan, ignoreCase: true, out KeyCode place) ? RawInput.SignOf(place) : marker.Value);
        string name = GetControllerName();
        if (GetStringReplaceInfo(name) is not { } words)
        {
            return text;
        }
        int variant = IsGlobal && IsControllerExchangeSelectKey(name) && words.m_replaceFlipList.Length > 1 ? 1 : 0;
        foreach (StringReplaceData pair in words.m_replaceFlipList[variant])
        {
            text = text.Replace(pair.key, pair.value, StringComparison.Ordinal);
        }
        foreach (StringReplaceData pair in words.m_replaceList)
        {
            text = text.Replace(pair.key, pair.value, StringComparison.Ordinal);
        }
        return text;
    }

    [GeneratedRegex("<KEY_([A-Z]+)>")]
    private static partial Regex KeyMarker();

    private static StringReplaceData[] Choice(string select, string clear) => [new("<BTN_SELECT>", select), new("<BTN_CLEAR>", clear)];

    public readonly record struct StringReplaceData(string key, string value);

    /// <summary>The words of one pad.</summary>
    /// <param name="replaceFlipList">Confirm and cancel: in Japan, and elsewhere when that differs.</param>
    /// <param name="words">For each marker in its order.</param>
    public sealed class StringReplaceInfo(StringReplaceData[][] replaceFlipList, string[] words)
    {
        public readonly StringReplaceData[][] m_replaceFlipList = replaceFlipList;
        public readonly StringReplaceData[] m_replaceList = [.. s_markers.Zip(words, static (marker, word) => new StringReplaceData($"<BTN_{marker}>", word))];
    }
}
