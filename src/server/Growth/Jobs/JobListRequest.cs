using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player looks at the classes.</summary>
public sealed class JobListRequest : IGameRequest
{
    public int Id => CL_JOB_CHANGE_LIST_REQUEST4;

    public void Answer(ref MessageFields fields, Player player) => player.Send(SV_JOB_CHANGE_LIST_RESULT4, to => to
        .Number("unused", 0)
        .List("classes", CharacterClass.All, (entry, job) => entry.Block("class", block => Write(block, player.Here, job))));

    private static void Write(MessageWriter to, Character me, CharacterClass job)
    {
        int level = Math.Max(me.State<Jobs>().LevelOf(me, job.Id), 1);
        to.Number("class", job.Id)
            .TextZ("name", job.Name)
            .Number("level", level)
            .Number("experience of the next level", me.Exp + me.ExpLeft)
            .Number("experience", me.Exp)
            .Number("skill rank", level)
            .Number("unused", 0)
            .Number("unused", 0)
            .Byte("hidden", 0)
            .TextZ("about", job.About)
            .TextZ("details", job.Details)
            .Flag("may be taken", me.State<Jobs>().CanTakeUp(me, job))
            .Long("price", 0)
            .Byte("needed items", 0);
    }
}
