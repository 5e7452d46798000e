namespace ScreenShot;

/// <summary>Marks a button that turns pages; its handlers are added by the view.</summary>
public sealed class SSPageButton : Behaviour
{
    public void OnClick()
    {
    }
}
