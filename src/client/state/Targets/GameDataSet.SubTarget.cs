/*
 * Holds the second target, the mode and skill it is picked for, and the bounce of its cursor.
 * Changes go through setSubTargetState, which stores the new state, moves the glow from the old
 * object to the new one and then lets setSubTargetSkillRangeCircle move the range circle.
 * BounceSubTarget is to be called with the seconds passed; it steps the animation from which
 * getSubTargetDispOfsY works out the cursor's offset. The static helpers turn a skill's target
 * type into group bits and an alive check.
 */
namespace yxMobile;

/// <summary>The second pick that a skill, an item or a command needs. The sub-target window owns the candidates.</summary>
public sealed partial class GameDataSet
{
    public const int SUBTGT_MODE_NONE = 0, SUBTGT_MODE_SKILL = 1, SUBTGT_MODE_ITEM = 2, SUBTGT_MODE_COMMAND = 3;
    public const int SKILLTGT_TYPE_FREE = 0, SKILLTGT_TYPE_PC = 1, SKILLTGT_TYPE_MONSTER = 2, SKILLTGT_TYPE_SELF = 3;
    public const int SKILLTGT_TYPE_DEAD_PC = 4, SKILLTGT_TYPE_OTHER_PC = 5, SKILLTGT_TYPE_NPC = 6;
    public const int SKILLSUBTGT_TYPE_SELECT_ON = 0, SKILLSUBTGT_TYPE_SELECT_OPTIONAL = 1, SKILLSUBTGT_TYPE_SELECT_OFF = 2;

    // The cursor's bounce: pixels, pixels a second, seconds.
    private const int BounceHeight = 4;
    private const float BounceSpeed = 32, BounceStepTime = 0.04f;

    public int m_subTargetMode { get; private set; }

    public TargetInfo m_subTarget { get; private set; } = TargetInfo.None;
    public int m_subTargetGroup => m_subTarget.Group;
    public int m_subTargetId => m_subTarget.Id;
    public int m_subTargetNowHP => m_subTarget.Hp;
    public int m_subTargetMaxHP => m_subTarget.MostHp;
    public int m_subTargetLevel => m_subTarget.Level;
    public int m_subTargetSmallEmotionIconId => m_subTarget.EmotionIcon;
    public string m_subTargetName => m_subTarget.Name;
    public string m_subTargetPlatformViewId => m_subTarget.PlatformViewId;

    /// <summary>Of the skill, item or command that is being aimed.</summary>
    public string m_subTargetUseName { get; private set; } = "";

    /// <summary>The skill whose range circle shows.</summary>
    private int m_subTargetActionId;

    /// <summary>The step of the cursor's bounce, 0 to 3, and the seconds spent in it.</summary>
    private int m_subTargetAnimSeqNo;
    private float m_subTargetAnimTime;

    /// <returns>The groups that may be picked, as bits.</returns>
    public static int makeObjectGroupViewIdFromSkillTargetType(int skillTargetType) => skillTargetType switch
    {
        SKILLTGT_TYPE_FREE => OBJECT_GROUP_PC | OBJECT_GROUP_MONSTER,
        SKILLTGT_TYPE_PC or SKILLTGT_TYPE_DEAD_PC or SKILLTGT_TYPE_OTHER_PC => OBJECT_GROUP_PC,
        SKILLTGT_TYPE_MONSTER => OBJECT_GROUP_MONSTER,
        SKILLTGT_TYPE_NPC => OBJECT_GROUP_NPC,
        _ => 0,
    };

    /// <returns>1 for the living only, -1 for the dead only.</returns>
    public static int makeCheckAliveFromSkillTargetType(int skillTargetType) => skillTargetType == SKILLTGT_TYPE_DEAD_PC ? -1 : 1;

    /// <summary>Of the circle on the ground that a skill reaches.</summary>
    public static Colour getSkillRangeCircleColor(int skillType, int buffType)
    {
        // Attack and assist are matched before the range, so the range catches only the other
        // types from 0 to 4; buffType matters for assist alone.
        const int harmfulBuff = 2, lastPlainSkillType = 4;
        return skillType switch
        {
            SkillDataSet.SKILL_TYPE_ATTACK => Tones.Circles.Attack,
            SkillDataSet.SKILL_TYPE_ASSIST => buffType == harmfulBuff ? Tones.Circles.Harm : Tones.Circles.Help,
            >= 0 and <= lastPlainSkillType => Tones.Circles.Harm,
            _ => Tones.Circles.Other,
        };
    }

