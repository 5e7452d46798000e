/*
 * Shows one offer of repair kits with its total and waits for Yes or No. The opener calls Init for
 * the contents and sets yesEvent for the purchase; both buttons end in Close, which runs the event
 * on Yes alone.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Asks before repair kits are bought.</summary>
public sealed class BuyRepairItemConfirmWindow : WindowView
{
    public const string Path = "Repair/BuyRepairItemConfirmWindow";

    private const int IconSize = 72;

    private readonly EquipThumbnail m_thumbnail;
    private readonly Label _quantity;
    private readonly RepairMoney _total;

    private BuyRepairItemConfirmWindow(Node root) : base(root.Dialog("glyph_cart", ButtonKind.Reward))
    {
        Window.Body.Paragraph("Message", Texts.REPAIR_BUY_QUESTION, TextStyle.Strong).Aligned(Pivot.Centre);
        Flow offer = Window.Body.Row("Offer", Sizes.Wide).On(Ground.Well);
        m_thumbnail = new(offer, IconSize);
        _quantity = offer.Text("Quantity", style: TextStyle.Number).Grow();
        _total = new(offer, TextStyle.Number);
        Button no = Window.Footer.Button("No", Texts.MES_INDEX_DRAWLIB_03002).Cancels();
        no.OnClick.Add(() => Close(accepted: false));
        Window.Footer.Button("Yes", Texts.MES_INDEX_UI_ITEM_LIST_BUY, ButtonKind.Reward).OnClick.Add(() => Close(accepted: true));
        // Keys begin on No, so a confirm key pressed too early buys nothing.
        Window.Focus.First = no.Node;
    }

    /// <summary>Runs once, when the player has accepted.</summary>
    public Action? yesEvent { get; set; }

    public override bool CheckFocus() => true;

    /// <summary>
    /// Shows the total as given, without working it out again; the kit itself decides the currency.
    /// </summary>
    public void Init(ItemDataSet kit, int quantity, long total)
    {
        m_thumbnail.setIcon(kit, isDressUp: false, thumbnailDownload: false);
        _quantity.Text = $"X  {quantity}";
        _total.Show(total, kit.isRepairDressUpItemKit());
    }

    /// <summary>
    /// Registered at module load, so that Popups.Open finds the template by its path.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new BuyRepairItemConfirmWindow(root)));

    /// <summary>
    /// The event is taken and cleared before anything else, so a repeated click has nothing left to
    /// run. The dialog is destroyed before the callback starts, and a missing event simply means
    /// closing.
    /// </summary>
    private void Close(bool accepted)
    {
        Action? accept = yesEvent;
        yesEvent = null;
        Scene.Destroy(Node);
        if (accepted)
        {
            accept?.Invoke();
        }
    }
}
