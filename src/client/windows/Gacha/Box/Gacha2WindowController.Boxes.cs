/*
 * Keeps the banner list, the page and the purse in step with the chosen box. A list answer goes
 * through SetupList, which fills the banners and calls SelectGacha; if the page lacks the details,
 * the state becomes LoadDetail until ReceiveGachaDetailInfo brings it to Top. Clicks on banners
 * come back through OnPickedRow to SelectGacha. The state decides whether an answer or a click
 * counts, so it must be right before these methods are called.
 */
namespace yxMobile;

/// <summary>The list of boxes, which of them is chosen, and the player's money.</summary>
public sealed partial class Gacha2WindowController
{
    private const int PaidWithKx = 1;

    /// <summary>On the page, and drawn from.</summary>
    public Gacha2Info? m_selectedGachaInfo;

    private readonly CurrencyIcon m_myFundCurrencyIcon;
    private readonly Label m_myFund;
    private readonly Button m_importFTButton, m_buyFTButton;

    /// <summary>The server waits until the player has seen its prizes.</summary>
    private Gacha2Info? m_unfinishedGachaInfo;

    public bool IsEnableClickList => m_state == State.Top;

    /// <summary>
    /// With no box chosen yet this is true, so Init can fill the purse before the list has come.
    /// </summary>
    private bool PaysKx => m_selectedGachaInfo is null or { priceType: PaidWithKx };

    public void ReceiveGachaListResult(int code)
    {
        // A late or repeated answer must not rebuild the list under a draw or a message.
        if (m_state != State.LoadList)
        {
            return;
        }
        _wait.End();
        m_loadingInfo.SetShown(false);
        if (code != BOXGACHA_RESULT_OK)
        {
            ShowError(code);
            return;
        }

        SetupList();
        // Counts the rows bound through OnUpdateGachaListItem, not the boxes, so it relies on Show
        // having bound them by now. The error leads to Exit.
        if (m_itemList.Count == 0)
        {
            ShowError(BOXGACHA_RESULT_ERR_NODATA);
        }
    }

    public void ReceiveGachaDetailInfo(int code)
    {
        // The player has moved on, so the answer changes neither box nor state; it just clears the
        // page's signs of waiting.
        if (m_state != State.LoadDetail)
        {
            m_detailInfo.ShowNetworking(false);
            m_detailInfo.ShowInformation(false);
            return;
        }

        _wait.End();
        string id = m_selectedGachaInfo?.gachaId ?? "";
        Game.m_userActionLog.addUserActionLogKpiBoxGacha(id, UserActionLog.KpiBoxGacha.GACHA_DETAIL, code);
        if (code != BOXGACHA_RESULT_OK)
        {
            ShowError(code);
        }
        else if (Game.m_gachaInfoList.Find(box => box.gachaId == id) is { } info)
        {
            // The entry in the game's list replaces the chosen object, which may be an older one
            // with the same id. This comes before UpdateMyFundLabel, which reads the price type
            // from it.
            m_selectedGachaInfo = info;
            m_selectedVrBanner?.UpdateGachaInfo(info);
            m_detailInfo.ReceiveGachaDetail(info);
            UpdateMyFundLabel();
            m_state = State.Top;
            SetFocusDetail(currentKey: null);
        }
        else
        {
            Log.Warning($"Select info is not found. {id}");
            OpenMessageWindow(Gacha2MessageWindow.WindowType.Compact, Texts.MES_INDEX_GACHA2_TITLE_ERROR_INVALID_GACHA, Texts.MES_INDEX_BOXGACHA_RESULT_ERR_DISABLE, State.Exit);
        }
    }

    public void SelectGacha(Gacha2Info info)
    {
        // SetupList calls this while still in LoadList, so that state has to pass as well as Top.
        // Callers coming from the prizes must set Top first, or nothing happens.
        if (!IsChoosing)
        {
            return;
        }

        m_selectedGachaInfo = info;
        MarkSelected();
        // False means that the details must still come. The wait then ends with
        // ReceiveGachaDetailInfo, or with a timeout error.
        if (!m_detailInfo.SetParam(info))
        {
            m_state = State.LoadDetail;
            AwaitServer();
        }

        UpdateMyFundLabel();
    }

    /// <summary>Its notes and prices are known.</summary>
    public bool IsLoadedGachaDetail(Gacha2Info info) => m_itemList.Exists(row => row.gachaInfo is { isLoadedDetail: true } known && known.gachaId == info.gachaId);

