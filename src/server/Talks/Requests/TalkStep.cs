/*
 * Carries out the talk commands that change something on the server: a warp within the zone,
 * travel to another zone, or a quest. The client sends only the event; where to go or which quest
 * comes from the command in TalkBook.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>A talk has come to a command that moves the character or starts a quest.</summary>
public sealed class TalkStep : IGameRequest
{
    private const int Cell = 200;

    public int Id => CL_NPC_ACTION_EXE;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        fields.Number("character", me.Id, me.Id);
        fields.Number("villager", 0);
        switch (TalkBook.OfWorld.Find(fields.Number("event")))
        {
            case { Kind: TalkCommand.Warp, Numbers: [int x, int z, int angle] }:
                // Cells count from 1 and the character lands in the middle: x = 3 gives 3 * 200 -
                // 100 = 500, halfway between 400 and 600.
                me.JumpTo(new(new(x * Cell - Cell / 2, 0, z * Cell - Cell / 2), angle));
                break;
            // A key that no zone has fails the guard and ends in the default case, which throws.
            case { Kind: TalkCommand.Travel, Argument: string key } when player.World.Zones.FirstOrDefault(zone => zone.Key == key) is { } zone:
                me.TravelTo(zone, zone.Start);
                break;
            case { Kind: TalkCommand.Quest, Numbers: [int quest, ..] }:
                // The talk that the script returns is dropped here.
                TalkScripts.Find("quest")?.Run(me, [$"{quest}"]);
                break;
            default:
                throw Fields.Bad("event");
        }
    }
}
