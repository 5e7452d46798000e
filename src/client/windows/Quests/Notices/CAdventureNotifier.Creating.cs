/*
 * Puts notices and prompts into the shared slots and takes them out again. Each notify method goes
 * through createEffect, which picks a slot, stamps it and starts the prompt's timer or the
 * cut-in's slide, where the type has one; procEffect then moves the slot on. Remove empties slots
 * early for the methods that take notices back, while clearLV30 only drops a request flag that
 * uses no slot.
 */
using static yxMobile.CAdventureNotifier.EFFECT_TYPE;

namespace yxMobile;

/// <summary>What others tell the notifier, and take back.</summary>
public sealed partial class CAdventureNotifier
{
    private const int PromptTime = 60000, CoopTime = 180000, AutoPartyDelay = 15000, FirstGoal = -40;

    /// <summary>
    /// The cut-ins that IsCutIn accepts, except BOSS_APPEARANCE_ANIME, together with the BOOK_OPEN
    /// prompt that follows BOOK_COMPLETE.
    /// </summary>
    private static readonly EFFECT_TYPE[] s_bookNotices =
        [BOOK_COMPLETE, BOOK_GET, BOOK_OPEN, REGIST_MONSTER, COMPLETE_MONSTER, REGIST_ITEM, QUEST_TARGET, QUEST_CLEAR];

    /// <summary>
    /// PromptTimer is a struct that changes itself, so these must not be readonly: Count would work
    /// on a copy and the time would not run down.
    /// </summary>
    private PromptTimer _bookTimer, _adventureNoteTimer, _autoPartyTimer, _bossReqCoopTimer;

    public void notifyBookComplete() => createEffect(BOOK_COMPLETE);

    public void notifyBookGet(string? effectText) => createEffect(BOOK_GET, effectText);

    public void notifyRegistMonster(string? effectText) => createEffect(REGIST_MONSTER, effectText);

    public void notifyCompleteMonster(string? effectText) => createEffect(COMPLETE_MONSTER, effectText);

    public void notifyRegistItem(string? effectText) => createEffect(REGIST_ITEM, effectText);

    /// <summary>The aim of a quest is reached.</summary>
    public void notifyQuestTargetSet(string? effectText) => createEffect(QUEST_TARGET, effectText);

    public void notifyQuestClearSet() => createEffect(QUEST_CLEAR);

    public void notifyBossAppearanceOpen() => createEffect(BOSS_APPEARANCE_ANIME);

    [Spare]
    public void notifyAdventureNoteOpen() => createEffect(ADVENTURENOTE_OPEN);

    public void notifyAutoPartyOpen() => createEffect(AUTOPARTY_OPEN);

    /// <summary>Later, when the player has looked around.</summary>
    public void reserveNotifyAutoPartyOpen() => createEffect(AUTOPARTY_TIMER);

    public void notifyForgeOpen() => createEffect(FORGE_OPEN);

    public void notifyChargeOpen() => createEffect(CHARGE_OPEN);

    [Spare]
    public void notifyBossReqCoopOpen() => createEffect(BOSS_REQ_COOP_OPEN);

    /// <summary>The details of a quest open as soon as nothing else does.</summary>
    public void notifyQuestDetails() => createEffect(QUEST_DETAILS);

    public void clearLV30() => m_bRequestNotifyLV30 = false;

    public void forceRemoveAdventureNoteNotify() => Remove(ADVENTURENOTE_OPEN);

    public void forceRemoveAutoPartyNotify()
    {
        Remove(AUTOPARTY_OPEN);
        Remove(AUTOPARTY_TIMER);
    }

    public void forceRemoveBookNotify() => Array.ForEach(s_bookNotices, Remove);

    public void forceRemoveBossAppearanceNotify() => Remove(BOSS_APPEARANCE_OPEN);

    public void forceRemoveBossReqCoopNotify() => Remove(BOSS_REQ_COOP_OPEN);

    [Spare]
    public void clearForge() => Remove(FORGE_OPEN);

    [Spare]
    public void clearCharge() => Remove(CHARGE_OPEN);

    private void Remove(EFFECT_TYPE type)
    {
        // Cut-ins of one type can fill several slots, hence the loop. It ends because cleanup sets
        // the type to NONE; NONE itself must not be passed, as the same free slot would be found
        // forever.
        while (findEffect(type) is { } effect)
        {
            effect.cleanup();
        }
    }

    private void createEffect(EFFECT_TYPE type, string? text = null)
    {
        // These are removed first, so a reservation and its prompt do not stand together:
        // AUTOPARTY_OPEN clears a waiting AUTOPARTY_TIMER, which also frees a slot for it.
        bool replaces = type is AUTOPARTY_OPEN or AUTOPARTY_TIMER or BOSS_REQ_COOP_OPEN;
        if (replaces && type == BOSS_REQ_COOP_OPEN)
        {
            forceRemoveBossReqCoopNotify();
        }
        else if (replaces)
        {
            forceRemoveAutoPartyNotify();
        }
        // A cut-in needs a free slot of its own, so two of one type can run side by side. Other
        // types reuse the slot they already have.
        if (((IsCutIn(type) ? null : findEffect(type)) ?? findEffect(NONE)) is not { } slot)
        {
            return;
        }
        (slot.type, slot.x, slot.createTime) = (type, 0, Now);
        switch (type)
        {
            // In the tutorial zone the timer is not started, and Advance does not count it there
            // either.
            case BOOK_OPEN when !Game.isTutorialZone():
                _bookTimer.Restart(PromptTime);
                break;
            case ADVENTURENOTE_OPEN:
                _adventureNoteTimer.Restart(PromptTime);
                break;
            case AUTOPARTY_OPEN or AUTOPARTY_TIMER:
                _autoPartyTimer.Restart(type == AUTOPARTY_OPEN ? PromptTime : AutoPartyDelay);
                break;
            case BOSS_REQ_COOP_OPEN:
                _bossReqCoopTimer.Restart(CoopTime);
                break;
            case var _ when IsCutIn(type):
                BeginCutIn(slot, text);
                break;
        }
    }

    /// <summary>
    /// Without a live view the row is null: draw skips it, yet its phases still run and free the
    /// slot. The sound is shared, so of two cut-ins begun before it plays, only the later one's is
    /// heard.
    /// </summary>
    private void BeginCutIn(Effect slot, string? text)
    {
        (slot.x, slot.work, slot.procMode) = (Utilzq3d.DISPLAY_W, FirstGoal, CutInPhase.SlidesIn);
        slot.isInEventProc = slot.type == QUEST_CLEAR;
        slot.m_UI_Notifier = _view.Live() ? _view.GetNotifier(slot.type) : null;
        slot.m_UI_Notifier?.SetMessage(text ?? "");
        (m_soundFlag, m_soundId) = (true, slot.type == BOSS_APPEARANCE_ANIME ? PlaySE_ID.Warning : PlaySE_ID.BookComplete);
    }
}
