/*
 * Sends the characters of the account with their looks, equipment and zones. If there is at least
 * one, the last one played, the slots still for sale and an event banner follow. The two Write
 * methods lay out the block of one character and that of one thing it wears.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The characters of the account.</summary>
public sealed class CharacterList : IGameRequest
{
    public int Id => CL_CHARACTER_LIST_REQUEST3;

    public void Answer(ref MessageFields fields, Player player)
    {
        bool challenge = fields.Flag("challenge");
        Roster roster = player.Roster;
        // Range takes a start and a count: with 3 slots of at most 8 it gives 4 to 8. When all
        // slots are owned it is empty, so no points are sent ahead and the price list has no
        // entries.
        int[] forSale = [.. Enumerable.Range(roster.Slots + 1, Roster.MostSlots - roster.Slots)];
        if (roster.All.Count > 0 && forSale.Length > 0)
        {
            roster.State<AccountPoints>().Tell(player); // the next slot is offered beside them
        }
        player.Send(SV_CHARACTER_LIST_NOTIFY3, to =>
        {
            to.Number("result", 0)
                .TextZ("message", "")
                .Number("unused", 0)
                .Flag("challenge", challenge)
                .Number("slots", roster.Slots)
                .List("characters", roster.All, static (entry, one) => entry.Block("character", block => Write(block, one)));
            // For an account without characters the message ends after the empty list.
            if (roster.All.Count > 0)
            {
                to.Number("last played", roster.Last)
                    .TextZ("hash", roster.Hash)
                    .Number("extra slots", forSale.Length)
                    .List("slot prices", forSale, static (entry, slot) => entry.Block("price", block => block.Number("slot", slot).Long("kx", BuySlot.Price)));
                // Picture and link both start with the world's own address, but only the link
                // depends on the client's language.
                to.Block("event banner", block => block
                    .Flag("shown", player.World.TellsNews)
                    .TextZ("picture", $"http://{player.World.Address}{EventPicture.Address}")
                    .TextZ("link", $"http://{player.World.Address}{SiteLocation.Event(to.Language)}")
                    .Flag("link needs a token", true));
            }
        });
    }

    /// <summary>
    /// The order of these calls is the order of the fields in the message, so a line added or moved
    /// shifts what comes after it. The challenge fields are constants, and the zone's id also
    /// serves as the number of its picture.
    /// </summary>
    private static void Write(MessageWriter to, Character one) => to
        .Number("id", one.Id)
        .TextZ("name", one.Name)
        .Number("level", one.Level)
        .Number("experience", one.Exp)
        .Number("sex", one.Look.Sex)
        .Number("class", one.Class)
        .Number("face", one.Look.Face)
        .Number("hair", one.Look.Hair)
        .Number("hair colour", one.Look.HairColour)
        .List("equipment", [.. one.Wears], static (entry, worn) => entry.Block("thing", block => Write(block, worn)))
        .Number("zone", one.Zone.Id)
        .TextZ("zone name", one.Zone.Name)
        .Number("game server", ServerList.Only)
        .Number("challenge zone", 0)
        .TextZ("challenge zone name", "")
        .Number("challenge game server", 0)
        .Number("seconds played", (int)one.Played)
        .Byte("unused", 0)
        .Flag("in a challenge", false)
        .TextZ("name id", one.NameId)
        .Flag("must be renamed", false)
        .Number("zone picture", one.Zone.Id)
        .Number("challenge zone picture", 0)
        .Number("skin", one.Look.Skin)
        .Number("skin shadow", one.Look.SkinShadow);

    /// <summary>
    /// Runs once for each entry of Wears; here too the order of the calls is the layout.
    /// </summary>
    private static void Write(MessageWriter to, Worn worn) => to
        .Number("slot", worn.Slot)
        .Number("attach", worn.Attach)
        .Number("model", worn.Model)
        .Byte("head flag", worn.HeadFlag)
        .Number("texture", worn.Texture)
        .Short("weapon type", worn.WeaponType)
        .TextZ("resource name", "");
}
