using static Wire.ProtocolIds;

namespace Server;

/// <summary>Something that the client can show on a being: a row of effects.csv.</summary>
/// <param name="ClientTypes">For which of its own occasions the client starts it.</param>
/// <param name="Sound">0 for none.</param>
public sealed record Effect(int Id, string Key, bool Loops, int[] ClientTypes, int Sound)
{
    /// <summary>No option of the player hides it.</summary>
    private const int Always = 0;

    public static Effect[] All { get; } = [.. Table.Read("effects", static row => new Effect(
        row.Number("id"), row.Text("key"), row.Flag("loops"), row.Numbers("client types"), row.Number("sound"))).OrderBy(static effect => effect.Id)];

    public static Effect Of(string key) => All.Single(effect => effect.Key == key);

    /// <summary>For all in the zone.</summary>
    /// <param name="waits">Until the being is there, and until its player has ended a talk.</param>
    public void ShowOn(Being being, bool waits = false) => being.Zone.Tell(SV_COMMON_EFFECTS_NOTIFY, to => to
        .Number("effect", Id)
        .Number("scale", 100)
        .Number("target group", being.Group)
        .Number("target", being.Id)
        .Number("type", Always)
        .Number("user group", being.Group)
        .Number("user", being.Id)
        .Flag("waits", waits)
        .Number("sound", Sound));
}
