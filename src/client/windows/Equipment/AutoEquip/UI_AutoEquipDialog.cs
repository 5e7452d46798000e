/*
 * Takes better items from Game.m_autoEquipInfoList one at a time, asks whether to wear each, waits
 * for the server and then shows the character until a key or touch closes the notice. The path is
 * None, Confirm, Wait, Result: proceed opens the next offer when nothing is open, the first button
 * calls sendEquipMessage, and noticeItemAutoEquipCommandResult brings the result. m_phaseType says
 * which step runs, and CloseViews clears the view of the step before. cleanup ends a round, while
 * exit first puts an unanswered offer back in the queue.
 */
using static yxMobile.AutoEquipInfoList;

namespace drawLib;

/// <summary>Offers better items one at a time while the field is quiet, and lets the player admire the result.</summary>
public sealed class UI_AutoEquipDialog
{
    private const int AUTO_EQUIP_COMMAND_EQUIP = 0;

    /// <summary>Milliseconds: for the server's answer, and until the camera goes on by itself after the player has turned it.</summary>
    private const long AnswerTime = 60_000, ManualCameraTime = 10_000;

    private const float OrbitSpeed = 28.5f; // degrees a second

    /// <summary>
    /// Set together with Phase.Confirm and kept until cleanup, so it is not null in Confirm or
    /// Wait; exit relies on that.
    /// </summary>
    private AutoEquipInfo? m_activeAutoEquipInfo;
    private Phase m_phaseType;

    /// <summary>Results shown since it last closed for good.</summary>
    private int m_continueResultCount;

    /// <summary>The clock when the wait began, and at the last turn of the camera by hand; 0 for none.</summary>
    private long m_waitAutoEquipTimer, m_cameraManualControlTimer;

    private AutoEquipDialog? m_autoEquipDialog;
    private WaitDialog? m_waitDialog;
    private Node? _resultNotice;

    /// <summary>
    /// Confirm outlives its dialog when the player declines: the phase changes only when proceed
    /// takes the next offer or cleans up.
    /// </summary>
    private enum Phase
    {
        None, Confirm, Wait, Result
    }

    private static long Now => JavaSystem.currentTimeMillisStatic();

    /// <summary>
    /// Compares the id, so that an event camera begun under another id is neither turned nor
    /// cancelled here.
    /// </summary>
    private static bool HasCamera => Game.m_eventCameraId == GameDataSet.EVENTCAMERA_ID_AUTO_EQUIP;

    public void initialize() => cleanup(exitMode: false);

    /// <summary>
    /// A hidden question counts as closed, which lets proceed call ShowNextOffer to bring it back.
    /// Result has no dialog, so its phase alone keeps this true.
    /// </summary>
    public bool isOpen() => m_autoEquipDialog.Live() ? m_autoEquipDialog.Node.Active : m_waitDialog.Live() || isEnableCameraManualControl();

    public bool isEnableCameraManualControl() => m_phaseType == Phase.Result;

    /// <summary>An offer goes back to its place in the queue unless the player or the server has answered it.</summary>
    public void exit()
    {
        if (m_phaseType == Phase.Wait || (m_phaseType == Phase.Confirm && m_autoEquipDialog.Live()))
        {
            // The offer keeps its m_addIndex and so its turn, but addInfo refuses it if an equal
            // or better one has since taken the slot.
            Game.m_autoEquipInfoList.addInfo(m_activeAutoEquipInfo!, reregistTop: true);
        }
        cleanup(exitMode: true);
    }

    public void proceed(float frametime)
    {
        if (!isOpen())
        {
            ShowNextOffer(Game);
        }
        else if (m_autoEquipDialog.Live() && Game.m_InfoDlgMan.isOpenDialog())
        {
            m_autoEquipDialog.Node.Active = false;
        }
        if (m_phaseType == Phase.Wait && Now - m_waitAutoEquipTimer > AnswerTime)
        {
            // The offer is dropped, not queued again. An answer that comes after this finds the
            // phase at None and is ignored.
            cleanup(exitMode: false);
        }
        // Outside Result the camera circles all the time. In Result a turn by hand stops it for
        // ten seconds; a timer of 0 lies far in the past, so the circling starts at once.
        if (HasCamera && (m_phaseType != Phase.Result || Now - m_cameraManualControlTimer > ManualCameraTime))
        {
            m_cameraManualControlTimer = 0;
            // At 28.5 degrees a second, a frame of 0.02 seconds turns the camera 0.57 degrees.
            Game.cameraRoundControl_Rotate(frametime * OrbitSpeed, dir: 1);
        }
    }

