/*
 * Answers the calls of IMainMode, from start over proceed and draw to exit, by passing each one
 * straight to NotBuilt.Yet(). The two public fields are state for the callers: no method here
 * reads or sets them.
 */
namespace mainMode;

/// <summary>The player is in the world.</summary>
public sealed partial class ModeGameMain : IMainMode
{
    public bool m_DeadTime_MenuOpen;
    public ReviveDlg_Base? m_ReviveDlgBack;

    public void SetJoyconInfoCtrlModeNormal() => NotBuilt.Yet();

    public void HideJoyconInfoCtrlModeNormal() => NotBuilt.Yet();

    public void cleanUp() => NotBuilt.Yet();

    public void start() => NotBuilt.Yet();

    public void proceed() => NotBuilt.Yet();

    public void resumeEventProceed() => NotBuilt.Yet();

    public void keyEventProceed() => NotBuilt.Yet();

    public void draw() => NotBuilt.Yet();

    public void exitDraw(GameDataSet.GAMEMODE nextGameMode) => NotBuilt.Yet();

    public void exit() => NotBuilt.Yet();

    public void rotateSetting() => NotBuilt.Yet();
}
