using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player takes up another class.</summary>
public sealed class ChangeJob : IGameRequest
{
    private const int Refused = 0, Done = 1;

    public int Id => CL_JOB_CHANGE_COMMAND_NOTIFY;

    public void Answer(ref MessageFields fields, Player player)
    {
        int id = fields.Number("class");
        fields.Number("person");
        Character me = player.Here;
        CharacterClass? job = CharacterClass.All.FirstOrDefault(one => one.Id == id && one.Id != me.Class);
        bool isAllowed = job is not null && !me.IsDead && me.State<Jobs>().CanTakeUp(me, job);
        if (isAllowed)
        {
            me.State<Casting>().Break(me);
            me.State<Jobs>().Change(me, id);
            Succession.Tell(me); // each class has its own
            me.Roster.Changed();
        }
        player.Send(SV_JOB_CHANGE_COMMAND_RESULT, to => to.Number("result", isAllowed ? Done : Refused));
    }
}
