using Wire;

namespace Server;

/// <summary>The file of tables that the client reads when it enters a zone. All zones have the same.</summary>
public static class ZoneData
{
    public const string Id = "ZD000010";

    private const int EffectsSection = 1, ClientEffectsSection = 2;
    private const int ClientEffectTypes = 8, NoEffect = -1;

    public static byte[] Bytes { get; } = Write((EffectsSection, Effects), (ClientEffectsSection, ClientEffects));

    private static byte[] Write(params (int Type, Action<MessageWriter> Fields)[] sections)
    {
        var file = new ByteWriter();
        MessageWriter to = new MessageWriter(file, language: "").Byte("sections", sections.Length);
        foreach ((int type, Action<MessageWriter> fields) in sections)
        {
            var section = new ByteWriter();
            fields(new(section, language: ""));
            byte[] bytes = section.Written.ToArray();
            to.Byte("type", type).Number("size", bytes.Length).Bytes("section", bytes);
        }
        return file.Written.ToArray();
    }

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

    private static void ClientEffects(MessageWriter to) => to
        .Number("count", ClientEffectTypes)
        .Each("types", Enumerable.Range(0, ClientEffectTypes), static (entry, type) => entry
            .Number("effect", Effect.All.FirstOrDefault(effect => effect.ClientTypes.Contains(type))?.Id ?? NoEffect));
}
