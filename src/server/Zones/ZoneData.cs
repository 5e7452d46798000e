/*
 * Writes the client's tables once for each language, in a static initializer, and keeps the bytes
 * for later requests. Write sets the sections one after another, each as type, size and body. In
 * turns the Japanese id into that of the wanted language, and Find then gives the bytes for it.
 */
using Wire;

namespace Server;

/// <summary>The file of tables that the client reads when it enters a zone. All zones have the same, and each language has one.</summary>
public static class ZoneData
{
    /// <summary>
    /// In replaces just the Japanese id, so that is the one to name where the language is still
    /// open; the English id stays English for everyone.
    /// </summary>
    private const string Japanese = "ZD000010", English = "ZD000011", Chinese = "ZD000012";

    private const int BookSection = 0, EffectsSection = 1, ClientEffectsSection = 2;
    private const int ClientEffectTypes = 8, NoEffect = -1;

    private static readonly Dictionary<string, byte[]> s_files = new() { [Japanese] = Write("ja"), [English] = Write("en"), [Chinese] = Write("zh-tw") };

    /// <returns>Null for another file.</returns>
    public static byte[]? Find(string id) => s_files.GetValueOrDefault(id);

    /// <returns>The id of the file for a language; that of any other file as it is.</returns>
    public static string In(string language, string id) => id != Japanese ? id : language switch { "ja" => Japanese, "zh-tw" => Chinese, _ => English };

    private static byte[] Write(string language)
    {
        (int, Action<MessageWriter>)[] sections = [(BookSection, BookPage.WriteTexts), (EffectsSection, Effects), (ClientEffectsSection, ClientEffects)];
        var file = new ByteWriter();
        MessageWriter to = new MessageWriter(file, language).Byte("sections", sections.Length);
        foreach ((int type, Action<MessageWriter> fields) in sections)
        {
            // Each section is written to a buffer of its own, because its size stands before its
            // bytes and is known only once the fields are written.
            var section = new ByteWriter();
            fields(new(section, language));
            byte[] bytes = section.Written.ToArray();
            to.Byte("type", type).Number("size", bytes.Length).Bytes("section", bytes);
        }
        return file.Written.ToArray();
    }

    /// <summary>
    /// Each effect gets exactly one model, which has the same id as the effect.
    /// </summary>
    private static void Effects(MessageWriter to) => to
        .Number("count", Effect.All.Length)
        .Each("effects", Effect.All, static (entry, effect) => entry
            .Number("effect", effect.Id)
            .Byte("models", 1)
            .Number("model", effect.Id)
            .Number("face", 0)
            .Number("animation", 0)
            .Number("start time", 0)
            .Flag("loops", effect.Loops));

    /// <summary>
    /// Writes one entry for each type from 0 to 7, in order: the id of the first effect that lists
    /// the type, or -1. A type without an effect still needs its entry, or the count would not
    /// match.
    /// </summary>
    private static void ClientEffects(MessageWriter to) => to
        .Number("count", ClientEffectTypes)
        .Each("types", Enumerable.Range(0, ClientEffectTypes), static (entry, type) => entry
            .Number("effect", Effect.All.FirstOrDefault(effect => effect.ClientTypes.Contains(type))?.Id ?? NoEffect));
}
