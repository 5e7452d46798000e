/*
 * Remembers the list last sent and sends a whole new one only when it differs. Fighting calls
 * TellChanges in each step, and Forget when the character enters a zone.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The monsters that are after a character, as its client last heard of them.</summary>
[NotKept]
public sealed class HateList
{
    private const int FullStrength = 100;

    private Monster[] _told = [];

    /// <summary>Nothing is after the character.</summary>
    public bool IsEmpty => _told.Length == 0;

    internal void Forget() => _told = [];

    internal void TellChanges(Character me)
    {
        // A beast that hates the character but has another target is left out.
        Monster[] now = [.. me.Zone.All.OfType<Monster>().Where(beast => !beast.IsDead && beast.Target == me)];
        // Compares the beasts and their order, not where they stand: one that only moves causes no
        // message. When the last one gives up, the empty list is sent once.
        if (now.SequenceEqual(_told))
        {
            return;
        }
        _told = now;
        me.Player!.Send(SV_MY_HATE_LIST_NOTIFY, to => to
            .Short("monsters", now.Length)
            .Each("monsters", now, static (list, beast) => list
                .Number("id", beast.Id)
                .Byte("group", beast.Group)
                .Text8("name", beast.Name)
                .Short("level", beast.Level)
                .Byte("flag", 0)
                .Number("x", (int)beast.Position.X)
                .Number("y", (int)beast.Position.Y)
                .Number("z", (int)beast.Position.Z)
                .Byte("strength", FullStrength)
                .Text8("reserved", "")));
    }
}
