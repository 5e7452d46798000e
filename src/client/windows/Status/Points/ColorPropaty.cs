namespace yxMobile;

/// <summary>Sets the colour property of its node's skinned model.</summary>
[Spare]
public sealed class ColorPropaty : Behaviour
{
    private static readonly Property s_colour = "_Color";

    public Colour color { get; set; } = Tones.AsDrawn;

    protected override void Frame()
    {
        foreach (Material? material in Node.Get<SkinRenderer>()?.Own ?? [])
        {
            material?.Set(s_colour, color);
        }
    }
}
