/*
 * Decides whether a skill may be used now. CanUse runs its checks in order, from the state of the
 * character over the skill and its costs to the target, and stops at the first that fails, so the
 * player reads one reason. Both forms of Refuse return false, which lets a check return the
 * refusal directly.
 */
namespace yxMobile;

/// <summary>Skills that cannot be used now are not sent; the player reads why.</summary>
public sealed partial class SendMessage
{
    private bool CanUse(GameDataSet game, int skillId)
    {
        if (!game.m_myStatus.isActable())
        {
            return Refuse(Texts.SKILL_NOT_NOW, Texts.SKILL_NOT_NOW, 255, 0, 0);
        }
        if (game.m_myStatus.isSilence())
        {
            return Refuse(Texts.SKILL_SILENCED, Texts.SKILL_SILENCED, 255, 0, 0);
        }
        // A skill without data does not match this pattern and goes on to the next checks.
        if (game.getSkillDataSetFromAll(skillId) is { m_isOffSkill: true })
        {
            return Refuse(Texts.SKILL_SWITCHED_OFF);
        }
        if (!game.checkSkillDowntime(skillId))
        {
            return Refuse(Texts.SKILL_NOT_READY);
        }
        if (!game.checkElementalCharge(skillId))
        {
            // The two texts differ: the first pops up, the second goes to the message log in
            // white.
            return Refuse(Texts.SKILL_LITTLE_CHARGE, Texts.SKILL_NO_CHARGE, 255, 255, 255);
        }
        if (!game.checkSkillNeedMana(skillId))
        {
            return Refuse(Texts.SKILL_LITTLE_MP);
        }
        if (!game.checkSkillNeedHp(skillId))
        {
            return Refuse(Texts.SKILL_LITTLE_HP);
        }
        // The order of the arms matters. The guarded one is reached when the result is neither OK
        // nor MONSLOCKED, and it also matches when nothing is selected, since null is not true. A
        // selected target of the right type falls through to the last text.
        return game.checkSkillTargetRange(skillId) switch
        {
            GameDataSet.SkillEnableResult.OK => true,
            GameDataSet.SkillEnableResult.MONSLOCKED => Refuse(Texts.MES_INDEX_YXMOBILE_03044),
            _ when game.getSkillDataSetFromAll(skillId) is { } skill && Objects.getSelect()?.okTargetType(skill.m_targetType) != true =>
                Refuse(skill.m_targetType == GameDataSet.SKILLTGT_TYPE_MONSTER ? Texts.TARGET_CHOOSE_MONSTER : Texts.TARGET_CHOOSE),
            _ => Refuse(Texts.MES_INDEX_SP_03808),
        };
    }

    /// <summary>Shows a text over the world for a moment.</summary>
    private static bool Refuse(string message)
    {
        SimplePopInfo.TellRefusal(message);
        return false;
    }

    /// <summary>Also leaves a line in the log of messages.</summary>
    private bool Refuse(string message, string line, int r, int g, int b)
    {
        Game.addSystemMessageToMessageWindow(line, r, g, b);
        return Refuse(message);
    }
}
