using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player reads what a class can learn.</summary>
public sealed class JobSkillsRequest : IGameRequest
{
    public int Id => CL_JOB_SKILL_LIST_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        int job = fields.Number("class");
        player.Send(SV_JOB_SKILL_LIST_RESULT, to => to.List("skills", [.. TreeNode.Of(job)], Write));
    }

    private static void Write(MessageWriter to, TreeNode node) => to
        .Number("id", node.Id)
        .Number("icon", node.Passive?.Icon ?? node.Skills[0].Icon)
        .Text("name", node.Passive?.Name ?? node.Skills[0].Name)
        .Number("skill rank", node.Ranks[0])
        .Number("hidden", 0)
        .Flag("passive", node.Passive is not null)
        .Flag("passes", node.Passes)
        .Text("about", node.Passive?.About ?? node.Skills[0].About);
}
