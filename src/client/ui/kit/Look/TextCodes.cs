using System.Buffers.Binary;

namespace Kit;

/// <summary>Marks pieces of a text with a meaning. Labels give each the colour that can be read on their ground.</summary>
public static class TextCodes
{
    /// <summary>Takes its room, but cannot be seen. "[-]" ends it, as it ends every colour.</summary>
    public const string Unseen = "[00000000]";

    /// <summary>For a label.</summary>
    public static string Mark(this Tone tone, string text) => $"[{CodeOf(tone)}]{text}[-]";

    /// <summary>For a message with the marks "@n" and "@p", which its dialog turns into those of a label.</summary>
    public static string MarkInMessage(this Tone tone, string text) => $"@c{CodeOf(tone)}{text}@cdefault";

    /// <summary>As RRGGBBAA, which labels and web pages read.</summary>
    public static string Hex(this Colour colour) => $"{BinaryPrimitives.ReverseEndianness(colour.ToRgba32()):X8}";

    /// <summary>Texts of the game and of servers mark gain, loss and headings with colours. Null for one without a meaning.</summary>
    public static Tone? ToneOf(Colour code) => (BinaryPrimitives.ReverseEndianness(code.ToRgba32()) >> 8) switch
    {
        0xFF3838 or 0xFF0000 or 0xFF7D18 => Tone.Bad,
        0x96E31D or 0x93DE1D or 0x40FF40 or 0x00FF00 => Tone.Good,
        0xFFD288 or 0xE5BE71 or 0xFF8000 or 0xFF8040 or 0xFFFF00 => Tone.Title,
        0xC0C0C0 => Tone.Second,
        0x808080 => Tone.Disabled,
        0xFFFFFF => Tone.Main,
        _ => null,
    };

    private static string CodeOf(Tone tone) => tone switch
    {
        Tone.Bad => "FF3838",
        Tone.Good => "96E31D",
        Tone.Title => "FFD288",
        Tone.Second => "C0C0C0",
        Tone.Disabled => "808080",
        _ => "FFFFFF",
    };
}
