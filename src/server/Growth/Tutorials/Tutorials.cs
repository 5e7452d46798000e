using static Wire.ProtocolIds;

namespace Server;

/// <summary>Tells clients which guided screens a character has been through. Only a world that guides newcomers has any that are not.</summary>
public sealed class Tutorials : IFeature
{
    private const int NotSeen = 0, Finished = 100;

    public static void End(Character me, Tutorial tutorial)
    {
        if (me.State<Seen>().All.Add(tutorial))
        {
            Tell(me);
        }
    }

    public void Entered(Character character) => Tell(character);

    private static void Tell(Character me)
    {
        bool guides = me.Zone.World.GuidesNewcomers;
        Tutorial[] all = Enum.GetValues<Tutorial>();
        me.Player?.Send(SV_CHARACTER_TUTORIAL_STATUS_LIST_NOTIFY, to => to
            .Number("unused", 0)
            .Short("tutorials", all.Length)
            .Each("tutorials", all, (list, one) => list
                .Short("tutorial", (int)one)
                .Byte("state", guides && !me.State<Seen>().All.Contains(one) ? NotSeen : Finished)));
    }

    private sealed class Seen
    {
        public HashSet<Tutorial> All { get; } = [];
    }
}
