namespace yxMobile;

/// <summary>On a sprite: the picture of a kind of money.</summary>
public sealed class CurrencyIcon : Behaviour
{
    public UIUtility.CurrencyType currencyType
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    protected override void Created() => Show();

    private void Show() => ZQUITools.SetSpriteNameWithEnabled(Node?.Get<Sprite>(), UIUtility.GetCurrencyInfo(currencyType)?.spriteName);
}
