namespace Server;

/// <summary>A screen in a zone that plays a film: a row of "boards.csv".</summary>
/// <param name="Film">One of <see cref="FilmFile"/>.</param>
/// <param name="Link">Where its ad leads, on this server.</param>
/// <param name="Kind">What the ad is.</param>
public sealed record VideoBoard(int Id, string Zone, string Film, int Range, int Volume, int FullUntil, int SilentFrom, int Music, string Link,
    Words Kind, Words Button)
{
    public static IReadOnlyList<VideoBoard> All { get; } = Table.Read("boards", static row => new VideoBoard(row.Number("id"), row.Text("zone"),
        row.Text("film"), row.Number("range"), row.Number("volume"), row.Number("full"), row.Number("silent"), row.Number("music"), row.Text("link"),
        row.Words("kind"), row.Words("button")));
}
