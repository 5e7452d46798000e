using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player looks for skills to take over.</summary>
public sealed class SuccessionListRequest : IGameRequest
{
    public int Id => CL_SUCCESSION_SKILLLIST_REQUEST3;

    public void Answer(ref MessageFields fields, Player player) => player.Send(SV_SUCCESSION_SKILLLIST_RESULT3, to => to
        .Number("unused", 0)
        .Number("slots", Succession.Slots)
        .List("skills", [.. Succession.OffersTo(player.Here)], Write));

    private static void Write(MessageWriter to, TreeNode node)
    {
        Skill? skill = node.Skills.FirstOrDefault();
        to.Number("skill", node.Id)
            .Text("name", skill?.Name ?? node.Passive!.Name)
            .Flag("burst", skill?.Kind == SkillKind.Burst)
            .Byte("target", skill is null ? 0 : SkillList.TargetOf(skill))
            .Byte("choice of target", skill is null ? 0 : SkillList.ChoiceOf(skill))
            .Number("line", node.Id)
            .Text("about", skill?.About ?? node.Passive!.About)
            .Short("icon", skill?.Icon ?? node.Passive!.Icon);
    }
}
