using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The player chooses a prize for ten stars.</summary>
public sealed class GachaBonusSelectControl : WindowView, IGachaPrizeListOwner
{
    public const string Path = "DressUpGacha/BonusSelectWindow";

    private const int Height = 380;

    private GachaBonusSelectControl(Node root) : base(root.Window(Texts.GACHA_TAKE_BONUS, WindowSize.Small))
    {
        m_popupPrizeList = GachaPopupPrizeList.Create(Window.Body.Column("Prizes").High(Height), this);
        Button take = Window.Footer.Button("GetBonus", Texts.GACHA_TAKE_BONUS, ButtonKind.Yes);
        ZQDialogResult answer = root.Add(new ZQDialogResult());
        take.OnClick.Add(OnTake);
        Window.OnClose.Add(answer.CloseDialog);
        take.Node.Add(new GachaBonusGetButton { m_bonusSelectControl = this, m_uiButton = take });
    }

    /// <summary>The window of the gacha, which fills the list; set by whoever opens this one.</summary>
    public DressUpGachaControl? m_duCtrl { private get; set; }

    public GachaPopupPrizeList m_popupPrizeList { get; }

    public void OnEnablePopupPrizeList(GachaPopupPrizeList list)
    {
        // the gacha's window has filled it by then
    }

    public void OnPopupPrizeClick(GachaPrizeElement element) => m_duCtrl?.OnBonusSelectPopupPrizeClick(element);

    public void OnPrizeItemListItemFocusNavigate(GachaPopupPrizeList.PrizeItemFocusInfo info)
    {
        // this list stands alone: there is no page to turn to it
    }

    /// <returns>Empty when none is chosen.</returns>
    public string GetSelectedGachaItemId() => m_popupPrizeList.FindChecked()?.m_gachaItemId ?? "";

    public override bool CheckFocus() => m_duCtrl?.CheckOtherPopupWindow<ZQDialogResult>(Node) != true;

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new GachaBonusSelectControl(root)));

    /// <summary>The window stays until the player has said yes.</summary>
    private void OnTake()
    {
        if (m_popupPrizeList.FindChecked() is { } prize)
        {
            m_duCtrl?.OnTakeBonus(prize);
        }
    }

    protected override void Started()
    {
        m_duCtrl?.OnEnableBonusSelectPrizeItemList(m_popupPrizeList);
        m_popupPrizeList.Init();
    }
}
