/*
 * Asks for a yes or no with a message and, if there is one, a fee. Open fills in both after the
 * template has built the dialog, and the answer is kept by ShopQuestion for whoever opened it.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Asks whether to pay a fee.</summary>
public sealed class BuyInfoConfirmDialog : ShopQuestion
{
    public const string Path = "DragonTower/BuyInfoConfirmDialog";

    private readonly Flow _feeLine;
    private readonly Label _fee;

    private BuyInfoConfirmDialog(Node root) : base(root, "glyph_lightbulb-on")
    {
        _feeLine = Window.Body.Row("Fee", Sizes.Small);
        _feeLine.Text("Caption", Texts.BROKER_FEE, tone: Tone.Second).Grow();
        _feeLine.Icon("Currency", size: Sizes.Coin).Node.Add(new CurrencyIcon { currencyType = UIUtility.CurrencyType.MKORB_TOTAL });
        _fee = _feeLine.Text("Amount", style: TextStyle.Title);
    }

    /// <param name="fee">0 shows none.</param>
    public void Open(string message, long fee)
    {
        m_message.Text = message;
        // Hides caption, coin and amount together: a fee of 0 leaves only the message, 1 or more
        // shows the line.
        _feeLine.SetShown(fee > 0);
        _fee.Text = UIUtility.GetNumberInsertCommma(fee);
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new BuyInfoConfirmDialog(root)));
}
