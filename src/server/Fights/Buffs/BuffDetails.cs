/*
 * Answers a client that asks what is on its own character: the request's fields are read in order,
 * then each buff in Buffs goes back as one block.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player reads what works on the character.</summary>
public sealed class BuffDetails : IGameRequest
{
    private const int AskForList = 0;

    public int Id => CL_BUFF_DETAILS_COMMAND_NOTIFY3;

    public void Answer(ref MessageFields fields, Player player)
    {
        fields.Number("command", AskForList, AskForList);
        fields.Skip("parameters", 2 * 4);
        IReadOnlyList<Buff> buffs = player.Here.State<Buffs>().All;
        player.Send(SV_BUFF_DETAILS_COMMAND_RESULT_BUFFLIST3, to => to
            .Short("of the account", 0)
            .Short("of the character", buffs.Count)
            .Each("buffs", buffs, static (list, buff) => list.Block("buff", block => Write(block, buff))));
    }

    /// <summary>
    /// The skill's id also serves as the buff's id, which stays unique because Buffs.Add keeps one
    /// buff for a skill. The time left is cut to whole seconds and then split: 125.8 gives 125 / 60
    /// = 2 minutes and 125 % 60 = 5 seconds.
    /// </summary>
    private static void Write(MessageWriter to, Buff buff) => to
        .Number("buff", buff.Skill.Id)
        .Number("skill", buff.Skill.Id)
        .Number("flags", 0)
        .TextZ("name", buff.Skill.Name)
        .Number("icon", buff.Skill.BuffIcon)
        .Number("group", 0)
        .TextZ("about", buff.Skill.About)
        .Short("minutes", (int)buff.Left / 60)
        .Short("seconds", (int)buff.Left % 60)
        .Number("distance", 0)
        .Short("year of its end", 0);
}
