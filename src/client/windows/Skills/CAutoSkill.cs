namespace yxMobile;

/// <summary>Uses skills and items by itself.</summary>
public sealed partial class CAutoSkill : IModeGameMainObserver
{
    public void initialize() => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();

    public void proceed(float flameTime) => NotBuilt.Yet();

    public void exit() => NotBuilt.Yet();

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl) => NotBuilt.Yet();

    public void draw(Graphics g, int drawType, int dcFlags) => NotBuilt.Yet();
}
