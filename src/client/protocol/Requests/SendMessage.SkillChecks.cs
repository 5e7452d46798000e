namespace yxMobile;

/// <summary>Skills that cannot be used now are not sent; the player reads why.</summary>
public sealed partial class SendMessage
{
    private const int SkillGroup = 0x10006, SkillGroup2 = 0x10007;

    /// <summary>Of players.</summary>
    private const int OwnGroup = 1;

    private bool CanUse(GameDataSet game, int skillId)
    {
        if (!game.m_myStatus.isActable())
        {
            return Refuse(1685, 1685, 255, 0, 0);
        }
        if (game.m_myStatus.isSilence())
        {
            return Refuse(1686, 1686, 255, 0, 0);
        }
        if (!game.checkSkillDowntime(skillId))
        {
            return Refuse(1690);
        }
        if (!game.checkElementalCharge(skillId))
        {
            return Refuse(1691, 1688, 255, 255, 255);
        }
        if (!game.checkSkillNeedMana(skillId))
        {
            return Refuse(1693);
        }
        if (!game.checkSkillNeedHp(skillId))
        {
            return Refuse(1694);
        }
        return game.checkSkillTargetRange(skillId) switch
        {
            GameDataSet.SkillEnableResult.OK => true,
            GameDataSet.SkillEnableResult.MONSLOCKED => Refuse(2124),
            _ => Refuse(1692),
        };
    }

    /// <summary>Shows a text over the world for a moment.</summary>
    private static bool Refuse(int message)
    {
        SimplePopInfo.TellRefusal(Util.getGameMessage(message));
        return false;
    }

    /// <summary>Also leaves a line in the log of messages.</summary>
    private bool Refuse(int message, int line, int r, int g, int b)
    {
        Game?.addSystemMessageToMessageWindow(Util.getGameMessage(line), r, g, b);
        return Refuse(message);
    }
}
