/*
 * Tells a player once when a fellow party member takes on another living monster than the player's
 * own target. Step pairs each character of the world with the members of its party, and Tell
 * compares the member's present foe with the one that Told remembers for that player. A notice
 * goes out only on a change, so a long fight gives one line.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>Tells players whom their companions fight: a press on a companion's gauge then chooses the same monster.</summary>
public sealed class CompanionFights : IFeature
{
    private const int FightBegins = 4;

    public void Step(LocalWorld world, float seconds)
    {
        foreach (Character me in world.Characters)
        {
            foreach (Being companion in Party.Of(me)?.Members ?? [])
            {
                Tell(me, companion);
            }
        }
    }

    private static void Tell(Character me, Being companion)
    {
        bool fights = companion.Zone == me.Zone && companion is not Character { Fights: false }; // a player may only look at the monster
        Monster? foe = fights && companion.Target is Monster { IsDead: false } beast ? beast : null;
        Dictionary<Being, Being?> told = me.State<Told>().Foes;
        // A companion with no entry counts as null, so one who has not fought yet stops here.
        if (told.GetValueOrDefault(companion) == foe)
        {
            return;
        }
        // Stored before the test below, also when it is null or not announced: once a fight has
        // ended, the same monster can be announced again.
        told[companion] = foe;
        if (foe is not null && foe != me.Target && companion != me)
        {
            me.Player!.Send(SV_INSTRUCTION_INFO_NOTIFY, to => to
                .Number("kind", FightBegins)
                .Text("line", new(
                    $"{companion.Name.Ja}が{foe.Name.Ja}と戦いはじめた。",
                    $"{companion.Name.En} has taken on a {foe.Name.En}.",
                    $"{companion.Name.Tw}開始和{foe.Name.Tw}戰鬥。"))
                .Text("values", $"characterId={companion.Id}&targetId={foe.Id}"));
        }
    }

    [NotKept]
    private sealed class Told
    {
        public Dictionary<Being, Being?> Foes { get; } = [];
    }
}
