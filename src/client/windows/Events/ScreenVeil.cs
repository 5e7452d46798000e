namespace yxMobile;

/// <summary>A colour over the world and the field display, below all dialogs. Each kind exists once in the interface.</summary>
public abstract class ScreenVeil<T>(Colour colour) : Behaviour where T : ScreenVeil<T>
{
    private const int BelowDialogs = 90;

    private static T? ms_instance;

    /// <summary>Null while there is no interface.</summary>
    public static T? Instance => ms_instance.Live() ? ms_instance : null;

    public Widget screenSprite { get; private set; } = null!;

    public void SetVisible(bool visible) => screenSprite.Enabled = visible;

    public void SetAlpha(float alpha) => SetColor(screenSprite.Colour.WithAlpha(alpha));

    public void SetColor(Colour to)
    {
        screenSprite.Colour = to;
        SetVisible(true);
    }

    protected override void Created()
    {
        ms_instance = (T)this;
        Node.Panel(BelowDialogs);
        screenSprite = Node.Add("Colour").Add(new Box { Colour = colour, Enabled = false }).Fill();
    }
}
