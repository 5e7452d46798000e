/*
 * Passes focus and pause changes to the game and the connection. Both may arrive before the
 * GameDataSet is registered, so it is looked up with Find and may be null.
 */
namespace yxMobile;

/// <summary>The window lost or got the focus, was minimised or is back.</summary>
public sealed partial class GameMain
{
    public static void onApplicationFocus(bool focus) =>
        Guard.Run(focus, "GameMain.onApplicationFocus", static f => Services.Find<GameDataSet>(INSTANCEID.GAMEDATASET)?.onApplicationFocus(f));

    public void onApplicationPause(bool pause)
    {
        if (!pause)
        {
            // Otherwise the first frame after the break would count the whole break as its length.
            resetFrameTime();
        }
        // Key state and waiting events are dropped both when the break begins and when it ends.
        m_multiKeyInput.cleanup();
        if (Services.Find<GameDataSet>(INSTANCEID.GAMEDATASET) is not { } game)
        {
            return;
        }
        game.flushKeyEvent();
        try
        {
            game.onApplicationPause(pause);
            Connection.onApplicationPause(pause);
        }
        catch (Exception e)
        {
            Log.Exception("Pause", e);
            game.addErrLogException("GameMain.onApplicationPause", e);
        }
    }
}
