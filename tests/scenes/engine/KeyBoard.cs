/*
 * Draws a keyboard from a table and colours the plate of each key by whether it is held. Created
 * walks through s_rows once, makes a node, plate and label for each entry and remembers the plate
 * with its key in _keys. Frame then only goes through that list and asks RawInput, so a new key
 * needs no more than an entry in the table.
 */
using Scenes.Widgets;

namespace Scenes.Devices;

/// <summary>A keyboard whose keys light up while they are held.</summary>
internal sealed class KeyBoard : Behaviour
{
    /// <summary>
    /// One array per row, from top to bottom, with the keys from left to right. Keys whose codes
    /// follow each other come from Row or Letters.
    /// </summary>
    private static readonly (string Name, KeyCode Key, int Width)[][] s_rows =
    [
        [("Esc", KeyCode.Escape, 60), .. Row(KeyCode.F1, 12, static i => $"F{i + 1}")],
        [("`", KeyCode.Backquote, 42), .. Row(KeyCode.Digit1, 9, static i => $"{i + 1}"), ("0", KeyCode.Digit0, 42),
            ("-", KeyCode.Minus, 42), ("=", KeyCode.Equal, 42), ("←", KeyCode.Backspace, 84)],
        [("Tab", KeyCode.Tab, 64), .. Letters("QWERTYUIOP"), ("[", KeyCode.LeftBracket, 42), ("]", KeyCode.RightBracket, 42), ("\\", KeyCode.Backslash, 62)],
        [("Caps", KeyCode.CapsLock, 76), .. Letters("ASDFGHJKL"), (";", KeyCode.Semicolon, 42), ("'", KeyCode.Quote, 42), ("Return", KeyCode.Return, 96)],
        [("Shift", KeyCode.LeftShift, 98), .. Letters("ZXCVBNM"), (",", KeyCode.Comma, 42), (".", KeyCode.Period, 42),
            ("/", KeyCode.Slash, 42), ("Shift", KeyCode.RightShift, 120)],
        [("Ctrl", KeyCode.LeftControl, 64), ("Alt", KeyCode.LeftAlt, 64), ("", KeyCode.Space, 268), ("Alt", KeyCode.RightAlt, 64),
            ("Ctrl", KeyCode.RightControl, 64),
            ("←", KeyCode.Left, 42), ("↑", KeyCode.Up, 42), ("↓", KeyCode.Down, 42), ("→", KeyCode.Right, 42)],
    ];

    private readonly List<(KeyCode Key, Sprite Plate)> _keys = [];

    protected override void Created()
    {
        for (int row = 0; row < s_rows.Length; row++)
        {
            // The left edge of the next key, while nodes are placed by their middle. Esc is 60
            // wide and sits at 30; the next key starts at 64, and F1 with 42 has its middle at 85.
            float x = 0;
            foreach ((string name, KeyCode key, int width) in s_rows[row])
            {
                Node node = Node.Add(key.ToString(), x + width / 2f, -row * 46);
                _keys.Add((key, node.Sprite("button").At(node.LocalPosition.X, node.LocalPosition.Y, width, 42)));
                // Names of more than one character get the smaller size so that they fit on the
                // plate.
                node.Label(name.Length > 1 ? 13 : 17, 1, name).Colour = SampleLook.Ink;
                x += width + 4;
            }
        }
    }

    protected override void Frame()
    {
        foreach ((KeyCode key, Sprite plate) in _keys)
        {
            plate.Colour = RawInput.Key(key) ? SampleLook.Gold : SampleLook.OnInk;
        }
    }

    /// <summary>
    /// Counts the codes up from the first, so it only suits keys that lie side by side in KeyCode.
    /// </summary>
    private static IEnumerable<(string, KeyCode, int)> Row(KeyCode first, int count, Func<int, string> name) =>
        Enumerable.Range(0, count).Select(i => (name(i), first + i, 42));

    /// <summary>
    /// Takes capitals from A to Z: Q is 16 after A and becomes KeyCode.A + 16. Other characters
    /// would land on a wrong code.
    /// </summary>
    private static IEnumerable<(string, KeyCode, int)> Letters(string letters) =>
        letters.Select(static c => (c.ToString(), KeyCode.A + (c - 'A'), 42));
}
