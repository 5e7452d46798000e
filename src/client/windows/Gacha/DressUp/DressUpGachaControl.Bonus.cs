/*
 * Handles the prize details, the choice of a bonus prize and the questions that follow. A click on
 * a prize opens the details window; its Yes leads to the question about the bonus or to the one
 * about the bag, depending on the receive type. A Yes to the bonus question starts the request and
 * moves the window to its waiting mode. The ways in first note where the focus was, so that a No
 * can put it back.
 */
using static yxMobile.GachaItemInfoControl;

namespace yxMobile;

/// <summary>All about a prize, and the choice of one for ten stars.</summary>
public sealed partial class DressUpGachaControl
{
    private const int Bag = 2;

    /// <summary>
    /// Two fields, because the details can open over the bonus selection and each window gives back
    /// its own place.
    /// </summary>
    private Node? m_prevFocusBonusSelectWindow, m_prevFocusGachaItemInfoWindow;

    public bool isGachaItemInfoWindowOpened => CheckPopupWindow<GachaItemInfoControl>();

    public void OnBonusSelectButton()
    {
        if (!CheckFocus())
        {
            return;
        }
        m_prevFocusBonusSelectWindow = EventCamera.Hovered;
        if (Open(GachaBonusSelectControl.Path, BonusSelection, OnBunusSelectClose) is { } window)
        {
            window.Name = "BonusSelectWindow";
            window.Get<GachaBonusSelectControl>()!.m_duCtrl = this;
        }
    }

    public void OnBunusSelectClose(Node dialog) => FocusOn(m_prevFocusBonusSelectWindow);

    /// <summary>A prize was clicked in the bonus selection.</summary>
    public void OnBonusSelectPopupPrizeClick(GachaPrizeElement element)
    {
        if (element.GetPopupPrizeList() is { } list && element.Checked)
        {
            list.SingelCheckedElement(element.m_gachaItemId, isChecked: true);
            OpenItemInfoWindow(element, element.m_gachaItemId, element.m_description, ReceiveType.BONUS, canTake: true);
        }
    }

    /// <summary>
    /// The id may stay empty, since OnItemInfoDlgResult reads it only for BONUS; a prize not yet
    /// collected can be looked at but not taken further.
    /// </summary>
    public void OnClick_Collection(GachaCollectionElement element) =>
        OpenItemInfoWindow(element, "", element.m_description, ReceiveType.DERIVERY_BOX, element.m_isCollected);

    public void OnClick_GetItem(GachaGetItemElement element) =>
        OpenItemInfoWindow(element, "", element.m_infoDescription, ReceiveType.DERIVERY_BOX, canTake: true);

    public void OnItemInfoDlgResult(Node dialog)
    {
        if (!IsYes(dialog) || dialog.Get<GachaItemInfoControl>() is not { } info)
        {
            FocusOn(m_prevFocusGachaItemInfoWindow);
            return;
        }
        // A second question follows, and SetFocusFromLastObj goes back to this place once the
        // bonus question is answered or the bag is declined.
        m_lastFocusObj = m_prevFocusGachaItemInfoWindow;
        if (info.GetReceiveType() == ReceiveType.BONUS)
        {
            AskAboutBonus(info.GetGachaItemId(), info.GetItemName());
        }
        else
        {
            Ask(Texts.GACHA_BAG_QUESTION, Texts.GACHA_BAG_YES, Texts.GACHA_BAG_NO, OnOpenBagResult, AboveAll);
        }
    }

    /// <summary>The button of the bonus selection.</summary>
    public void OnTakeBonus(GachaPrizeElement prize)
    {
        RecordLastFocusObj();
        AskAboutBonus(prize.m_gachaItemId, prize.m_itemName);
    }

    /// <summary>What was won is in the bag already: the player goes there to wear it.</summary>
    public void OnOpenBagResult(Node dialog)
    {
        if (IsYes(dialog))
        {
            Game.openItemWindow(Bag);
        }
        else
        {
            SetFocusFromLastObj();
        }
    }

    /// <summary>The player has said whether to take the bonus.</summary>
    public void OnBonusSelectResult(Node dialog)
    {
        if (IsYes(dialog))
        {
            // The request comes last in the chain, so it starts only with a prize id, no play
            // running, a gacha at hand and the bonus allowed; the mode changes only if it did
            // start.
            if (dialog.Get<ZQDialogResult>()!.UserData is GachaGetBonusInfo { m_gachaItemId: { Length: > 0 } prize } && !IsPlaying && Gacha is not null
                && Gachas.isEnableBonusGetItem(m_type) && Gachas.bonusGetItemStart(m_type, prize))
            {
                ChangeMode(Mode.BONUS_REQUEST_WAIT);
            }
            // After a Yes the selection closes whether or not the request started.
            m_popupRoot.GetBelow<GachaBonusSelectControl>()?.Node.Get<ZQDialogResult>()?.CloseDialog();
        }
        SetFocusFromLastObj();
    }

    private void AskAboutBonus(string gachaItemId, string name)
    {
        ZQDialogResult? question = Ask(Say(Texts.GACHA_BONUS_QUESTION, ("NAME", name)), Texts.GACHA_BONUS_YES, Texts.GACHA_BONUS_NO,
            OnBonusSelectResult, AboveAll);
        // The id travels with the dialog, and OnBonusSelectResult takes it from there.
        question?.SetUserData(new GachaGetBonusInfo { m_gachaItemId = gachaItemId });
    }

    private void OpenItemInfoWindow(GachaItemElement element, string gachaItemId, string description, ReceiveType receiveType, bool canTake)
    {
        // One details window at a time, and none without a gacha.
        if (Gacha is not { } gacha || isGachaItemInfoWindowOpened)
        {
            return;
        }
        Log(ItemGachaActionLog.ActionType.OPEN_ITEM_INFO_DLG, (int)m_type, element.m_id, $"{gacha.m_gachaId} {gacha.m_gachaName}");
        m_prevFocusGachaItemInfoWindow = EventCamera.Hovered;
        if (Open(GachaItemInfoControl.Path, AboutPrize, OnItemInfoDlgResult) is { } window)
        {
            GachaItemInfoControl info = window.Get<GachaItemInfoControl>()!;
            info.m_owner = this;
            info.Init(receiveType, gachaItemId, element.m_itemName, description, element.m_id, element.Look, m_type);
            window.Get<ZQDialogResult>()!.SetButtonEnable(0, canTake);
        }
    }
}
