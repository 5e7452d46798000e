using System.Buffers;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Server;

/// <summary>
/// All that outlives a start of the world, as it was in one moment: the parts of its owners, each as JSON. An owner is a character, an account, a
/// feature, or the world itself.
/// </summary>
internal sealed class Snapshot
{
    private const string World = "world";

    private static readonly JsonWriterOptions s_options = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, SkipValidation = true };

    /// <summary>Null for what could not be written.</summary>
    public Dictionary<(string Owner, string Name), byte[]?> Parts { get; } = [];

    /// <summary>What could not be written or read, and why. The rest is there.</summary>
    public List<string> Missed { get; } = [];

    /// <summary>Hold the world's gate.</summary>
    public static Snapshot Of(LocalWorld world)
    {
        var snapshot = new Snapshot();
        var bytes = new ArrayBufferWriter<byte>(1 << 14);
        foreach ((string name, object owner) in OwnersIn(world))
        {
            foreach ((string part, Type type, object? value) in ObjectForm.OfOwner(owner).PartsOf(owner))
            {
                try
                {
                    using (var json = new Utf8JsonWriter(bytes, s_options))
                    {
                        Form.Of(type).Write(json, value);
                    }
                    snapshot.Parts.Add((name, part), bytes.WrittenSpan.ToArray());
                }
                catch (Exception e) // a feature's mistake costs its own part alone
                {
                    snapshot.Parts.Add((name, part), null);
                    snapshot.Missed.Add($"{part}: {e.Message}");
                }
                bytes.ResetWrittenCount();
            }
        }
        return snapshot;
    }

    /// <summary>Puts everything into a world that has just been made.</summary>
    public void Restore(LocalWorld world)
    {
        var restored = new Restored(world, Missed.Add);
        foreach (string name in Parts.Keys.Select(static part => part.Owner).Distinct())
        {
            restored.Make(name);
        }
        Dictionary<string, object> owners = OwnersIn(world).ToDictionary(static owner => owner.Name, static owner => owner.Owner);
        foreach (((string name, string part), byte[]? value) in Parts)
        {
            if ((restored.Find(name) ?? owners.GetValueOrDefault(name)) is { } owner)
            {
                try
                {
                    using var json = JsonDocument.Parse(value);
                    ObjectForm.OfOwner(owner).Fill(owner, part, json.RootElement, restored);
                }
                catch (JsonException e)
                {
                    Missed.Add($"{part}: {e.Message}");
                }
            }
            else
            {
                Missed.Add($"{name} is gone");
            }
        }
        world.Add(restored.Rosters);
    }

    private static IEnumerable<(string Name, object Owner)> OwnersIn(LocalWorld world) =>
    [
        (World, world),
        .. world.Features.Select(static feature => (feature.GetType().Name, (object)feature)),
        .. world.Rosters.Select(static roster => (Restored.NameOf(roster), (object)roster)),
        .. world.Rosters.SelectMany(static roster => roster.All).Select(static one => (Restored.NameOf(one), (object)one)),
    ];
}
