/*
 * Holds the current offer and runs its life: search, display, use and withdrawal. proceed drives
 * it by withdrawing an offer that is too old or no longer valid, and by searching for a new one
 * when the timer allows and no result is awaited. A press reaches exeAutoSkill, which sends the
 * item or skill and drops the offer. Two clocks are shared by these steps: m_updateTimer spaces
 * the searches, and m_waitResultTimer blocks them from the sending until noticeAutoSkillResult or
 * the timeout.
 */
using static yxMobile.GameDataSet;

namespace yxMobile;

/// <summary>In a fight, keeps one skill or item on offer for the action button. Times are milliseconds of the client's clock.</summary>
public sealed partial class CAutoSkill : IModeGameMainObserver, IBattleEffectObserver
{
    /// <summary>The values of the option: the button offers heals and bursts, anything, or nothing.</summary>
    public const int TypeHealOnly = 0, TypeAll = 1, TypeOff = 2;

    /// <summary>
    /// An offer lasts 30 seconds. The shorter times are pauses before the next search: 1 second
    /// after one that found nothing, 3 after an offer was dropped. Both are made by dating
    /// m_updateTimer back.
    /// </summary>
    private const int AUTO_SKILL_UPDATE_TIME_MS = 30000, AUTO_SKILL_NOT_FOUND_TIME_MS = 1000;
    private const int AUTO_SKILL_INVALID_TIME_MS = 3000, AUTO_SKILL_WAIT_TIMEOUT_MS = 60000;

    /// <summary>When the last search counts as made; 0 searches at once.</summary>
    private long m_updateTimer;

    /// <summary>When the use was sent whose result is awaited; 0 for none.</summary>
    private long m_waitResultTimer;
    private ActionSkill m_actionSkill = ActionSkill.None;
    /// <summary>
    /// Set when the player declines a healing item; cleared by reset or by the next search that
    /// finds an offer.
    /// </summary>
    private bool m_disableFindHealHPItem;

    private static int OptionType => Options.getAutoSkillType();

    private static long Now => JavaSystem.currentTimeMillisStatic();

    public static string getActionSkillInfo(string name, string info) => $"{name}{Texts.MES_INDEX_SP_00726}{info}";

    public bool initialize()
    {
        reset(all: true);
        return true;
    }

    public void cleanup() => reset(all: true);

    public void exit() => reset(all: true);

    /// <summary>
    /// A result still awaited stays awaited across the change, while the offer, the search timer
    /// and the ban on healing items start afresh.
    /// </summary>
    public void changeBattleMode(bool battle) => reset(all: false);

    /// <param name="all">Also stops waiting for a result.</param>
    public void reset(bool all)
    {
        m_actionSkill = ActionSkill.None;
        m_updateTimer = 0;
        m_disableFindHealHPItem = false;
        m_waitResultTimer = all ? 0 : m_waitResultTimer;
    }

    public void proceed(float flameTime)
    {
        // Ends the wait after a minute, because a result that is never reported would otherwise
        // block the searches for good.
        if (isWaitingUseSkill() && Now - m_waitResultTimer > AUTO_SKILL_WAIT_TIMEOUT_MS)
        {
            m_waitResultTimer = 0;
        }
        if (!Game.isBattleMode() || OptionType == TypeOff || !Game.m_myStatus.isActable())
        {
            // Only a standing offer is reset here. Without one, the pause left by the last search
            // or withdrawal runs on.
            if (isActionSkill())
            {
                reset(all: false);
            }
            return;
        }
        bool isDue = m_updateTimer == 0 || Now - m_updateTimer > AUTO_SKILL_UPDATE_TIME_MS;
        if (isActionSkill())
        {
            // Withdrawing and searching are separate branches, so a dropped offer is not replaced
            // in the same frame but only after the pause.
            if (isDue || !IsOfferValid(Game))
            {
                invalidateActionSKill();
            }
        }
        else if (isDue && !Game.isWindowBusy() && isUseActionSkillState(checkSilence: false) && !isWaitingUseSkill())
        {
            updateAutoSkill();
        }
    }

