/*
 * Mirrors cool-downs into the slots, decides whether a skill or an item can be used now, and sends
 * the stacked skill when its wait is over. updateSkillStatus writes the length and start of a
 * recast into the slot, from which ShortcutData.ProceedRecast derives the bar; the other recast
 * methods start or stop a single slot. checkUseSkill only answers, while checkShortCutItem acts on
 * its own checks. The wait after a broken-off cast lives in three fields that update alone
 * changes, so it needs the time of every frame.
 */
using static yxMobile.GameDataSet;

namespace yxMobile;

/// <summary>Cool-downs, the checks before a use, and the release of the stacked skill.</summary>
public sealed partial class ShortcutManager2
{
    /// <summary>Seconds of the motion with which a cast breaks off.</summary>
    private const float CastCancelSeconds = 1.122f;

    /// <summary>
    /// True while any other motion plays, so that the next break-off starts the wait anew. During
    /// the same motion only a changed count restarts it.
    /// </summary>
    private bool m_resetCastCancelTimer = true;
    private float m_castCancelLeftTime;
    private int m_lastCastCancelUpdateCount;

    private static string CUAI_RESULT_ERRLOG_SIZE => Game.replaceAccountBuffSizeLimit(Texts.MES_INDEX_SP_29415);

    private static string CUAI_RESULT_ERRLOG_BUFF_LINE => Texts.MES_INDEX_SP_29416;

    private static string CUAI_RESULT_ERRLOG_COVER_MAX => Texts.MES_INDEX_SP_29417;

    private static DrawObjectManagerObject? Selected => Objects.getSelect();

    /// <summary>Every frame: sends the stacked skill once the cast before it is over.</summary>
    public void update(float flameTime)
    {
        int motion = Game.m_myCharacter?.getAction() ?? ORVPlayerCharacter.MOTION_IDLE;
        // Counted down before the motion is looked at, so a wait that begins in this frame keeps
        // its full length.
        m_castCancelLeftTime = Math.Max(m_castCancelLeftTime - flameTime, 0);
        if (motion != ORVPlayerCharacter.MOTION_CASTCANCEL)
        {
            m_resetCastCancelTimer = true;
            bool isAtEase = motion is ORVPlayerCharacter.MOTION_IDLE or ORVPlayerCharacter.MOTION_WALK or ORVPlayerCharacter.MOTION_RUN;
            // Idling, walking and running keep the rest of the wait: 0.5 seconds after its start,
            // 0.622 of the 1.122 are still to pass. Any other motion drops the rest at once.
            m_castCancelLeftTime = isAtEase ? m_castCancelLeftTime : 0;
        }
        else if (m_resetCastCancelTimer || m_lastCastCancelUpdateCount != Game.m_myMotionChangedFromAkaeCount)
        {
            m_resetCastCancelTimer = false;
            m_lastCastCancelUpdateCount = Game.m_myMotionChangedFromAkaeCount;
            m_castCancelLeftTime = CastCancelSeconds;
        }
        if (!Game.isCastingAnimMeter() && m_castCancelLeftTime == 0 && Attacks.getSkillStackId() != -1)
        {
            Attacks.sendSkillStack();
        }
    }

    /// <summary>Call when the lines that cool down have changed.</summary>
    public void updateSkillStatus()
    {
        long now = JavaSystem.currentTimeMillisStatic();
        foreach ((_, _, ShortcutData slot) in Slots.Where(static one => one.Slot is { m_id: not 0, m_lineId: not 0, m_reserved: false }))
        {
            SkillStatusSet? line = Game.getSkillStatusSet(slot.m_lineId);
            if (line is null)
            {
                slot.m_useTime = now;
                // Only the potion and boost entries have this second source. For other slots the
                // line stays null and a recast already running goes on untouched.
                line = slot.IsSpecialEntry ? Game.getSpecialSkillStatusSet(slot.m_id) : null;
            }
            if (line is { m_baseTime: < 1 })
            {
                slot.m_recastTime = 0;
            }
            else if (line is not null)
            {
                // getUpdateTime is taken as the time left. With a base of 10000 and 4000 left,
                // 6000 have passed: the start lies 6000 before now and the bar is 60, as
                // ProceedRecast computes from that start.
                long passed = (long)line.m_baseTime - line.getUpdateTime();
                slot.m_recastTime = line.m_baseTime;
                slot.m_recastAnimTimer = now - passed;
                slot.m_recastBar = (int)Math.Clamp(passed * 100 / line.m_baseTime, 0, 100);
            }
        }
    }