    /// <summary>The cursor of the second target bounces.</summary>
    public void BounceSubTarget(float seconds)
    {
        const int steps = 4;
        // With group 0 there is no target to bounce over, and step and time stay as they are.
        if (m_subTargetGroup == 0)
        {
            return;
        }
        m_subTargetAnimTime += seconds;
        // Steps 0 and 3 last a single call, while 1 and 2 last until 0.04 seconds have gathered.
        // At 0.02 seconds a call, step 1 is entered on the first call, step 2 on the third, step 3
        // on the fifth and step 0 again on the sixth. Time beyond the limit is dropped, not
        // carried over.
        if (m_subTargetAnimSeqNo is not (1 or 2) || m_subTargetAnimTime >= BounceStepTime)
        {
            (m_subTargetAnimSeqNo, m_subTargetAnimTime) = ((m_subTargetAnimSeqNo + 1) % steps, 0);
        }
    }

    /// <summary>
    /// Takes the same path as a pick, so the old target also loses its glow and, after a skill with
    /// a range, its circle.
    /// </summary>
    public void clearSubTarget() => setSubTargetState(SUBTGT_MODE_NONE, TargetInfo.None, actionId: 0);

    public void setSubTargetState(int subTgtMode, in TargetInfo target, int actionId)
    {
        (int groupId, int id) = (target.Group, target.Id);
        (int oldGroup, int oldId) = (m_subTargetGroup, m_subTargetId);
        (int oldMode, int oldActionId) = (m_subTargetMode, m_subTargetActionId);
        // The old target, mode and skill had to be copied first, because m_subTargetGroup and
        // m_subTargetId read through m_subTarget and change with it.
        m_subTargetMode = subTgtMode;
        m_subTarget = target;
        m_subTargetActionId = actionId;

        bool changed = oldGroup != groupId || oldId != id;
        if (changed)
        {
            (m_subTargetAnimSeqNo, m_subTargetAnimTime) = (0, 0);
        }
        // Glows are put out before the new one is lit. If the sub-target is also the selected
        // object, the reverse order would leave it dark.
        Objects.getSelect()?.setGlowLight(false);
        if (changed && oldId != -1)
        {
            FindObject(oldGroup, oldId)?.setGlowLight(false);
        }
        if (id != 0)
        {
            FindObject(groupId, id)?.setGlowLight(true);
        }
        // A different skill on the same target may reach another distance, so the circle is
        // renewed then too.
        if (changed || oldActionId != actionId)
        {
            // Called after the fields are set: the method takes the new target and mode from them,
            // and only the old ones as arguments.
            setSubTargetSkillRangeCircle(oldGroup, oldId, oldMode, actionId, oldActionId);
        }
    }

    [Spare]
    public void hideSubTargetSkillRangeCircle() => FindObject(m_subTargetGroup, m_subTargetId)?.m_sprite?.hideSubTargetSkillRangeCircle();

    /// <summary>How far the cursor has bounced, 0 to 4.</summary>
    [Spare]
    public int getSubTargetDispOfsY() => m_subTargetAnimSeqNo switch
    {
        1 => Math.Min((int)(m_subTargetAnimTime * BounceSpeed), BounceHeight),
        2 => Math.Clamp((int)(BounceHeight - (m_subTargetAnimTime - BounceStepTime) * BounceSpeed), 0, BounceHeight),
        _ => 0,
    };

    private void setSubTargetSkillRangeCircle(int oldTargetGroupId, int oldTargetId, int oldSubTgtMode, int actionId, int oldActionId)
    {
        // The circle belongs to skills. Leaving skill mode must still get past this test, so that
        // the old circle can be hidden.
        if (oldSubTgtMode != SUBTGT_MODE_SKILL && m_subTargetMode != SUBTGT_MODE_SKILL)
        {
            return;
        }
        SkillDataSet? skill = getSkillDataSetFromAll(actionId);
        // The old circle goes when the new skill brings its own, or when picking ends and the old
        // skill had one. On a clear the new action id is 0, so the old id is what tells that a
        // circle was showing. An unknown skill gives null, and null > 0 is false.
        if (skill?.m_effectRange > 0 || m_subTargetMode == SUBTGT_MODE_NONE && getSkillDataSetFromAll(oldActionId)?.m_effectRange > 0)
        {
            FindObject(oldTargetGroupId, oldTargetId)?.m_sprite?.hideSubTargetSkillRangeCircle();
        }
        if (skill?.m_effectRange > 0)
        {
            // Looks up the object by the current fields, which already name the new target.
            Colour colour = getSkillRangeCircleColor(skill.m_skillType, skill.m_buffType);
            FindObject(m_subTargetGroup, m_subTargetId)?.m_sprite?.showSubTargetSkillRangeCircle(skill.m_effectRange, colour);
        }
    }
}
