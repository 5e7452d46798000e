namespace yxMobile;

/// <summary>The log of chat and messages.</summary>
public sealed partial class CMessageWindow : IModeGameMainObserver
{
    public void initialize() => NotBuilt.Yet();

    public void openWindow() => NotBuilt.Yet();

    public void addObserver(IMessageWindowObserver observer) => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();

    public void proceed(float flameTime) => NotBuilt.Yet();

    public void exit() => NotBuilt.Yet();

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl) => NotBuilt.Yet();

    public void draw(Graphics g, int drawType, int dcFlags) => NotBuilt.Yet();
}
