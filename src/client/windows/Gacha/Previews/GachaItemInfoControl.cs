/*
 * Opens a window on one prize, with a text view and a try-on view in the same place. Init must
 * fill in the prize before Started runs, because Started puts it on the player's model by m_id and
 * m_gachaType. The first Frame then returns to the view mode used last, which static fields carry
 * from one window to the next along with the zoom. Wearing changes go to Gachas and are reported
 * to m_owner, if there is one.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>All about one prize: its text, or the player's own character that wears it.</summary>
public sealed class GachaItemInfoControl : WindowView
{
    public const string Path = "DressUpGacha/ItemInfoWindow";

    private const int PreviewWidth = 480, PreviewHeight = 320, SlotSize = 176;
    private const float UsualZoom = 0.75f;

    // Of the window that was closed last
    private static ViewMode ms_lastViewMode;
    /// <summary>
    /// Written when a window is destroyed, whereas the mode above is written at each
    /// ChangeViewMode.
    /// </summary>
    private static float ms_lastZoom = UsualZoom;

    private readonly Label m_labelName, m_labelStatus;
    private readonly Flow m_statusView, _tryOn;
    private readonly Button m_btnChangeView, _receive, _wear;
    private readonly DownloadItemIcon _icon;
    private readonly GachaPreview _preview;
    private ItemGachaManager.GachaType m_gachaType = ItemGachaManager.GachaType.NONE;
    /// <summary>
    /// 0 means no item, and ChangeEquip then does nothing.
    /// </summary>
    private int m_id;
    private bool m_statusOnly, m_equipped, m_firstRest = true;

    private GachaItemInfoControl(Node root) : base(root.Window(Texts.GACHA_PRIZE, WindowSize.Small))
    {
        // High enough for the preview and the row of buttons below it, so the paper keeps its size
        // when the view changes.
        Flow paper = Window.Body.Pile("Prize").On(Ground.Paper).Padded(Sizes.Base, Sizes.Base)
            .High(PreviewHeight + Sizes.SmallButton + 3 * Sizes.Base);
        m_statusView = paper.Column("Status", Sizes.Wide).Holding(Pivot.Centre).Grow();
        _icon = DownloadItemIcon.On(m_statusView.Slot("Icon", SlotSize));
        m_labelName = m_statusView.Text("Name", style: TextStyle.Title);
        m_labelStatus = m_statusView.Paragraph("Text", tone: Tone.Second);

        _tryOn = paper.Column("TryOn").Holding(Pivot.Top);
        _preview = GachaPreview.Create(_tryOn, "Character", PreviewWidth, PreviewHeight, UsualZoom);
        _preview.Control.SetFocusCheckFrame(this);
        Flow wearing = _tryOn.Row("Wearing", Sizes.BetweenButtons).Aligned(Pivot.Centre);
        _wear = wearing.Button("Wear", Texts.GACHA_TAKE_OFF, height: Sizes.SmallButton);
        _wear.OnClick.Add(ToggleEquip);
        wearing.Button("TakeAllOff", Texts.GACHA_TAKE_ALL_OFF, height: Sizes.SmallButton).OnClick.Add(OnReleaseAllEquip);
        m_btnChangeView = Window.Footer.Button("ChangeView", Texts.GACHA_SHOW_3D);
        m_btnChangeView.OnClick.Add(OnChangeViewMode);
        _receive = Window.Footer.Button("Receive", Texts.GACHA_TO_BAG, ButtonKind.Yes);
        // Passes the outcome on as a dialog result: Receive counts as the yes answer, and closing
        // the window goes to CloseDialog.
        ZQDialogResult answer = root.Add(new ZQDialogResult { m_buttons = [_receive.Node] });
        _receive.OnClick.Add(() => answer.OnClickYes(_receive.Node));
        Window.OnClose.Add(answer.CloseDialog);
        Window.Focus.First = _receive.Node;
    }

    public enum ReceiveType
    {
        DERIVERY_BOX, BONUS
    }

    public enum ViewMode
    {
        STATUS, CHARA3D
    }

    /// <summary>Hears what the player's own character puts on and takes off here.</summary>
    public DressUpGachaControl? m_owner { private get; set; }
    public ReceiveType m_receiveType;
    public string m_gachaItemId = "", m_itemName = "";

    public ViewMode m_viewMode { get; private set; }

    /// <summary>
    /// A window still open writes its own zoom back when it is destroyed, so call this when none is
    /// open.
    /// </summary>
    public static void ResetStaticSetting() => (ms_lastViewMode, ms_lastZoom) = (ViewMode.STATUS, UsualZoom);

    public void Init(ReceiveType receiveType, string gachaItemId, string itemName, string description, int id, GachaItemLook look,
        ItemGachaManager.GachaType gachaType)
    {
        (m_receiveType, m_gachaItemId, m_itemName, m_id) = (receiveType, gachaItemId, itemName, id);
        (m_statusOnly, m_gachaType) = (!look.IsEquipment, gachaType);
        look.ShowOn(_icon);
        (m_labelName.Text, m_labelStatus.Text) = (itemName, description);
        _receive.SetText(receiveType == ReceiveType.BONUS ? Texts.GACHA_TAKE_BONUS : Texts.GACHA_TO_BAG);
    }

    public void ChangeViewMode(ViewMode mode)
    {
        Show(mode);
        // Remembers the mode really shown: for a prize that cannot be worn, Show turns CHARA3D
        // into STATUS, and STATUS is kept.
        ms_lastViewMode = m_viewMode;
    }

    public void OnChangeViewMode() => ChangeViewMode(m_viewMode == ViewMode.STATUS ? ViewMode.CHARA3D : ViewMode.STATUS);

    [Spare]
    public void ResetViewMode() => ChangeViewMode(ViewMode.STATUS);

    [Spare]
    public void ResetCharaViewPosition() => ResetCharaViewPosition(UsualZoom);

    public void ResetCharaViewPosition(float zoom) => _preview.Reset(zoom);

    /// <summary>Puts the prize on the player's own characters, or takes it off.</summary>
    public void ChangeEquip(bool equip)
    {
        // Comparing with true also stops here when the data set, the prize or its item is missing.
        if (m_id == 0 || Gachas.getItemGachaDataSet(m_gachaType)?.findPrizeDataFromPayItemId(m_id)?.m_item?.isCategoryEquip() != true)
        {
            return;
        }
        int replaced = Gachas.changeViewModelMineEquip(m_id, equip, m_gachaType);
        ShowEquipped(equip);
        // The key is what was put on and the value what came off, with 0 for nothing put on:
        // taking off item 7 sends (0, 7), and putting it on sends (7, replaced).
        m_owner?.SyncPrizeListChecked(equip ? new(m_id, replaced) : new(0, m_id));
    }

    public void ToggleEquip() => ChangeEquip(!m_equipped);

    public void OnReleaseAllEquip()
    {
        // Just the state and label of the button change here; the clothes themselves are left to
        // m_owner.
        ShowEquipped(false);
        m_owner?.OnReleaseAllEquip();
    }

    public string GetGachaItemId() => m_gachaItemId;

    public string GetItemName() => m_itemName;

    public ReceiveType GetReceiveType() => m_receiveType;

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new GachaItemInfoControl(root)));

    protected override void Started()
    {
        // The models must exist before one can be attached to the preview below.
        if (!Gachas.isCreatedViewModel())
        {
            Gachas.createViewModel(nameof(GachaItemInfoControl));
        }
        _preview.Attach(Gachas.getViewModelMine(ItemGachaManager.MineModelType.InfoWindow));
        // Calls Show and not ChangeViewMode, which would overwrite the remembered mode before the
        // first Frame reads it.
        Show(ViewMode.STATUS);
        ResetCharaViewPosition(ms_lastZoom);
        // The prize is worn from the start, even while the text view is in front, so the button
        // begins with the wording for taking off.
        ChangeEquip(true);
    }

    protected override void Frame()
    {
        if (m_firstRest)
        {
            m_firstRest = false;
            ChangeViewMode(ms_lastViewMode);
        }
        _preview.ShowLoading();
    }

    protected override void Destroyed() => ms_lastZoom = _preview.Zoom;

    private void ShowEquipped(bool equipped)
    {
        m_equipped = equipped;
        _wear.SetText(equipped ? Texts.GACHA_TAKE_OFF : Texts.GACHA_TRY_ON);
    }

    private void Show(ViewMode mode)
    {
        // A prize that is not equipment stays on STATUS whatever is asked for, and its change
        // button is disabled below.
        m_viewMode = m_statusOnly ? ViewMode.STATUS : mode;
        m_statusView.SetShown(m_viewMode == ViewMode.STATUS);
        _preview.SetShown(m_viewMode == ViewMode.CHARA3D);
        _tryOn.SetShown(m_viewMode == ViewMode.CHARA3D);
        m_btnChangeView.SetText(m_viewMode == ViewMode.CHARA3D ? Texts.GACHA_SHOW_VALUES : Texts.GACHA_SHOW_3D);
        m_btnChangeView.IsEnabled = !m_statusOnly;
    }
}
