/*
 * Moves the filled slots on in proceed and shows the rows of the cut-ins in draw. GateOf decides
 * for both which slots take part; procEffect passes these to Advance, which counts prompts down
 * and hands cut-ins to AdvanceCutIn. A slot ends through cleanup, and a BOOK_COMPLETE cut-in
 * offers a BOOK_OPEN prompt as it goes. After the slots, proceed may open the dialogs for auto
 * party and LV30 if the player is free to follow them.
 */
using static yxMobile.CAdventureNotifier.EFFECT_TYPE;

namespace yxMobile;

/// <summary>The notices in each frame.</summary>
public sealed partial class CAdventureNotifier
{
    /// <summary>Pixels from the left edge at which a cut-in is out of sight, besides a third of the screen.</summary>
    private const int OutOfSight = 370;

    /// <summary>Which notices go on in this frame.</summary>
    private enum Gate
    {
        Closed, EventOnly, Open
    }

    public void proceed()
    {
        if (Game.availablePartyMemberIdList && Game.m_partyMemberInfo is not null)
        {
            forceRemoveAutoPartyNotify();
        }
        procEffect(Game);
        // Comes after procEffect, so a waiting invitation holds back only the dialogs below, not
        // the notices.
        if (Game.m_PartyManageInfo.isInviteRequest() || !isOpenKeyEnable())
        {
            return;
        }
        bool isAlive = Game.getMyHp() > 0; // 0 also until the server has told
        if (containsEffect(AUTOPARTY_OPEN) && isForceOpenAutoParty() && Game.m_controlMode != GameDataSet.CTRLMODE_QUEST_NAVI_UI && isAlive)
        {
            Game.openDialogAutoParty();
        }
        if (m_bRequestNotifyLV30 && isOpenKeyEnable())
        {
            Game.openDialogLV30();
            clearLV30();
        }
    }

    public void draw(Graphics? g, int dcFlags)
    {
        Gate gate = GateOf(Game);
        if (g is null || (dcFlags & IModeGameMainObserverDCF.DCF_GM_MOVIE) != 0 || gate == Gate.Closed)
        {
            return;
        }
        foreach (Effect effect in _effects)
        {
            if (IsCutIn(effect.type) && (gate == Gate.Open || effect.isInEventProc) && effect.m_UI_Notifier is { } row)
            {
                ZQUITools.SetObjActive(row.Node, true);
                _view?.TweenStart();
            }
        }
    }

    /// <summary>
    /// The order matters: while isDrawAdventureNotifier holds, an open vendor window still gives
    /// EventOnly. In the tutorial zone an open layer does not close the gate.
    /// </summary>
    private static Gate GateOf(GameDataSet game) => game.m_exclusiveLayer is null || game.isTutorialZone() ? Gate.Open
        : Npcs.isDrawAdventureNotifier() ? Gate.EventOnly
        : game.m_vendorWindow.isOpenLayer() ? Gate.Open
        : Gate.Closed;

    private void procEffect(GameDataSet game)
    {
        Gate gate = GateOf(game);
        _view?.IsShown = gate != Gate.Closed; // their time stands still, and a window may let the field show through
        if (gate == Gate.Closed)
        {
            return;
        }
        bool dismisses = (InputPoller.CountPoint == 1 && InputPoller.isSimpleTouchDown()) || _keys.edgeKey(DisplayKeyCode.KEY_SELECT);
        bool showsBook = false;
        foreach (Effect effect in _effects)
        {
            if (effect.type != NONE && (gate == Gate.Open || effect.isInEventProc))
            {
                Advance(game, effect, dismisses, ref showsBook);
            }
        }
        flagDispBookIcon = showsBook;
        if (m_soundFlag)
        {
            m_soundFlag = false;
            playCompleteSE();
        }
    }

    private void Advance(GameDataSet game, Effect effect, bool dismisses, ref bool showsBook)
    {
        bool isOver = false;
        switch (effect.type)
        {
            case BOOK_OPEN:
                isOver = !game.isTutorialZone() && _bookTimer.Count(isBookOpenKeyEnable());
                // createEffect reuses the slot of a BOOK_OPEN that is already there, so no second
                // one overwrites this answer later in the loop.
                showsBook = !isOver;
                break;
            case ADVENTURENOTE_OPEN:
                isOver = _adventureNoteTimer.Count(isAdventureNoteOpenKeyEnable());
                break;
            case AUTOPARTY_OPEN:
                isOver = _autoPartyTimer.Count(isAutoPartyOpenKeyEnable());
                break;
            // The guard itself runs the clock, even when the player could not follow a prompt.
            // Until the time is over no case matches and the slot waits.
            case AUTOPARTY_TIMER when _autoPartyTimer.Count(true):
                // isOver must stay false here: the new prompt takes the first free slot, which can
                // be this very one, and the cleanup below would wipe it.
                notifyAutoPartyOpen(); // takes the place of the reservation
                break;
            case BOSS_REQ_COOP_OPEN:
                isOver = _bossReqCoopTimer.Count(isReqCoopOpenKeyEnable());
                break;
            case QUEST_DETAILS when !game.isOpen_EventWindow() && !game.isWindowBusy() && !game.m_gameMenu.m_menuNavi.enable:
                game.m_adventureNoteWindow.openOneshotQuestDetails();
                isOver = true;
                break;
            case var type when IsCutIn(type):
                AdvanceCutIn(effect, dismisses);
                break;
        }
        if (isOver)
        {
            effect.cleanup();
        }
    }

    private void AdvanceCutIn(Effect effect, bool dismisses)
    {
        bool leaves = false;
        if (effect.procMode == CutInPhase.Stays)
        {
            // Counted from the arrival, as createTime is set anew then. On a screen 1920 wide the
            // next goal is -640 - 370 = -1010.
            if (Now >= effect.createTime + CUTTIN_EFFECT_DISP_TIME)
            {
                (effect.procMode, effect.work) = (CutInPhase.SlidesOut, -(LayoutObject.m_DeviceScreenWidth / 3) - OutOfSight);
                OfferBook(effect);
            }
        }
        else
        {
            // Each frame covers half of the way left, and only leftwards, so the goal must lie to
            // the left. With 100 pixels to go the steps are 50, 25, 12, 6, 3, 2 and 1; the eighth
            // is 0, one pixel short of the goal, and ends the slide.
            int step = Math.Abs((effect.x - effect.work) / 2);
            effect.x -= step;
            if (step < 1 && effect.procMode == CutInPhase.SlidesIn)
            {
                (effect.procMode, effect.createTime) = (CutInPhase.Stays, Now);
            }
            else
            {
                leaves = step < 1;
            }
        }
        // One press clears each cut-in that stays or is on its way out, but none that is still
        // sliding in.
        if (dismisses && !leaves && effect.procMode != CutInPhase.SlidesIn)
        {
            // A cut-in that slides out made its offer when it stopped staying; a second one would
            // restart the prompt's time.
            if (effect.procMode == CutInPhase.Stays)
            {
                OfferBook(effect);
            }
            leaves = true;
        }
        if (leaves)
        {
            effect.cleanup();
            _view?.TweenEnd();
        }
    }

    private void OfferBook(Effect effect)
    {
        if (effect.type == BOOK_COMPLETE)
        {
            createEffect(BOOK_OPEN);
        }
    }
}