    public void ClickVrBannerSelect(Gacha2VrBannerSelect banner)
    {
        if (m_state == State.Top && banner.gachaInfo is { } shown)
        {
            SelectGacha(Game.m_gachaInfoList.Find(box => box.gachaId == shown.gachaId) ?? shown);
        }
    }

    /// <summary>
    /// Price type 1 shows the KX total, other types the paid Korb. It also shows the import button,
    /// and the buy button where billing is enabled, so Init has to hide both after calling it.
    /// </summary>
    public void UpdateMyFundLabel()
    {
        PlayerDataSet me = Game.m_myStatus;
        m_myFund.Text = UIUtility.GetNumberInsertCommma(PaysKx ? me.m_miniKxPoint.total : me.miniKorbPoint.m_paid);
        m_myFundCurrencyIcon.currencyType = GetCurrencyType();
        m_importFTButton.SetShown(true);
        m_importFTButton.SetText(PaysKx ? Texts.MES_INDEX_GACHA2_IMPORT_KX : Texts.MES_INDEX_GACHA2_IMPORT_KORB);
        m_buyFTButton.SetShown(Game.isEnableBillingShop());
        m_buyFTButton.SetText(PaysKx ? Texts.MES_INDEX_GACHA2_BUY_MKX : Texts.MES_INDEX_GACHA2_BUY_MKORB);
    }

    public UIUtility.CurrencyType GetCurrencyType() => PaysKx ? UIUtility.CurrencyType.MKX_POINT_PAID : UIUtility.CurrencyType.MKORB_POINT_PAID;

    private static void TapFTImport() => Game.OpenWebPOrvSitePage(GameDataSet.POrvSitePageId.FtLp, onFinish: null);

    private static void TapBuyFT() => Game.openPurchaseWindow();

    private void SetupList()
    {
        List<Gacha2Info> boxes = Game.m_gachaInfoList;
        m_unfinishedGachaInfo = null;
        m_itemList.Clear();
        m_bannerList.Show(boxes);
        if (boxes.Count == 0)
        {
            return;
        }

        // First choice is the new entry with the chosen id, then the chosen box even if the list
        // lacks it, then the first box. With A and B listed and B chosen before, B stays; with
        // nothing chosen, A is taken.
        SelectGacha(boxes.Find(box => box.gachaId == m_selectedGachaInfo?.gachaId) ?? m_selectedGachaInfo ?? boxes[0]);
        // A transaction id marks a draw whose prizes were not confirmed. That box takes precedence
        // over the choice above, and closing the message requests its result again.
        if (boxes.Find(static box => box.transactionId.Length > 0) is { } unfinished)
        {
            m_selectedGachaInfo = m_unfinishedGachaInfo = unfinished;
            MarkSelected();
            OpenMessageWindow(Gacha2MessageWindow.WindowType.Compact, Texts.MES_INDEX_GACHA2_UNFINISHED_TITLE, Texts.MES_INDEX_GACHA2_UNFINISHED_DESC, State.ReExecute,
                CallbackUnfinishedDialog);
        }
    }

    /// <summary>
    /// One row object belongs to the cell, and the returned delegate binds it anew to whichever box
    /// the cell is given.
    /// </summary>
    private Action<Gacha2Info> BuildRow(Flow cell)
    {
        var row = new Gacha2VrBannerSelect(cell);
        return info => OnUpdateGachaListItem(row, info);
    }

    private void OnUpdateGachaListItem(Gacha2VrBannerSelect row, Gacha2Info info)
    {
        m_itemList.RemoveAll(static old => !old.IsLive); // the list makes its rows anew when its length changes
        row.Init(info);
        // A reused cell brings the same row again, which must not be listed twice.
        if (!m_itemList.Contains(row))
        {
            m_itemList.Add(row);
        }
    }

    private void OnPickedRow()
    {
        Gacha2Info picked = m_bannerList.Items[m_bannerList.Chosen];
        if (m_itemList.Find(row => row.gachaInfo == picked) is { } banner && IsEnableClickList)
        {
            ClickVrBannerSelect(banner);
        }
        else
        {
            // The list has already moved its mark; this puts it back on the chosen box, or to -1
            // if the list does not have it.
            MarkSelected();
        }
    }

    /// <summary>The list and the page always show the same box.</summary>
    private void MarkSelected() => m_bannerList.Chosen = Game.m_gachaInfoList.FindIndex(box => box.gachaId == m_selectedGachaInfo?.gachaId);
}
