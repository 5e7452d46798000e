namespace yxMobile;

/// <summary>Shows short notices.</summary>
public sealed partial class OneSecMessageKeeper : IModeGameMainObserver
{
    public void add(string t, int r, int g, int b) => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();

    public void proceed(float flameTime) => NotBuilt.Yet();

    public void exit() => NotBuilt.Yet();

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl) => NotBuilt.Yet();

    public void draw(Graphics g, int drawType, int dcFlags) => NotBuilt.Yet();
}
