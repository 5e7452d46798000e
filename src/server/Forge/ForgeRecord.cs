/*
 * Passes on a change that forging made to an item, and writes extra values into messages. The
 * request handlers and the forging command call TellForged once the new state is set, since it
 * reports the item as it then stands. The writers share WriteValue and differ only in the id.
 */
namespace Server;

/// <summary>What clients hear of a forged item.</summary>
public static class ForgeRecord
{
    /// <summary>Its new state, and that of whoever wears it.</summary>
    public static void TellForged(this Character me, Item item)
    {
        Wardrobe wardrobe = me.State<Wardrobe>();
        wardrobe.TellChanged(me, item);
        // Other items do not touch the character's own values, so the status is left alone for
        // them.
        if (item.IsWorn || wardrobe.Counting(me).Contains(item))
        {
            me.Strengthen();
            StatusImage.Send(me);
        }
    }

    /// <summary>
    /// Without the id; the two below put it before or after the shared fields, as their messages
    /// want it.
    /// </summary>
    internal static void WriteExtra(MessageWriter to, (ExtraValue Kind, int Value) extra) => to.Block("extra", entry => WriteValue(entry, extra));

    internal static void WriteOldExtra(MessageWriter to, (ExtraValue Kind, int Value) extra) =>
        to.Block("extra", entry => WriteValue(entry.Number("id", extra.Kind.Id), extra));

    internal static void WriteListedExtra(MessageWriter to, (ExtraValue Kind, int Value) extra) =>
        to.Block("extra", entry => WriteValue(entry, extra).Number("id", extra.Kind.Id));

    private static MessageWriter WriteValue(MessageWriter to, (ExtraValue Kind, int Value) extra) => to
        .TextZ("key", extra.Kind.Key)
        .TextZ("name", extra.Kind.Name)
        .Number("value", extra.Value);
}
