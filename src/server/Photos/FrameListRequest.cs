using static Wire.ProtocolIds;

namespace Server;

/// <summary>Which frames there are for photos: the rows of "frames.csv".</summary>
public sealed class FrameListRequest : IGameRequest
{
    /// <summary>The corners and sides in the order that the client expects; each is also the name of a picture.</summary>
    private static readonly string[] s_places = ["tr", "br", "tl", "bl", "t", "b", "l", "r"];

    private static readonly Frame[] s_frames = Table.Read("frames", static row => new Frame(row.Number("id"), row.Words("name"), row.Text("folder")));

    public int Id => CL_SCREENSHOT_FRAME_DATA_REQUEST;

    public void Answer(ref MessageFields fields, Player player) => player.Send(SV_SCREENSHOT_FRAME_DATA_NOTIFY, static to => to
        .List("frames", s_frames, static (list, frame) =>
        {
            list.Number("id", frame.Id).Text("name", frame.Name).Text("folder", frame.Folder);
            foreach (string _ in (string[])["for a wide screen", "for a high one"])
            {
                foreach (string place in s_places)
                {
                    list.Text("picture", place);
                }
            }
        }));

    private sealed record Frame(int Id, Words Name, string Folder);
}
