namespace yxMobile;

/// <summary>The cast between the request for a skill and the server's answer. Times are milliseconds of the client's clock.</summary>
public sealed partial class GameDataSet
{
    /// <summary>A cast that the server never ends is given up after this time.</summary>
    private const int LongestCast = 60000;
    private const int CastAfterGlow = 1000;

    /// <summary>From this casting time on the shortcut's recast waits for the bar.</summary>
    private const int ShortestCastWithBar = 3;

    /// <summary>The character stands in the stance of a cast.</summary>
    public bool m_nowCasting { get; private set; }
    public int m_nowCastSkillType { get; private set; }
    private long m_castStartTime;

    /// <summary>When a cast ended with an after-glow, and when the bar started; 0 for none.</summary>
    public long m_skillCastAnimTimer { get; private set; }
    private long m_castEffectTime;

    /// <summary>The shortcut's recast waits for the bar to fill.</summary>
    public bool m_skillCastFlag { get; private set; }

    /// <summary>The skill being cast, 0 for none, and the server's name for this cast, 0 until it has one.</summary>
    public int m_skillCastId { get; private set; }
    public int m_skillCastingInstanceId { get; private set; }
    private int m_skillCastTime;

    /// <summary>Of the message that asked for the skill; 0 when it could not be sent.</summary>
    public int m_skillCastingReqNo { get; private set; }
    private int m_skillCastingSoundPlayId;

    public static int getMotionFromSkillType(int skillType, int classId) => skillType switch
    {
        SkillDataSet.SKILL_TYPE_BURST => ORVPlayerCharacter.MOTION_CASTBURST,
        _ when classId == CLASS_NINJA => ORVPlayerCharacter.MOTION_CAST02,
        SkillDataSet.SKILL_TYPE_MAGIC => ORVPlayerCharacter.MOTION_SKILL01,
        SkillDataSet.SKILL_TYPE_ASSIST => ORVPlayerCharacter.MOTION_SKILL03,
        _ => ORVPlayerCharacter.MOTION_CAST,
    };

    public static bool isCastingAction(int action) => action is ORVPlayerCharacter.MOTION_CAST or ORVPlayerCharacter.MOTION_CAST02
        or ORVPlayerCharacter.MOTION_SKILL01 or ORVPlayerCharacter.MOTION_SKILL03 or ORVPlayerCharacter.MOTION_CASTBURST;

    public bool isCasting() => m_nowCasting;

    public void setIsCasting(bool casting) => m_nowCasting = casting;

    public bool isCastingEffect() => m_nowCasting || m_castEffectTime != 0 && JavaSystem.currentTimeMillisStatic() - m_castEffectTime <= CastAfterGlow;

    /// <summary>The bar of the cast shows.</summary>
    public bool isCastingAnimMeter() => m_skillCastAnimTimer > 0;

    /// <param name="castSound">Not used: only a skill is cast in a stance, and it brings its own sound.</param>
    public void startCasting(bool changeMotion, int castMotion, PlaySE_ID castSound, SkillDataSet? skillDataSet)
    {
        if (isMyDead())
        {
            return;
        }
        if (skillDataSet is not null && !m_skillCastFlag)
        {
            StartCastBar(skillDataSet);
        }
        setSitting(false);
        if (skillDataSet is not { m_isAttackAtCast: false, m_castingTime: > 0 } skill)
        {
            return;
        }
        if (!m_nowCasting)
        {
            m_nowCasting = true;
            m_myCharacter?.m_lastCastActionNo = getMotionFromSkillType(skill.getCastSkillType(), m_myClass);
            m_castStartTime = JavaSystem.currentTimeMillisStatic();
        }
        if (!changeMotion)
        {
            return;
        }
        RepeatMyMotion(castMotion);
        if (skill.m_castSoundEffectId != 0)
        {
            StopCastSound();
            m_skillCastingSoundPlayId = Sounds.Play3DSEForSkill((int)skill.m_castSoundEffectId, m_myCharacter?.getEngineObject());
        }
    }

    /// <summary>Every frame: keeps the character in the stance.</summary>
    public void castingProceed()
    {
        if (!m_nowCasting || m_myCharacter?.getAction() is not { } action || action is ORVPlayerCharacter.MOTION_DEAD or ORVPlayerCharacter.MOTION_DOWN)
        {
            return;
        }
        if (!isCastingAction(action))
        {
            RepeatMyMotion(getMotionFromSkillType(m_nowCastSkillType, m_myClass));
        }
        else if (JavaSystem.currentTimeMillisStatic() - m_castStartTime >= LongestCast)
        {
            m_nowCasting = false;
            RepeatMyMotion(IdleMotion);
        }
    }

    /// <param name="reverberations">The effect glows on for a second.</param>
    public void stopCasting(bool reverberations)
    {
        (m_nowCasting, m_nowCastSkillType) = (false, 0);
        m_castEffectTime = reverberations ? JavaSystem.currentTimeMillisStatic() : 0;
        StopCastSound();
    }

    /// <summary>Null for a skill that the client does not know.</summary>
    public void setCastSkill(SkillDataSet? skill) => m_nowCastSkillType = skill?.getCastSkillType() ?? -1;

    public void setSkillCastingReqNo(int number) => m_skillCastingReqNo = number;

    /// <returns>The casting time of the bar. It stays what it was when the cast is over.</returns>
    public int FollowCastTime(SkillDataSet skill) => m_skillCastTime = m_nowCasting ? skill.m_castingTime : m_skillCastTime;

    /// <summary>The bar is full: the shortcut's recast begins.</summary>
    public void FillCastBar(SkillDataSet skill)
    {
        if (m_skillCastFlag)
        {
            setShortcutRecast(skill);
            m_skillCastFlag = false;
        }
    }

    public void EndCastBar() => (m_skillCastAnimTimer, m_skillCastFlag) = (0, false);

    public void clearCastingStatus()
    {
        (m_skillCastId, m_skillCastingInstanceId) = (0, 0);
        (m_skillCastAnimTimer, m_skillCastFlag) = (0, false);
    }

    /// <returns>False when the player casts another skill.</returns>
    public bool setSkillCastingInstanceId(int skillId, int instanceId)
    {
        if (skillId != m_skillCastId)
        {
            return false;
        }
        m_skillCastingInstanceId = instanceId;
        return true;
    }

    public void setShortcutRecast(SkillDataSet skill)
    {
        if (m_MainUI.m_shortcutManager2.getShortcutSkill(skill.m_id) is [int pallet, int slot])
        {
            m_MainUI.m_shortcutManager2.setShortcutSkillRecast(pallet, slot);
        }
    }

    private void StartCastBar(SkillDataSet skill)
    {
        (m_skillCastId, m_skillCastTime) = (skill.m_id, skill.m_castingTime);
        m_skillCastAnimTimer = skill.m_castingTime > 0 ? JavaSystem.currentTimeMillisStatic() : 0;
        m_skillCastFlag = skill.m_castingTime >= ShortestCastWithBar;
        if (!m_skillCastFlag)
        {
            setShortcutRecast(skill);
        }
    }

    private void StopCastSound()
    {
        if (m_skillCastingSoundPlayId != 0)
        {
            Sounds.StopSEByPlayId(m_skillCastingSoundPlayId);
        }
        m_skillCastingSoundPlayId = 0;
    }
}
