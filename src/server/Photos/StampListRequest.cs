/*
 * Answers the client's request with all rows of the stamp table, each as id, name and file;
 * nothing is read from the request's fields.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>Which stamps there are for photos: the rows of "stamps.csv".</summary>
public sealed class StampListRequest : IGameRequest
{
    /// <summary>
    /// Read once, when the type is initialised, so a change to the table shows only after a
    /// restart.
    /// </summary>
    private static readonly Stamp[] s_stamps = Table.Read("stamps", static row => new Stamp(row.Number("id"), row.Words("name"), row.Text("file")));

    public int Id => CL_SCREENSHOT_STAMP_DATA_REQUEST;

    public void Answer(ref MessageFields fields, Player player) => player.Send(SV_SCREENSHOT_STAMP_DATA_NOTIFY, static to => to
        .List("stamps", s_stamps, static (list, stamp) => list
            .Number("id", stamp.Id)
            .Text("name", stamp.Name)
            .Text("file", stamp.File)));

    private sealed record Stamp(int Id, Words Name, string File);
}
