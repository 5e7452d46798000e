/*
 * Builds and fills the dialogs that the fallen player sees. openReviveDialog is the way in: it
 * closes the former dialog and then either opens the tick-box question or creates a ReviveDlg_Base
 * window, which Fill gives its texts. The choices made there are read elsewhere in the class
 * through m_ReviveDlgBase and m_reviveConfirmDlgWindow. Opening is also written to the user action
 * log for most kinds, with the texts that were shown where they vary.
 */
namespace mainMode;

/// <summary>The dialogs of the fallen player.</summary>
public sealed partial class ModeGameMain
{
    private const int RingSlot = GameDataSet.ITEM_EQUIP_SLOT_RING;

    /// <summary>
    /// Message numbers of the hints; FillNormal draws one at random for each dialog.
    /// </summary>
    private static readonly int[] sc_deadReviveHintStrMessageIndex = [64, 65, 66, 67, 68, 69];

    public void openReviveDialog(REVIVE_DIALOG_TYPE type)
    {
        // An error left over from an earlier payment would otherwise make ProceedRevive open the
        // error dialog during the next wait.
        m_networkStatus = 0;
        CloseExpandedWindow();
        if (type == REVIVE_DIALOG_TYPE.NORMAL_CONFIRM)
        {
            OpenReviveQuestion(Game);
            return;
        }
        m_ReviveDlgBase = type switch
        {
            REVIVE_DIALOG_TYPE.POINT => ReviveDlg_Point.CreateWindow(),
            REVIVE_DIALOG_TYPE.POINT_BUY => ReviveDlg_PointBuy.CreateWindow(),
            REVIVE_DIALOG_TYPE.POINT_ERROR => ReviveDlg_PointErr.CreateWindow(),
            REVIVE_DIALOG_TYPE.POINT_RECV => ReviveDlg_PointRecv.CreateWindow(),
            _ => ReviveDlg_Normal.CreateWindow(),
        };
        // Without a window there is nothing to fill, and m_ReviveDlgBase stays null, which
        // TakePointAnswer takes as a no.
        if (m_ReviveDlgBase is { } dialog)
        {
            Fill(Game, dialog, type);
        }
    }

    private static string ReviveQuestion(GameDataSet game) => game.isChallengeMapZoneType_BA()
        ? Texts.MES_INDEX_DEAD_REVIVE_DIALOG_MESSAGE_CMBA : Texts.MES_INDEX_DEAD_REVIVE_DIALOG_MESSAGE_NORMAL;

    /// <summary>
    /// The game's own button text comes first, the general one when that is null.
    /// </summary>
    private static string ReviveButton(GameDataSet game) => game.getPlayerReviveDlgBtnText1() ?? Texts.MES_INDEX_DRAWLIB_05001;

    private static void LogRevive(GameDataSet game, UserActionLog.ActionType type, int param, string memo) =>
        game.m_userActionLog.addUserActionLog(type, param, 0, 0, "open: REVIVE_DIALOG_" + memo);

    private void Fill(GameDataSet game, ReviveDlg_Base dialog, REVIVE_DIALOG_TYPE type)
    {
        string points = game.getAccountPointName();
        // POINT_ERROR has no case, so it keeps what its CreateWindow gave it.
        switch (type)
        {
            case REVIVE_DIALOG_TYPE.POINT:
                // The message is null when no price fits the character's level; the dialog then
                // shows an empty text.
                dialog.SetMeasseage(getPayRevivePointMessage() ?? "");
                dialog.SetBtnText(0, Texts.FALLEN_REVIVE_WITH_POINTS, false);
                dialog.SetBtnText(1, Texts.MES_INDEX_UI_ITEM_LIST_CANCEL, false);
                LogRevive(game, UserActionLog.ActionType.REVIVE_PAY_DLG_OPEN, 0, "POINT");
                break;
            case REVIVE_DIALOG_TYPE.POINT_BUY:
                // The format groups the digits by the current culture, so 12500 reads 12,500 in
                // English, and 0 still shows as 0.
                dialog.SetMeasseage(Texts.FALLEN_FEW_POINTS.Replace("<POINT_NAME>", points).Replace("<TOTAL_POINT>", $"{game.m_myStatus.GetAccountPoint():#,0}"));
                dialog.SetBtnText(0, Texts.FALLEN_BUY_POINTS.Replace("<POINT_NAME>", points), false);
                dialog.SetBtnText(1, Texts.MES_INDEX_UI_ITEM_LIST_CANCEL, false);
                LogRevive(game, UserActionLog.ActionType.REVIVE_BUY_POINT_DLG_OPEN, 0, "POINT_BUY");
                break;
            case REVIVE_DIALOG_TYPE.POINT_RECV:
                dialog.SetMeasseage(Texts.MES_INDEX_SP_03114);
                dialog.AddWaitTextAnimation();
                break;
            case REVIVE_DIALOG_TYPE.NORMAL:
                FillNormal(game, dialog);
                break;
        }
    }

