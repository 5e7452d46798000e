/*
 * Checks the wishes for a new character, creates it at the start of the meadow zone and adds it to
 * the roster. Answer treats values out of range as bad fields, while Make returns a code and a
 * message for what the player can put right: no free slot, or a name that is not free.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>A new character.</summary>
public sealed class CreateCharacter : IGameRequest
{
    public const int LongestName = 8;

    private const int NoSlot = -4, BadName = -1;

    /// <summary>Fighter, wizard, cleric, thief.</summary>
    private static readonly int[] s_classes = [0, 1, 2, 4];

    public int Id => CL_CHARACTER_CREATE_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        string name = fields.Line("name", 1, LongestName);
        int sex = fields.Number("sex", 0, 1), job = fields.Number("class", 0, 4);
        var look = new Look(sex, fields.Number("face", 0, 26), fields.Number("hair", 0, 22), fields.Number("hair colour", 0, 23));
        int clothes = fields.Number("clothes", 1000, 4001);
        // The range above lets 3 through, which is not among the classes.
        if (!s_classes.Contains(job))
        {
            throw Fields.Bad("class");
        }
        (int code, Words message, int id) = Make(player, name, job, look, clothes);
        player.Send(SV_CHARACTER_CREATE_RESULT, to => to.Number("result", code).Text("message", message).Number("character", id));
    }

    private static (int Code, Words Message, int Id) Make(Player player, string name, int job, Look look, int clothes)
    {
        Roster roster = player.Roster;
        // Checked before the name, so a full roster gives NoSlot whatever the name is.
        if (roster.All.Count >= roster.Slots)
        {
            return (NoSlot, new("もうあいている枠がありません。", "There is no free place for another character.", "沒有空的角色欄位了。"), 0);
        }
        if (!player.World.IsFree(name))
        {
            return (BadName, NameTaken, 0);
        }
        // The number is drawn after both checks, so a refused request uses none up. Zone is set
        // here because the next line needs its start.
        var made = new Character(player.World.NextCharacter(), name, job) { Look = look, Zone = player.World.Meadow };
        made.At(made.Zone.Start);
        made.Belongings.Outfit(clothes);
        roster.Add(made);
        // Raised last, when the character is placed, dressed and in the roster.
        player.World.Raise(feature => feature.Created(made));
        return (0, "", made.Id);
    }

    internal static Words NameTaken => new("その名前は使えません。", "That name is not free.", "這個名字無法使用。");
}
