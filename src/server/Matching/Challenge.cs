namespace Server;

/// <summary>Something that players can sign up for to be matched.</summary>
/// <param name="Zone">The key of the zone where it is met.</param>
/// <param name="Map">The picture that stands for it.</param>
/// <param name="Aim">What must be beaten there.</param>
public sealed record Challenge(int Id, Words Name, int Level, string Zone, int Map, Aim Aim, Words Text, bool IsOpen) : IEntry<Challenge, int>
{
    public static IReadOnlyList<Challenge> All { get; } = Table.Read("challenges", static row => new Challenge(row.Number("id"), row.Words("name"), row.Number("level"),
        row.Text("zone"), row.Number("map"), new(AimKind.Hunt, row.Text("monster"), Item: null, row.Number("count")), row.Words("text"), row.Flag("open")));
}
