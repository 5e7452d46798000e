namespace yxMobile;

/// <summary>Shows how much money the player has, beside a window's title.</summary>
internal static class Purses
{
    private const int Width = 170;

    /// <returns>The picture of the money, and the amount.</returns>
    public static (Sprite Sign, Label Amount) Purse(this Flow header, string name, string sign)
    {
        Flow purse = header.Row(name).On(Ground.Well).Padded(Sizes.Base, Sizes.Small).Wide(Width).Aligned(Pivot.Centre);
        return (purse.Icon("Sign", sign, Sizes.SmallCoin), purse.Text("Amount").Grow().Aligned(Pivot.Right));
    }
}
