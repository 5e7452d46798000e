namespace Widgets;

/// <summary>A font file. Labels may point to a reference font, whose <see cref="Replacement"/> follows the language.</summary>
public sealed class Font : EngineObject
{
    /// <summary>Used by labels that name no font.</summary>
    public static Font? Default { get; set; }

    /// <param name="file">TrueType or OpenType.</param>
    public Font(string name, byte[] file) => NotBuilt.Yet();

    public Font? Replacement { get; set; }

    /// <summary>Asked in order for characters that this font lacks.</summary>
    public List<Font> Fallbacks { get; } = [];
}
