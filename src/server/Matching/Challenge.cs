namespace Server;

/// <summary>Something that players can sign up for to be matched.</summary>
/// <param name="Zone">The key of the zone where it is met.</param>
/// <param name="Map">The picture that stands for it.</param>
public sealed record Challenge(int Id, Words Name, int Level, string Zone, int Map, Words Text, bool IsOpen)
{
    public static Challenge[] All { get; } = Table.Read("challenges", static row => new Challenge(row.Number("id"), row.Words("name"), row.Number("level"),
        row.Text("zone"), row.Number("map"), row.Words("text"), row.Flag("open")));
}
