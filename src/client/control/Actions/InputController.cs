namespace gameMainParts;

/// <summary>Turns keys and touches into what the character does.</summary>
public sealed partial class InputController : IModeGameMainObserver
{
    public void onNormalControl() => NotBuilt.Yet();

    public void onNonActiveControl(bool isTutorial) => NotBuilt.Yet();

    public void onDeadControl() => NotBuilt.Yet();

    public void onMiniMapFullScreenControl() => NotBuilt.Yet();

    public void onChangedTarget() => NotBuilt.Yet();

    public void clearTargetAndStopBattle() => NotBuilt.Yet();

    public void clearLastActionParam() => NotBuilt.Yet();

    public void Rotated(ScreenOrientation orientation) => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();

    public void proceed(float flameTime) => NotBuilt.Yet();

    public void exit() => NotBuilt.Yet();

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl) => NotBuilt.Yet();

    public void draw(Graphics g, int drawType, int dcFlags) => NotBuilt.Yet();
}
