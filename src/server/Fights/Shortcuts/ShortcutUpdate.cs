/*
 * Replaces the stored palette of one class with what the client sends. The entries go into a fresh
 * array first, so a slot that the message doesn't list ends up empty.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The client stores its palettes.</summary>
public sealed class ShortcutUpdate : IGameRequest
{
    private const int LastClass = 15;

    public int Id => CL_SHORTCUT_V2_LIST_UPDATE;

    public void Answer(ref MessageFields fields, Player player)
    {
        fields.Byte("reserved", 0);
        int job = fields.Byte("class", LastClass);
        fields.Byte("pages", Palettes.Pages);
        fields.Byte("slots", Palettes.Slots);
        var slots = new (int Type, int Id)[Palettes.Pages * Palettes.Slots];
        for (int left = fields.Short("entries", slots.Length); left > 0; left--)
        {
            int page = fields.Byte("page", Palettes.Pages - 1);
            int slot = fields.Byte("slot", Palettes.Slots - 1);
            // Page 2, slot 3 is index 2 * 8 + 3 = 19. A later entry for the same slot wins.
            slots[page * Palettes.Slots + slot] = (fields.Byte("type", Palettes.EmoteSlot), fields.Number("id", 0));
        }
        // Copies into the array that Palettes keeps, so no further store is needed.
        slots.CopyTo(player.Here.State<Palettes>().Of(job), 0);
    }
}