    /// <summary>The question reads its keys itself.</summary>
    public void keyEventProceed(MultiKeyInput keys)
    {
        if (m_phaseType != Phase.Result)
        {
            return;
        }
        if (GameDataSet.checkAndSet_SoftKey2(keys))
        {
            Requests.clientActionCommandNotify(Game.m_myPos, Game.getJumpCounter(), ActionGroup.Screenshot, 0, 0, "ss from auto equip");
        }
        else if (Game.cameraRoundControl(keys))
        {
            m_cameraManualControlTimer = Now;
        }
        if (GameDataSet.checkAndSet_SoftKey1() || InputPoller.isSimpleTouchUp() || keys.oneCheckKey(DisplayKeyCode.KEY_SELECT)
            || keys.oneCheckBack())
        {
            Sounds.PlaySEJoyCon(CSEManager.JoyConSE.Select);
            Game.m_userActionLog.addUserActionLog(UserActionLog.ActionType.AUTO_EQUIP_CLOSE, 0, 0, 0, "AutoEquipClose");
            // Gives the camera back even if offers remain; the next one starts it again.
            cleanup(exitMode: true);
        }
    }

    /// <summary>The server's answer.</summary>
    public void noticeItemAutoEquipCommandResult(bool result)
    {
        if (m_phaseType != Phase.Wait)
        {
            return;
        }
        if (result)
        {
            Sounds.PlaySE(PlaySE_ID.EquipChange);
        }
        m_continueResultCount++;
        CloseViews();
        // Must follow CloseViews and precede getNowInfomationStr: with the views gone only this
        // phase makes isOpen true, and without it the text would be empty.
        m_phaseType = Phase.Result;
        ShowResult(result ? getNowInfomationStr() : Texts.AUTO_EQUIP_FAILED);
    }

    /// <summary>The dialog never asks for a save, so it never waits for this answer.</summary>
    public void noticeItemAutoEquipSaveResult(bool result)
    {
    }

    /// <summary>Information about what the player can do now, in a line; empty while it is closed.</summary>
    public string getNowInfomationStr() => !isOpen() ? ""
        : isEnableCameraManualControl() ? $"{Texts.AUTO_EQUIP_WORN} {Texts.AUTO_EQUIP_LOOK_HINT}"
        : GPadBtnBadge.ReplaceString(Texts.AUTO_EQUIP_ANSWER_HINT);

    /// <summary>
    /// For a completed kit getSlotNo gives the lowest set bit, so a value of 8 means slot 3, and
    /// the offset moves it to the dress-up points.
    /// </summary>
    private static int findAutoEquipPoint(AutoEquipInfo offer) => offer.getSlotNo() + (offer.isDressUpComp() ? GameDataSet.ITEM_EQUIP_SLOT_DR_OFFSET : 0);

    private static ItemDataSet? WornAt(int point) => Game.m_itemList?.FirstOrDefault(item => item?.nEquipPoint == point);

    /// <summary>Notes the values of what is worn in the offer.</summary>
    private static bool BeatsWhatIsWorn(AutoEquipInfo offer, int point)
    {
        // Read when the offer is about to be shown, so a change of gear since it was queued
        // counts.
        ItemDataSet? worn = WornAt(point);
        if (worn is null || offer.isDressUpComp())
        {
            return true;
        }
        (offer.m_oldWeaponDamage, offer.m_oldArmorDef) = (worn.GetEquipWeaponDmg(), worn.GetEquipArmorDef());
        // Both sides are in hundredths: worn damage 50 and defence 0 make 5000, so an offer of
        // 5000 fails and 5001 passes. 100L keeps the product from overflowing an int.
        return worn.isDressUpFlagComp() || (offer.m_oldWeaponDamage + offer.m_oldArmorDef) * 100L < offer.m_point100;
    }

    /// <param name="exitMode">False keeps the camera for the next offer.</param>
    private void cleanup(bool exitMode)
    {
        CloseViews();
        (m_activeAutoEquipInfo, m_phaseType) = (null, Phase.None);
        // Without exitMode the camera goes only if no offer waits and no result was counted, which
        // avoids a jump between two offers.
        if (HasCamera && (exitMode || !Game.m_autoEquipInfoList.isData() && m_continueResultCount == 0))
        {
            Game.cancelEventCamera(GameDataSet.EVENTCAMERA_ID_AUTO_EQUIP);
            m_cameraManualControlTimer = 0;
        }
        m_continueResultCount = exitMode ? 0 : m_continueResultCount;
    }

    private void CloseViews()
    {
        if (m_autoEquipDialog.Live())
        {
            m_autoEquipDialog.Node.Active = true; // a hidden one could not finish closing
            m_autoEquipDialog.Close();
        }
        if (m_waitDialog.Live())
        {
            m_waitDialog.Close();
        }
        Scene.Destroy(_resultNotice.Live() ? _resultNotice : null);
        (m_autoEquipDialog, m_waitDialog, _resultNotice) = (null, null, null);
    }

