namespace gameMainParts;

/// <summary>Chooses a target.</summary>
public sealed partial class TargetSelect : IModeGameMainObserver
{
    public bool isEnableActionRange() => NotBuilt.Yet<bool>();

    public bool isEnableAttack() => NotBuilt.Yet<bool>();

    public bool isEnableApprochRange() => NotBuilt.Yet<bool>();

    public void autoSelectTarget() => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();

    public void proceed(float flameTime) => NotBuilt.Yet();

    public void exit() => NotBuilt.Yet();

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl) => NotBuilt.Yet();

    public void draw(Graphics g, int drawType, int dcFlags) => NotBuilt.Yet();
}
