namespace Kit;

/// <summary>A text button in a flow: never narrower than what stands on it.</summary>
internal sealed class ButtonItem(Label label, int leastWidth, int inside) : FlowItem
{
    private protected override void MeasureContent(int axis)
    {
        base.MeasureContent(axis);
        if (axis == X)
        {
            Least.X = MathF.Ceiling(Buttons.FaceWidth(label)) + 2 * Sizes.Base;
            Wanted.X = Math.Max(Least.X + 2 * (inside - Sizes.Base), leastWidth);
        }
    }
}
