using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player has chosen which skills to take over. The client sends all slots, and twice when some are empty and some are not.</summary>
public sealed class TakeOverSkills : IGameRequest
{
    private const int SetSlots = 0;

    public int Id => CL_SUCCESSION_SKILL_COMMAND_NOTIFY;

    public void Answer(ref MessageFields fields, Player player)
    {
        fields.Number("command", SetSlots, SetSlots);
        fields.Number("some are filled", 0, 1);
        var wanted = new int[fields.Number("slots", Succession.Slots, Succession.Slots)];
        for (int i = 0; i < wanted.Length; i++)
        {
            wanted[i] = fields.Number("skill", Succession.Empty);
        }
        fields.Number("person");
        Character me = player.Here;
        int[] slots = me.State<Succession>().SlotsOf(me.Class), offers = [.. Succession.OffersTo(me).Select(static node => node.Id)];
        if (wanted.SequenceEqual(slots) || !Array.TrueForAll(wanted, skill => skill == Succession.Empty || offers.Contains(skill)))
        {
            Succession.Tell(me);
            return;
        }
        wanted.CopyTo(slots, 0);
        me.Strengthen();
        StatusImage.Send(me);
        Succession.Tell(me);
        me.State<Palettes>().PlaceNewSkills(me);
        Fighting.TellSkills(me);
    }
}