    private void ShowNextOffer(GameDataSet game)
    {
        // Returning here leaves the queue and a hidden question as they are, so the next frame
        // tries again.
        if (game.isOpen_ExclusiveWindow() || game.m_exclusiveLayer is not null || game.isMyDead() || game.m_controlMode != GameDataSet.CTRLMODE_NORMAL
            || game.m_gameMenu is { m_menuNavi.enable: true, m_flagTutorialEnable: false }) // hints give way to an offer, other guidance would hide it
        {
            return;
        }
        // proceed comes here only when isOpen is false, so a live dialog is a hidden one.
        if (m_autoEquipDialog.Live())
        {
            m_autoEquipDialog.Node.Active = true;
            return;
        }
        AutoEquipInfoList offers = game.m_autoEquipInfoList;
        if (offers.isData() && !Options.isAutoEquipEnable())
        {
            offers.clear();
        }
        // popInfo removes what it returns, so the loop ends, and an offer that fails the checks is
        // gone for good.
        while (offers.isData())
        {
            if (openDialog_ConfirmAutoEquip(game, offers.popInfo()))
            {
                return;
            }
        }
        // Also the end of a declined last offer: it resets the phase and frees the camera.
        cleanup(exitMode: true);
    }

    /// <returns>False when the offer no longer holds.</returns>
    private bool openDialog_ConfirmAutoEquip(GameDataSet game, AutoEquipInfo offer)
    {
        int point = findAutoEquipPoint(offer);
        // The item must still be owned and not worn, and point 0 is refused because it means no
        // slot here. In battle the offer is lost, not delayed. BeatsWhatIsWorn stands last as it
        // writes to the offer.
        if (game.findItemDataSet(offer.m_itemId) is not { nEquipPoint: <= 0 } item || point <= 0 || game.isBattleMode()
            || offer.isRegisterFromEquipMenu() || !BeatsWhatIsWorn(offer, point))
        {
            return false;
        }
        (m_activeAutoEquipInfo, m_phaseType) = (offer, Phase.Confirm);
        AutoEquipDialog dialog = m_autoEquipDialog = AutoEquipDialog.CreateWindow();
        dialog.SetMessageText(Texts.AUTO_EQUIP_QUESTION
            .Replace("<ITEM_NAME>", offer.m_itemName)
            .Replace("<DU_KIT_COMP_NAME>", Texts.AUTO_EQUIP_COMPLETION_KIT)
            .Replace("<DU_KIT_SEP_NAME>", Texts.AUTO_EQUIP_SEPARATION_KIT));
        // ShowOffer compares old and new values in the offer, so BeatsWhatIsWorn must have filled
        // in the old ones before this.
        dialog.ShowOffer(offer, GuiImage.getItemIconSpriteName(DrawItemUtility.getItemIconNo(game, item, false, false)), WornAt(point), item);
        dialog.SetButtonAction(0, () => sendEquipMessage(offer, point));
        // Closing is the whole refusal: the offer already left the queue, and exit does not
        // restore it once the dialog is gone.
        dialog.SetButtonAction(1, dialog.Close);
        // Both the button and its key are shut off, so that neither can decline a tutorial item.
        if (offer.isTutorialItemMode())
        {
            dialog.ButtonDisable(1);
            dialog.Disable_Key_NO();
        }
        if (!HasCamera)
        {
            game.startEventCamera(GameDataSet.EVENTCAMERA_TYPE_EQUIP, GameDataSet.EVENTCAMERA_ID_AUTO_EQUIP);
            m_cameraManualControlTimer = 0;
        }
        game.m_userActionLog.addUserActionLog(UserActionLog.ActionType.AUTO_EQUIP_OPEN, 0, 0, 0, "AutoEquipOpen");
        return true;
    }

    private void sendEquipMessage(AutoEquipInfo offer, int point)
    {
        Requests.clientItemAutoEquipCommandRequest(AUTO_EQUIP_COMMAND_EQUIP, offer.m_itemId, lItemId2: 0, point, param2: 0);
        // Must come before the wait dialog is made, since CloseViews would close that too.
        CloseViews();
        m_waitDialog = WaitDialog.CreateWindow();
        m_waitDialog.SetMessage(Texts.AUTO_EQUIP_WAIT);
        (m_phaseType, m_waitAutoEquipTimer) = (Phase.Wait, Now);
    }

    private void ShowResult(string text)
    {
        const int AboveField = 60, NoticeHeight = -280;
        // Without a UI root no notice appears, but the phase is still Result and a key ends it.
        _resultNotice = ZQUITools.FindUIRoot(true)?.Add("AutoEquipResult");
        _resultNotice?.Panel(AboveField).Node.Notice("Notice", "glyph_shield", text, 0, NoticeHeight);
    }
}