    public void setShortcutSkillRecast(int palletNo, int no)
    {
        if (getShortcutPalleteDate(palletNo, no) is { m_recastTime: > 0 } slot)
        {
            (slot.m_recastAnimTimer, slot.m_recastBar) = (JavaSystem.currentTimeMillisStatic(), 0);
        }
        if (palletNo == m_palletNo)
        {
            Bar?.startUseAnim(no);
        }
    }

    /// <summary>The skill was not cast: it can be used again.</summary>
    public void stopShortcutSkillRecast(int skillId)
    {
        if (getShortcutSkill(skillId) is [int palletNo, int no])
        {
            stopShortcutSkillRecast(palletNo, no);
        }
    }

    /// <summary>
    /// This clears the length too, so setShortcutSkillRecast starts no bar here until
    /// updateSkillStatus or a new fill sets one.
    /// </summary>
    public void stopShortcutSkillRecast(int palletNo, int no) => getShortcutPalleteDate(palletNo, no)?.StopRecast();

    /// <returns>The first reason against it.</returns>
    public SkillEnableResult checkUseSkill(long skillId)
    {
        // An id beyond the range of int becomes its limit instead of wrapping round to another
        // skill's id.
        int id = int.CreateSaturating(skillId);
        SkillEnableResult result = Game.isSkillEnable(id, checkParamMana: true, checkParamEtc: true, checkParamRange: false);
        if (result is not (SkillEnableResult.OK or SkillEnableResult.ITEM_BROKEN))
        {
            return result;
        }
        // The flag counts only for a skill with a casting time, the meter by itself. Range is
        // asked last, so CASTING wins over a target out of reach.
        bool isCast = Game.m_skillCastId == id
            && (Game.isCastingAnimMeter() || (Game.m_skillCastFlag && Game.getSkillDataSetFromAll(id)?.m_castingTime > 0));
        return isCast ? SkillEnableResult.CASTING : Game.checkSkillTargetRange(id);
    }

    /// <param name="itemId">The source id.</param>
    public bool isUseItemRange(int itemId) => Game.findItemDataSet(itemId) switch
    {
        null => false,
        { nUseTargetType: SKILLTGT_TYPE_SELF } or { nUseSubTargetType: SKILLSUBTGT_TYPE_SELECT_ON } or { nUseTargetRange: < 0 } => true,
        var item => Selected is { } target && target.okTargetType(item.nUseTargetType)
            && item.nUseTargetRange >= (int)target.calcAttackDist(Game.m_myPos, Game.m_myModelAddBattleRadiusXZ),
    };

    /// <summary>Uses the item, lets the player pick its target, or tells why not.</summary>
    public void checkShortCutItem(ItemDataSet item)
    {
        if (!Game.checkUseItemLimit(item))
        {
            return;
        }
        if (Game.checkUseAccountItem(item) is not 0 and var objection)
        {
            Game.addSystemMessage(objection switch { 1 => CUAI_RESULT_ERRLOG_SIZE, 2 => CUAI_RESULT_ERRLOG_BUFF_LINE, _ => CUAI_RESULT_ERRLOG_COVER_MAX });
        }
        else if (item is { nUseTargetType: not SKILLTGT_TYPE_SELF, nUseSubTargetType: SKILLSUBTGT_TYPE_SELECT_ON })
        {
            AskForTarget(Game, item);
        }
        else if (item.nUseTargetType == SKILLTGT_TYPE_SELF
            || (Selected is { } target && AttackKeepAndEffect.MayAimAt(Game, target.m_characterGroupId, target.m_characterId)))
        {
            // The current target goes along even when the item is for the user alone. Without a
            // target that may be aimed at, other items send nothing.
            Game.SendItemUse(SendMessage.ITEM_COMMAND_ID_USE, item.lItemId, Game.m_nowTargetGroup, Game.m_nowTargetId);
        }
    }

    private static void AskForTarget(GameDataSet game, ItemDataSet item)
    {
        int targetType = item.nUseTargetType;
        // No groups means nothing to choose from, so no window opens.
        if (makeObjectGroupViewIdFromSkillTargetType(targetType) is not 0 and var groups)
        {
            game.openItemSubTargetSelectWindow(item.getNameWithDU(), SendMessage.ITEM_COMMAND_ID_USE, item.lItemId, groups,
                makeCheckAliveFromSkillTargetType(targetType), item.nUseTargetRange, targetType);
        }
    }
}
