/*
 * Builds a row with the prize list and, beside it, a pile of two views, a status text and a 3D
 * preview, with a button that switches between them. Create makes the control and links the list
 * to it; Init then reports it to the owner and starts the list. Clicks on prizes and cleared
 * checks first set m_statusOnly and then go through ChangeViewMode, which keeps the mode, the two
 * views and the button in step.
 */
namespace yxMobile;

/// <summary>The line-up, and beside it the text of a prize or the player's own character that tries it on.</summary>
public sealed class GachaPrizeListViewControl : Behaviour
{
    private readonly DressUpGachaControl m_owner;
    private readonly Flow m_statusView;
    private readonly Button m_btnChangeView;
    /// <summary>
    /// True while 3D may not be chosen. ChangeViewMode reads it to disable the button, so it has to
    /// be set before that call.
    /// </summary>
    private bool m_statusOnly;

    private GachaPrizeListViewControl(Flow row, DressUpGachaControl window, int previewWidth, int previewHeight)
    {
        m_owner = window;
        Flow list = row.Column("List").Grow();
        Flow side = row.Column("View").On(Ground.Paper).Padded(Sizes.Base, Sizes.Base);
        Flow pile = side.Pile().Wide(previewWidth).High(previewHeight);
        Preview = GachaPreview.Create(pile, "TryOn", previewWidth, previewHeight);
        m_statusView = pile.Column("Status").On(Ground.Well).Grow();
        m_prizeList = GachaPopupPrizeList.Create(list, window, m_statusView);
        m_btnChangeView = side.Button("ChangeView", Texts.GACHA_SHOW_3D, height: Sizes.SmallButton).Aligned(Pivot.Centre);
        m_btnChangeView.OnClick.Add(OnChangeViewMode);
    }

    public enum ViewMode
    {
        STATUS, CHARA3D
    }

    public ItemGachaManager.GachaType m_gachaType;

    public GachaPopupPrizeList m_prizeList { get; }

    public GachaPreview Preview { get; }

    public ViewMode m_viewMode { get; private set; }

    public static GachaPrizeListViewControl Create(Flow flow, DressUpGachaControl window, int previewWidth, int previewHeight)
    {
        Flow row = flow.Row("LineupView");
        var view = new GachaPrizeListViewControl(row, window, previewWidth, previewHeight);
        // The constructor builds the list, so the link back is set here, before the control goes
        // on its node and can be turned on.
        view.m_prizeList.m_view = view;
        return row.Node.Add(view);
    }

    public void Init()
    {
        m_owner.OnEnableGachaPrizeListViewControl(this);
        m_prizeList.Init();
    }

    public void SetGachaType(ItemGachaManager.GachaType type) => m_gachaType = type;

    public void ChangeViewMode(ViewMode mode)
    {
        m_viewMode = mode;
        m_statusView.SetShown(mode == ViewMode.STATUS);
        Preview.SetShown(mode == ViewMode.CHARA3D);
        m_btnChangeView.SetText(mode == ViewMode.CHARA3D ? Texts.GACHA_SHOW_VALUES : Texts.GACHA_SHOW_3D);
        m_btnChangeView.IsEnabled = !m_statusOnly;
    }

    public void OnChangeViewMode() => ChangeViewMode(m_viewMode == ViewMode.STATUS ? ViewMode.CHARA3D : ViewMode.STATUS);

    public void EnableCharaView(bool enable)
    {
        ZQUITools.SetObjActive(Preview.Control.Node, enable);
        // The mode itself is left alone, so enabling again brings the figure back in CHARA3D and
        // leaves it hidden in STATUS.
        Preview.SetShown(enable && m_viewMode == ViewMode.CHARA3D);
    }

    public void ResetCharaViewPosition() => Preview.Reset(zoom: 1);

    public void OnPopupPrizeClick(GachaPrizeElement element)
    {
        m_statusOnly = !element.Look.IsEquipment;
        // Equipment keeps the current mode. After CHARA3D, a prize that is not equipment forces
        // STATUS; a click on equipment then stays at STATUS but frees the button again.
        ChangeViewMode(m_statusOnly ? ViewMode.STATUS : m_viewMode);
    }

    public void OnClearCheckedElementAll(GachaPopupPrizeList list)
    {
        // With nothing checked the type decides: SPECIAL shows only the text, and the others
        // return to 3D even if the text was chosen before.
        m_statusOnly = m_gachaType == ItemGachaManager.GachaType.SPECIAL;
        ChangeViewMode(m_statusOnly ? ViewMode.STATUS : ViewMode.CHARA3D);
    }

    public void ClearLineupListCheckedElementAll() => m_prizeList.ClearCheckedElementAll();

    /// <param name="pair">The prize that was put on, and the one that was taken off; 0 for none.</param>
    public void SyncPrizeListCheckedFromControl(KeyValuePair<int, int> pair)
    {
        // Unchecking comes first, so a prize that is named on both sides ends up checked.
        if (pair.Value != 0)
        {
            m_prizeList.CheckedElement(pair.Value, isChecked: false);
        }
        if (pair.Key != 0)
        {
            m_prizeList.CheckedElement(pair.Key, isChecked: true);
        }
    }

    protected override void TurnedOn()
    {
        if (m_owner.IsOn) // else it is still being built
        {
            m_owner.OnEnableGachaPrizeListViewControl(this);
        }
    }

    protected override void Frame() => Preview.ShowLoading();
}
