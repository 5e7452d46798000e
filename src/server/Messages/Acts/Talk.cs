using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player talks to somebody who lives here. The answer is a little script for the client.</summary>
public sealed class Talk : IGameRequest
{
    /// <summary>Commands of the script.</summary>
    private const int Speak = 1001, End = 10000;

    public int Id => CL_NPC_ACTION_SELSTART;

    public void Answer(ref MessageFields fields, Player player)
    {
        fields.Number("character", player.Here.Id, player.Here.Id);
        int id = fields.Number("villager", 1);
        fields.Number("event");
        Villager villager = player.World.Meadow.Find(Being.People, id) as Villager ?? throw Fields.Bad("villager");
        player.Send(SV_NPC_ACTION_RESULT, to =>
        {
            to.I32(player.Here.Id).I32(id).U8(0).I32(2);
            to.I32(Speak).I32(villager.Event).I32(villager.Lines.Count);
            foreach (Words line in villager.Lines)
            {
                to.Text32(line.In(player.Language));
            }
            to.I32(0).I32(0);
            to.I32(End).I32(villager.Event + 1).I32(0).I32(0).I32(0);
            to.I32(villager.Event);
        });
    }

    /// <summary>With whom one can talk.</summary>
    internal static void SendList(Player player)
    {
        Villager[] all = [.. player.World.Meadow.All.OfType<Villager>()];
        player.Send(SV_NPC_EVENTLIST_NOTIFY, to =>
        {
            to.I32(player.Here.Id).I32(all.Length);
            foreach (Villager one in all)
            {
                to.I32(one.Id).I32(one.Event).I32(0).Text32("");
            }
        });
    }
}
