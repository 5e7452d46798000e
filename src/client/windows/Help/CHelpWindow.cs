namespace yxMobile;

/// <summary>The help book, from the main menu.</summary>
public sealed class CHelpWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_HELP_WINDOW, "HelpWindow")
{
    private HelpWindowControl? _view;
    private bool _isOpen, _ends;

    public void cleanup() => closeLayer();

    public override bool isOpenLayer() => _isOpen;

    public override bool openLayer(int param)
    {
        _view = HelpWindowControl.CreateWindow();
        _view.SetScreen(HelpWindowControl.HelpScreenType.List, param, null);
        _view.SetClosed(() => _ends = true);
        (_isOpen, _ends) = (true, false);
        return true;
    }

    public override void closeLayer()
    {
        _isOpen = false;
        ZQUITools.DestroyGameObject(_view);
        _view = null;
    }

    public override void exitLayer() => closeLayer();

    public override bool keyEventProceed(MultiKeyInput mkeyInput)
    {
        _ends |= _view.Live() && _view.CheckFocus() && mkeyInput.oneCheckBack();
        return _isOpen && !_ends;
    }

    public override bool proceed(float oneFrameSpeed) => _isOpen && !_ends;

    public override bool isReturnMenu() => true;
}
