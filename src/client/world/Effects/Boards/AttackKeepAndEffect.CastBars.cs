namespace gameMainParts;

/// <summary>The bars of those who cast a skill. Times are milliseconds.</summary>
public sealed partial class AttackKeepAndEffect
{
    /// <summary>A full bar stays so long.</summary>
    public const int SKILL_CAST_MOTION_TIME = 1000;

    /// <summary>A shorter cast is shown as if it had more time left, so that its bar is seen at all.</summary>
    private const int ShortCast = 350, ShortCastShownAs = 1600;
    private const int OthersSkillEffectType = 2;

    /// <returns>Whole percents, as a share of 1; more than that once the cast is over.</returns>
    private static float CastProgress(int castTime, int elapsed) => (100 - (long)(castTime - elapsed) * 100 / Math.Max(castTime, 1)) / 100f;

    /// <returns>Whether there is a bar.</returns>
    private static bool ShowOthersCast(CharacterNameBB board, PlayerObjectInfo ob)
    {
        long elapsed = JavaSystem.currentTimeMillisStatic() - ob.m_castAnimTimer;
        long left = (long)ob.m_castTime + SKILL_CAST_MOTION_TIME - elapsed;
        if (ob.m_castAnimTimer == 0 || left <= 0 || ob.m_nowhp < 1 || !ob.m_enableAttackTo || ob.m_castSkillName.Length == 0
            || ob.m_dobj?.getMotion() == ORVPlayerCharacter.MOTION_CASTCANCEL)
        {
            return false;
        }
        board.SetSkillCastBar(ob.m_castSkillName, OthersSkillEffectType, nextSkillId: -1, CastProgress(ob.m_castTime, (int)elapsed), (int)left);
        return true;
    }

    /// <summary>Also starts the shortcut's cool-down when the cast is through.</summary>
    /// <returns>Whether there is a bar.</returns>
    private bool ShowOwnCast(CharacterNameBB board)
    {
        if (Game.m_skillCastAnimTimer == 0)
        {
            return false;
        }
        if (Game.getSkillDataSetFromAll(Game.m_skillCastId) is not { } skill || Game.getSkillStatusSet(skill.getBuffLine())?.getUpdateTime() > 0
            || Game.m_myMotionNum == ORVPlayerCharacter.MOTION_CASTCANCEL)
        {
            return Over();
        }
        int castTime = Game.FollowCastTime(skill);
        long elapsed = JavaSystem.currentTimeMillisStatic() - Game.m_skillCastAnimTimer;
        long left = (long)castTime + SKILL_CAST_MOTION_TIME - elapsed;
        if (left <= 0)
        {
            return Over();
        }
        bool isNamed = skill.m_name.Length > 0;
        if (isNamed)
        {
            int shown = castTime is > 0 and < ShortCast && left > SKILL_CAST_MOTION_TIME ? ShortCastShownAs : (int)left;
            board.SetSkillCastBar(skill, getSkillStackId(), castTime == 0 ? 1 : CastProgress(castTime, (int)elapsed), shown);
        }
        if (elapsed >= castTime)
        {
            Game.FillCastBar(skill);
        }
        return isNamed;

        bool Over()
        {
            Game.EndCastBar();
            return false;
        }
    }
}
