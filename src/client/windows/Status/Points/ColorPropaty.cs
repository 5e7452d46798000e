namespace yxMobile;

/// <summary>Tints the skinned model of its node.</summary>
public sealed class ColorPropaty : Behaviour
{
    private static readonly Property s_colour = "_Color";

    public Colour color { get; set; } = Colour.White;

    protected override void Frame()
    {
        foreach (Material? material in Node.Get<SkinRenderer>()?.Own ?? [])
        {
            material?.Set(s_colour, color);
        }
    }
}
