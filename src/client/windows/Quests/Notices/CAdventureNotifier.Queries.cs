/*
 * Tells which notices and prompts hold a slot, and whether the player could follow a prompt now.
 * findEffect serves the searches by type, and createEffect too, which looks for NONE to get a free
 * slot. The KeyEnable methods also steer the clocks: Advance passes their answers to the prompt
 * timers, and time counted with a false answer is not taken off.
 */
using static yxMobile.CAdventureNotifier.EFFECT_TYPE;

namespace yxMobile;

/// <summary>What others ask the notifier.</summary>
public sealed partial class CAdventureNotifier
{
    public Effect? findEffect(EFFECT_TYPE type)
    {
        foreach (Effect effect in _effects)
        {
            if (effect.type == type)
            {
                return effect;
            }
        }
        return null;
    }

    public bool containsEffect(EFFECT_TYPE type) => findEffect(type) is not null;

    /// <summary>The player is in the field and can follow a prompt.</summary>
    public bool isOpenKeyEnable() => Game is
    {
        m_controlMode: not (GameDataSet.CTRLMODE_MENU or GameDataSet.CTRLMODE_PLDEAD or GameDataSet.CTRLMODE_PL_REVIVE),
        m_exclusiveLayer: null
    } && !Game.isMiniMapFullScreenMode();

    public bool isBookOpenKeyEnable() => isOpenKeyEnable();

    public bool isReqCoopOpenKeyEnable() => isOpenKeyEnable();

    /// <summary>
    /// The book goes first: while it is prompted, the time of the note's prompt does not run down.
    /// </summary>
    public bool isAdventureNoteOpenKeyEnable() => !isPromptBookOpen() && isOpenKeyEnable();

    /// <summary>
    /// When the forced dialog is due, proceed opens that instead, so the prompt neither shows nor
    /// counts down.
    /// </summary>
    public bool isAutoPartyOpenKeyEnable() => !Game.m_PartyManageInfo.isInviteRequest() && !isForceOpenAutoParty() && isOpenKeyEnable();

    /// <summary>The dialog comes by itself at the first arrival after a login.</summary>
    public bool isForceOpenAutoParty() =>
        Options.isAutoPartyLoginPopupEnable() && Game.m_onMapReqCount == 1;

    /// <summary>
    /// BOOK_COMPLETE counts as well, because OfferBook follows it with BOOK_OPEN.
    /// </summary>
    public bool isPromptBookOpen() => containsEffect(BOOK_OPEN) || containsEffect(BOOK_COMPLETE);

    [Spare]
    public bool isPromptAdventureNoteOpen() => containsEffect(ADVENTURENOTE_OPEN);

    [Spare]
    public bool isDispAdvIcon() => isPromptAdventureNoteOpen();

    public bool isPromptAutoPartyOpen() => isAutoPartyOpenKeyEnable() && containsEffect(AUTOPARTY_OPEN);

    [Spare]
    public bool isPromptForgeOpen() => containsEffect(FORGE_OPEN);

    [Spare]
    public bool isDispForgeIcon() => isPromptForgeOpen();

    [Spare]
    public bool isPromptChargeOpen() => containsEffect(CHARGE_OPEN);

    [Spare]
    public bool isDispChargeIcon() => isPromptChargeOpen();

    [Spare]
    public bool isPromptBossReqCoopOpen() => isOpenKeyEnable() && containsEffect(BOSS_REQ_COOP_OPEN);

    /// <summary>
    /// procEffect leaves the flag as it was while the gate is Closed. A layer is open then, so
    /// isOpenKeyEnable is false and hides the icon.
    /// </summary>
    public bool isDispBookIcon() => flagDispBookIcon && isOpenKeyEnable();

    public bool isPlayingCutInEffect()
    {
        foreach (Effect effect in _effects)
        {
            if (IsCutIn(effect.type))
            {
                return true;
            }
        }
        return false;
    }

    /// <summary>
    /// BeginCutIn sets the flag for QUEST_CLEAR and cleanup drops it, so such a cut-in keeps this
    /// true until its slot is freed.
    /// </summary>
    public bool isPlayingInEventProcEffect()
    {
        foreach (Effect effect in _effects)
        {
            if (effect.isInEventProc)
            {
                return true;
            }
        }
        return false;
    }
}
