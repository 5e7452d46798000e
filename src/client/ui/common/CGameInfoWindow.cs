/*
 * Takes the calls of the main game mode as its observer; each method here goes straight to
 * NotBuilt.Yet, reads none of its arguments and keeps no state.
 */
namespace yxMobile;

/// <summary>One line of news at a time.</summary>
public sealed partial class CGameInfoWindow : IModeGameMainObserver
{
    /// <summary>Another character plays.</summary>
    public void characterCleanup() => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();

    public void proceed(float flameTime) => NotBuilt.Yet();

    public void exit() => NotBuilt.Yet();

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl) => NotBuilt.Yet();

    public void draw(Graphics g, int drawType, int dcFlags) => NotBuilt.Yet();
}
