/*
 * Tells one client to show the box, through a notice whose text is a list of key=value pairs: the
 * id, group and whole-unit position of the being, then what kinds of goods there are. The goods
 * themselves are not handed over here.
 */
using System.Globalization;
using static Wire.ProtocolIds;

namespace Server;

/// <summary>A box pops up where somebody stood, and what they left jumps out of it.</summary>
internal static class TreasureBurst
{
    private const int Notice = 0x9002;

    public static void Show(Character to, Being where, Goods goods)
    {
        ItemKind[] kinds = [.. goods.Items.Select(static item => item.Kind)];
        // Only the first wearable item is described, by slot and rarity; when there is none, both
        // are sent as 0.
        ItemKind? worn = Array.Find(kinds, static kind => kind.Wear is not null);
        to.Player!.Send(SV_NOTICE_EVENT_NOTIFY, message => message
            .Number("event", Notice)
            .Long("unused", 0)
            .Text16("values", string.Create(CultureInfo.InvariantCulture,
                $"cid={where.Id}&gid={where.Group}&pos_x={(int)where.Position.X}&pos_y={(int)where.Position.Y}&pos_z={(int)where.Position.Z}")
                + $"&i0={Bit(kinds.Any(static kind => kind.Wear is null && kind.Hp + kind.Mp == 0))}"
                + $"&i1_equip={(worn is null ? 0 : worn.Wear!.Slot)}&i1_rank={(worn is null ? 0 : (int)worn.Rarity)}"
                + $"&i2={Bit(goods.Korb > 0)}&i3={Bit(kinds.Any(static kind => kind.Hp + kind.Mp > 0))}"));
    }

    private static int Bit(bool value) => value ? 1 : 0;
}
