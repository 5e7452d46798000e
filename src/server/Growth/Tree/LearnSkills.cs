using static Wire.ProtocolIds;

namespace Server;

/// <summary>A player learns levels of skills, one after the other. The first that cannot be learned ends it; those before it stay.</summary>
public sealed class LearnSkills : IGameRequest
{
    private const int Several = 5, MostEntries = 500, MostLevel = 127;

    public int Id => CL_SKILL_TREE_COMMAND_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        fields.Number("request");
        fields.Number("command", Several, Several);
        Character me = player.Here;
        bool isOwnClass = fields.Number("class") == me.Class;
        int entries = fields.Number("entries", 1, MostEntries);
        fields.Number("kind", 1, 1);
        TreeResult result = isOwnClass ? TreeResult.Done : TreeResult.WrongClass;
        int stoppedAt = 0;
        for (; entries > 0; entries--)
        {
            int skill = fields.Number("skill", 1), level = fields.Byte("level", MostLevel);
            if (result == TreeResult.Done)
            {
                stoppedAt = skill;
                result = me.State<SkillTree>().Learn(me, skill, level);
            }
        }
        me.State<Palettes>().LeaveToPlayer(me); // the client puts them on shortcuts itself
        SkillList.Send(me);
        StatusImage.Send(me);
        TreeMessages.SendStatus(me);
        player.Send(SV_SKILL_TREE_COMMAND_RESULT, to => to
            .Long("unused", 0)
            .Number("result", (int)result)
            .Number("command", Several)
            .Number("skill", stoppedAt));
        if (result == TreeResult.Done)
        {
            me.Zone.Tell(SV_SKILL_LEVELUP_PL_NOTIFY, to => to.Number("character", me.Id));
            Tutorials.End(me, Tutorial.SkillTree);
        }
    }
}
