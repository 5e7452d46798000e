/*
 * Reports a target's state to a game master: who hates it, its health, its own target, and where
 * it stands and goes. Answer finds the target, Write lays out the whole message, and WriteTarget
 * and WritePlace fill the parts inside it. Values that are not known here go out as fixed numbers,
 * so the layout stays the same.
 */
using System.Numerics;
using static Wire.ProtocolIds;

namespace Server;

/// <summary>A developer's client asks once a second for all that is known of its target.</summary>
public sealed class TargetInfoRequest : IGameRequest
{
    private const int Thousandths = 1000, UsualBonus = 100;

    public int Id => CL_GM_TARGET_INFO_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        int group = fields.Number("group", 0, Being.People), id = fields.Number("id", 0);
        // Others get no reply at all.
        if (me.IsGameMaster)
        {
            // An id of 0 means no target and is not searched for. The message is still sent then,
            // with zeros and an empty target block.
            Being? target = id == 0 ? null : me.Zone.Find(group, id);
            player.Send(SV_GM_TARGET_INFO_NOTIFY, to => Write(to, target));
        }
    }

    private static void Write(MessageWriter to, Being? target)
    {
        // Only a monster has a hate list here, so the cast to Monster below runs only when the
        // target is one: for others the array is empty.
        Being[] haters = target is Monster beast ? [.. beast.Zone.All.Where(beast.Hate.Has)] : [];
        to.Byte("reserved", 0)
            .Number("group", target?.Group ?? 0)
            .Number("id", target?.Id ?? 0)
            .Block("target", block => WriteTarget(block, target))
            .Number("hate number", haters.Length)
            .Byte("hated", haters.Length)
            .Each("hated", haters, (list, hated) => list.Block("hated", entry => entry
                .Number("group", hated.Group)
                .Number("id", hated.Id)
                .Number("hate", ((Monster)target!).Hate.Of(hated))
                .TextZ("name", hated.Name)))
            .Number("contributions", 0)
            .Block("drops", static drops => drops.Long("ore rate", 0).Number("bonus", UsualBonus))
            .Number("damages", 0);
    }

    private static void WriteTarget(MessageWriter to, Being? target)
    {
        // Leaves the block without content; the block itself is still written by the caller.
        if (target is null)
        {
            return;
        }
        // Only characters have mp to tell; for other beings both numbers are 0.
        to.TextZ("name", target.Name)
            .Number("level", target.Level)
            .Long("hp", target.Hp)
            .Long("most hp", target.MostHp)
            .Number("mp", (target as Character)?.Mp ?? 0)
            .Number("most mp", (target as Character)?.MostMp ?? 0)
            .Number("its target's group", target.Target?.Group ?? 0)
            .Number("its target", target.Target?.Id ?? 0)
            .TextZ("its target's name", target.Target?.Name ?? "");
        // Three places go out in this order: the position, then the goal twice.
        WritePlace(to, target.Position);
        WritePlace(to, target.Goal);
        WritePlace(to, target.Goal);
        to.Flag("has a goal", target.Goal != target.Position)
            .Flag("walks", target.Goal != target.Position)
            .Flag("used", false)
            .Number("angle", target.Angle)
            .Number("reserved", 0);
    }

    /// <summary>
    /// Coordinates are sent as whole thousandths, and the cast cuts off the rest: 1.2345 becomes
    /// 1234.
    /// </summary>
    private static void WritePlace(MessageWriter to, Vector3 place) => to
        .Number("x", (int)(place.X * Thousandths))
        .Number("y", (int)(place.Y * Thousandths))
        .Number("z", (int)(place.Z * Thousandths))
        .Number("column", 0)
        .Number("row", 0)
        .Flag("moves", false);
}
