/*
 * Answers with the experience for each level of one rule. The base class does all the work; each
 * subclass only picks the table of rules, the reply and the request that it listens to.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>A window wants to know at which experience each level is reached.</summary>
public abstract class LevelsRequest(IReadOnlyList<ForgeRule> rules, int reply) : IGameRequest
{
    public abstract int Id { get; }

    public void Answer(ref MessageFields fields, Player player)
    {
        int id = fields.Number("rarity");
        // An id that is not in the table counts as a bad field and gets no reply.
        ForgeRule rule = rules.FirstOrDefault(one => one.Id == id) ?? throw Fields.Bad("rarity");
        // Each figure is the sum from level 0, not the step from the level before: with a step of
        // 100 the list begins 100, 300, 600.
        player.Send(reply, to => to.List("levels", [.. Enumerable.Range(1, rule.MostLevel)], (level, number) => level.Number("experience", rule.ExpFor(number))));
    }
}

/// <summary>For reinforcing and refining alike.</summary>
public sealed class EquipmentLevelsRequest() : LevelsRequest(ForgeRule.Equipment, SV_REINFORCE_EXP_TABLE_NOTIFY)
{
    public override int Id => CL_REINFORCE_EXP_TABLE_REQUEST;
}

public sealed class GarmentLevelsRequest() : LevelsRequest(ForgeRule.Garments, SV_DRESSUP_REINFORCE_EXP_TABLE_NOTIFY)
{
    public override int Id => CL_DRESSUP_REINFORCE_EXP_TABLE_REQUEST;
}

/// <summary>
/// Sends the same figures as GarmentLevelsRequest, but under the reply of the refining window.
/// </summary>
public sealed class GarmentRefiningRequest() : LevelsRequest(ForgeRule.Garments, SV_DRESSUP_REFINE_EXP_TABLE_NOTIFY)
{
    public override int Id => CL_DRESSUP_REFINE_EXP_TABLE_REQUEST;
}
