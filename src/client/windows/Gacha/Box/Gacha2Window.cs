namespace yxMobile;

/// <summary>The window of gachas that are drawn from a finite box. It also keeps the prizes that wait to be taken.</summary>
public sealed partial class Gacha2Window()
    : WindowLayer<Gacha2WindowController>(GameDataSet.CTRLMODE_GACHA2_WINDOW, "Gacha2Window"), ISyncItemManagerObserver
{
    /// <summary>No answer came.</summary>
    public const int NET_RESULT_TIMEOUT = -1;

    /// <summary>Null while it is closed.</summary>
    public Gacha2WindowController? m_gacha2Window => View;

    /// <summary>Closing leads back to the menu.</summary>
    public void SetReturnMenu(bool returns) => m_isReturnMenu = returns;

    public override bool keyEventProceed(MultiKeyInput mkeyInput)
    {
        View?.keyEventProceed(mkeyInput);
        return true;
    }

    protected override Gacha2WindowController Open(int param)
    {
        Gacha2WindowController window = OpenTemplate(Gacha2WindowController.Path);
        window.Init();
        return window;
    }
}
