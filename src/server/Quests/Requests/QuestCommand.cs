using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player gives a quest up, warps for it, or asks for those that are done.</summary>
public sealed class QuestCommand : IGameRequest
{
    private const int GiveUp = 1, Done = 2, Warp = 3, ToGiver = 1;

    public int Id => CL_QUEST_COMMAND_NOTIFY;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        int command = fields.Number("command", GiveUp, Warp), id = fields.Number("quest"), way = fields.Number("way", 0, 2);
        if (command == Done)
        {
            QuestNews.SendDone(me);
            return;
        }
        Quest quest = Quest.Find(id);
        bool works = command == GiveUp ? Quests.GiveUp(me, quest)
            : !me.IsDead && (way == ToGiver
                ? quest.HasWayThere && Quests.CanTake(me, quest) && Go(me, quest.Giver)
                : quest.HasWayBack && Quests.IsMet(me, quest) && Go(me, quest.Reporter));
        player.Send(SV_QUEST_COMMAND_RESULT, to => to.Flag32("works", works).Number("command", command));
    }

    /// <summary>In front of the person, looking at them.</summary>
    private static bool Go(Character me, string person)
    {
        const float distance = 60;
        if (me.Zone.World.Zones.SelectMany(static zone => zone.All).OfType<Villager>().FirstOrDefault(one => one.Key == person) is not { } villager)
        {
            return false;
        }
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(villager.Angle));
        Place place = new(villager.Position + new System.Numerics.Vector3(sin, 0, cos) * distance, villager.Angle + 180);
        if (villager.Zone == me.Zone)
        {
            me.JumpTo(place);
        }
        else
        {
            me.TravelTo(villager.Zone, place);
        }
        return true;
    }
}
