using static Wire.ProtocolIds;

namespace Server;

/// <summary>A gesture or a stamp: a row of "emotes.csv". Every character knows them all.</summary>
/// <param name="Number">The motion of a gesture; the feeling of a stamp.</param>
/// <param name="Line">For the log when it is made at another player; empty for none.</param>
public sealed record Emote(int Id, Words Name, bool IsStamp, int Number, Words Line)
{
    private const int FromEmote = 3;

    public static IReadOnlyList<Emote> All { get; } = Table.Read("emotes", static row =>
        new Emote(row.Number("id"), row.Words("name"), row.Flag("stamp"), row.Number("number"), row.Words("line")));

    public static Emote? Find(int id) => All.FirstOrDefault(emote => emote.Id == id);

    /// <summary>The others see a motion. A player's own client has begun it already.</summary>
    public static void ShowMotion(Being being, int motion)
    {
        foreach (Character other in being.Zone.Characters.Where(one => one != being))
        {
            other.Player!.Send(SV_CHARACTERMOTION_NOTIFY, to => to
                .Byte("group", being.Group)
                .Number("character", being.Id)
                .Number("motion", motion)
                .Short("angle", being.Angle)
                .Byte("flags", 0)
                .Number("sound of a cast", 0)
                .Number("effect", 0)
                .Number("effect scale", 100)
                .Number("sound", 0)
                .Number("source", FromEmote));
        }
    }

    public void Play(Being being)
    {
        if (IsStamp)
        {
            being.Feel(Number);
        }
        else
        {
            ShowMotion(being, Number);
        }
    }
}
