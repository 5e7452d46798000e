namespace yxMobile;

/// <summary>Asks whether to buy more slots: how many there will be, the price, and what the player has.</summary>
public sealed class ExtendConfirmDialog : StorageQuestion
{
    private readonly Label _message, _slots, _fee;
    private readonly Sprite _korbIcon, _kxIcon;

    public ExtendConfirmDialog(Node window, Action<ConfirmResultId> answered)
        : base(window, "glyph_treasure-chest", ButtonKind.Reward, Texts.BAG_ENLARGE, answered)
    {
        _message = Window.Body.Paragraph("Message", style: TextStyle.Strong).Aligned(Pivot.Centre);
        Flow offer = Window.Body.Column("Offer", Sizes.Small).On(Ground.Well);
        _slots = offer.Value("Slots", Texts.STORAGE_SLOTS);
        Flow price = offer.Row("Price", Sizes.Small);
        _korbIcon = price.Icon("Korb", "ICO_MONEY_KORB", Sizes.LargeCoin);
        _kxIcon = price.Icon("Kx", "ICO_MONEY_MINIKX", Sizes.LargeCoin);
        price.Text("Caption", Texts.BAG_COST, tone: Tone.Second).Grow();
        _fee = price.Text("Fee", style: TextStyle.Strong);
    }

    /// <param name="korbFee">Below 1 the price is in Kx.</param>
    /// <param name="capital">What the player has of that money.</param>
    public void Open(string message, int slots, int slotsAfter, long korbFee, long kxFee, long capital)
    {
        bool isKorb = korbFee >= 1;
        long price = isKorb ? korbFee : kxFee;
        _message.Text = message;
        _slots.Text = $"{slots} → {slotsAfter}";
        _fee.Text = $"{UIUtility.GetNumberInsertCommma(price)}/{UIUtility.GetNumberInsertCommma(capital)}";
        _fee.Toned(capital < price ? Tone.Bad : Tone.Main);
        _korbIcon.SetShown(isKorb);
        _kxIcon.SetShown(!isKorb);
        YesButton.IsEnabled = capital >= price;
        Ask(spends: true);
    }

    public void Close() => Hide();
}
