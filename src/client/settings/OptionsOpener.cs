namespace yxMobile;

/// <summary>Opens the settings over a screen whose mode drives no windows, and closes them when the screen goes.</summary>
internal sealed class OptionsOpener : Behaviour
{
    private readonly COptionWindow2 _window = new();

    public void Open() => _window.openLayer(0);

    protected override void Destroyed() => _window.closeLayer();
}