    public void draw(Graphics g, int drawType, int dcFlags)
    {
        if ((dcFlags & IModeGameMainObserverDCF.DCF_GM_MOVIE) == 0)
        {
            // Nothing is painted here; only the type goes to the menu. The cast works by number,
            // so both enums must keep the same order. With canAct true the result is never
            // DISABLE.
            Game.m_gameMenu.SetActionButtonType((GameMenu.ActionButtonType)ActionButtonType.KindFor(Game, canAct: true));
        }
    }

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl)
    {
    }

    public void startDamageMeEffect(int attackGroupId, int attackCharaId)
    {
    }

    public void startDamageTgtEffect()
    {
    }

    public ActionSkill getActionSkill() => m_actionSkill;

    public bool isActionSkill() => isActionSkill_Skill() || isActionSkill_Item();

    public bool isActionSkill_Skill() => m_actionSkill.m_skillId != 0;

    public bool isActionSkill_Item() => m_actionSkill.m_itemId != 0;

    public int getActionSkill_SkillId() => m_actionSkill.m_skillId;

    public long getActionSkill_ItemId() => m_actionSkill.m_itemId;

    public bool isWaitingUseSkill() => m_waitResultTimer != 0;

    [Spare]
    public bool isActionSkillWithWait() => isActionSkill() || isWaitingUseSkill();

    public string getActionSkillInfoStr() => Game.m_controlMode == CTRLMODE_NORMAL ? m_actionSkill.m_infoStr : "";

    /// <returns>True when the offer was carried out, whether or not its request could be written.</returns>
    public bool exeAutoSkill()
    {
        // Kept in a local because using an item already replaces m_actionSkill on its way through
        // noticeExeUseItem.
        ActionSkill offer = m_actionSkill;
        if (isActionSkill_Item())
        {
            exeUseItem(offer.m_itemId);
        }
        else if (!isActionSkill_Skill())
        {
            return false;
        }
        else if (!offer.m_elementalCharge
            && Game.isSkillEnable(offer.m_skillId, checkParamMana: true, checkParamEtc: false, checkParamRange: true) != SkillEnableResult.OK)
        {
            OfferManaItem(Game);
            return false;
        }
        else
        {
            SendSkill(Game, offer);
        }
        invalidateActionSKill();
        return true;
    }

    public void exeUseItem(long itemId)
    {
        if (Game.findItemDataSet(itemId) is not null
            && Game.SendItemUse(SendMessage.ITEM_COMMAND_ID_USE_AUTO_SKILL, itemId, OBJECT_GROUP_PC, Game.m_myCharacterId))
        {
            noticeExeUseItem(use: true);
        }
    }

    /// <param name="use">False when the player declined: no other healing item is offered until a skill has been.</param>
    public void noticeExeUseItem(bool use)
    {
        m_waitResultTimer = use ? Now : m_waitResultTimer;
        // Joined with or, so using an item later does not lift a ban that an earlier refusal set.
        m_disableFindHealHPItem |= !use;
        invalidateActionSKill();
    }

    public void noticeAutoSkillResult() => m_waitResultTimer = 0;

    private static bool isUseActionSkillState(bool checkSilence) =>
        Game is { m_nowCasting: false, m_myStatus: var status } && status.isActable() && !(checkSilence && status.isSilence());

    private static bool IsUsable(int skillId, bool checkMana) =>
        Game.isSkillEnable(skillId, checkMana, checkParamEtc: true, checkParamRange: true) == SkillEnableResult.OK;

    private bool IsOfferValid(GameDataSet game)
    {
        ActionSkill offer = m_actionSkill;
        // Silence withdraws a skill but leaves an item on offer.
        if (game.isWindowBusy() || !isUseActionSkillState(checkSilence: isActionSkill_Skill())
            || (offer.m_skillTargetType == SKILLTGT_TYPE_MONSTER && !game.m_nowTargetEnableAttack))
        {
            return false;
        }
        return isActionSkill_Item()
            ? checkUseItem(game.findItemDataSet(offer.m_itemId), checkBuffLine: true)
            : IsUsable(offer.m_skillId, checkMana: false) && (IsUsable(offer.m_skillId, checkMana: true) || checkUseHealMPItem());
    }

    private void invalidateActionSKill()
    {
        m_actionSkill = ActionSkill.None;
        // Dated 27 seconds back, so the 30 second limit passes 3 seconds from now. At least 1,
        // because 0 would mean a search at once.
        m_updateTimer = Math.Max(Now - (AUTO_SKILL_UPDATE_TIME_MS - AUTO_SKILL_INVALID_TIME_MS), 1);
    }

    private void updateAutoSkill()
    {
        m_actionSkill = findAutoSkill(checkMana: true);
        // The second search admits skills that lack only mana. exeAutoSkill turns a press on one
        // of them into the offer of an item for MP, which OfferManaItem refuses in the tutorial
        // zone, hence the same test here.
        if (!isActionSkill() && checkUseHealMPItem() && !Game.isTutorialZone())
        {
            m_actionSkill = findAutoSkill(checkMana: false);
        }
        m_disableFindHealHPItem &= !isActionSkill();
        // Now gives the new offer its full 30 seconds; a search without result is dated 29 seconds
        // back and repeats after 1.
        m_updateTimer = isActionSkill() ? Now : Now - (AUTO_SKILL_UPDATE_TIME_MS - AUTO_SKILL_NOT_FOUND_TIME_MS);
    }

    private void OfferManaItem(GameDataSet game)
    {
        if (!game.isTutorialZone() && findHealItem(healHP: false, game.getMyMaxMana() - game.getMyMana(), fromItemShortcut: false) is { } item)
        {
            // m_updateTimer is left alone, so the item only has what remains of the skill's 30
            // seconds.
            m_actionSkill = new(item);
        }
        else
        {
            invalidateActionSKill();
        }
    }

    private void SendSkill(GameDataSet game, ActionSkill offer)
    {
        (int group, int id) = offer.m_skillTargetType == SKILLTGT_TYPE_PC
            ? (OBJECT_GROUP_PC, game.m_myCharacterId)
            : (game.m_nowTargetGroup, game.m_nowTargetId);
        // The wait begins only if the request could be written; otherwise the next search is held
        // up by nothing but the 3 second pause.
        if (Requests.clientActionCommandNotify(game.m_myPos, game.getJumpCounter(), ActionGroup.SkillOnTarget,
            offer.m_skillId, offer.m_skillTargetType, offer.m_name, group, id))
        {
            m_waitResultTimer = Now;
        }
    }
}
