namespace Widgets;

/// <summary>A click on its node brings it to the middle of the <see cref="CentreSnap"/> above.</summary>
public class CentreOnClick : Behaviour
{
    protected virtual void OnClick() => Node.GetAbove<CentreSnap>()?.CentreOn(Node);
}