    private void FillNormal(GameDataSet game, ReviveDlg_Base dialog)
    {
        string accessory = makeReviveAccessoryText();
        int hint = sc_deadReviveHintStrMessageIndex[System.Random.Shared.Next(sc_deadReviveHintStrMessageIndex.Length)];
        // The brackets matter: + binds tighter than ??, so without them the accessory text would
        // be added to the fallback alone and be lost whenever the game has its own message.
        dialog.SetMeasseage((game.getPlayerReviveDlgMessage()
            ?? $"{ReviveQuestion(game)}@n{Texts.MES_INDEX_DEAD_REVIVE_DIALOG_MESSAGE_HINT_TITLE}@n{Util.getGameMessage(hint)}") + accessory);
        dialog.SetBtnText(0, ReviveButton(game), false);
        // The price is 0 when there is no offer for the level. The pay button then keeps its text
        // but cannot be pressed.
        bool hasPrice = getPayRevivePoint() >= 1;
        string pay = Texts.MES_INDEX_SP_30313.Replace("<POINT_NAME>", game.getAccountPointName());
        dialog.SetBtnText(1, pay, false);
        dialog.SetBtnEnable(1, hasPrice);
        // A touch beside the dialog does the same as a no: it removes the dialog, forgets it and
        // returns to the message.
        dialog.setOutSideTouchClose(true, () => Sounds.PlaySE(PlaySE_ID.Cancel), () =>
        {
            Scene.Destroy(dialog.Node);
            m_ReviveDlgBase = null;
            game.changeControlMode(GameDataSet.CTRLMODE_PLDEAD);
            updatePlayerDeadMenuWindowDisp();
        });
        LogRevive(game, UserActionLog.ActionType.REVIVE_DLG_OPEN, hasPrice ? 1 : 0,
            $"NORMAL payBtnText:{pay} showAccessory:{getShowReviveAccessoryTextType()} \"{accessory}\"");
    }

    /// <summary>Getting up leads home, so the player has to tick that this is wanted.</summary>
    private void OpenReviveQuestion(GameDataSet game)
    {
        // A question that is still on screen stays as it is, with its tick and texts.
        if (m_reviveConfirmDlgObj.Live())
        {
            return;
        }
        string accessory = makeReviveAccessoryText();
        m_reviveConfirmDlgObj = ZQUITools.OpenPrefab(null, Template.Find(ReviveConfirmDlgController.Path), addDepth: 100);
        m_reviveConfirmDlgWindow = m_reviveConfirmDlgObj?.Get<ZQDialogResult>();
        // If the prefab has no result part the texts are skipped, and TakeReviveAnswer soon
        // removes the node, since nothing counts as open.
        if (m_reviveConfirmDlgWindow is { } dialog)
        {
            dialog.SetMessage(((game.getPlayerReviveConfirmDlgMessage() ?? ReviveQuestion(game)) + accessory).Replace("@n", "\n"));
            // Cancel is button 0 here, whereas in the points dialogs it is button 1. The answer is
            // read from m_result, not from an index.
            dialog.SetButtonLabel(0, Texts.MES_INDEX_UI_ITEM_LIST_CANCEL, true);
            dialog.SetButtonLabel(1, ReviveButton(game), false);
            m_reviveConfirmDlgObj?.Get<ReviveConfirmDlgController>()?.Init(Texts.MES_INDEX_DEAD_REVIVE_CONFIRM_CHECK_TEXT);
        }
        LogRevive(game, UserActionLog.ActionType.REVIVE_CONFIRM_DLG_OPEN, 0,
            $"NORMAL_CONFIRM showAccessory: {getShowReviveAccessoryTextType()} \"{accessory}\"");
    }

    /// <summary>A ring may save the fallen from losses.</summary>
    public string makeReviveAccessoryText() => Game.getReviveDlgHintSubNoRing() is { } text ? "@n" + text : "";

    /// <returns>For the log: which hint about the ring fits.</returns>
    public string getShowReviveAccessoryTextType()
    {
        if (Game.getEquipSlotItem(RingSlot) is not { } ring)
        {
            return "False-NoItem";
        }
        // A broken rate below 1 counts as whole and picks hint 1, anything else hint 2.
        bool whole = ring.nBrokenRate < 1;
        int number = whole ? 1 : 2;
        string? text = whole ? Game.getReviveDlgHintSub1() : Game.getReviveDlgHintSub2();
        // A ring with rate 5 and no hint text gives True2-msg, a hint naming the item gives True2,
        // and any other text gives Empty2 with the text in quotes.
        return text is null ? $"True{number}-msg" : text.Contains("<ITEM_NAME>", StringComparison.Ordinal) ? $"True{number}" : $"Empty{number}'{text}'";
    }
}
