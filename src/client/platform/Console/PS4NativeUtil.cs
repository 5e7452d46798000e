/*
 * Answers console calls with fixed values and does nothing else, so callers can run unchanged; no
 * state is kept, and no call depends on an earlier one.
 */
namespace util;

/// <summary>What a game console would answer. There is none here.</summary>
[Spare]
public static class PS4NativeUtil
{
    public static int Initialize() => 0;

    public static void InitPad()
    {
    }

    public static void SetStreamingArea(bool on)
    {
    }

    public static void SetSharePlayEnable(bool on)
    {
    }

    public static void Terminate()
    {
    }

    public static void HideStartupScreen()
    {
    }

    public static void SetPadVibration(int value)
    {
    }

    /// <summary>
    /// Zero in both directions, so check it before dividing a position by it.
    /// </summary>
    public static Vector2 GetTouchPadResolution() => Vector2.Zero;

    public static Vector2 GetTouchPadPosition(int index) => new(-1, -1);

    public static bool IsConnectedController() => false;

    public static bool IsResumePS4() => false;

    public static bool IsInBackground() => false;

    public static bool OpenIME() => false;

    /// <summary>
    /// Stays false, so waiting for it would never end; callers must heed the false from OpenIME.
    /// </summary>
    public static bool IsFinishIME() => false;

    public static string? TerminateIME() => null;

    /// <summary>The circle button confirms.</summary>
    public static bool IsEnterAssignCircle() => true;

    public static int GetInitialUserId() => -1;

    /// <summary>
    /// The arguments, token and session included, are dropped and no page opens.
    /// </summary>
    public static int StartBrowser(string url, string appver, int maxCharaLevel, string token, string sessionId) => 0;

    public static int GetBrowserStatus() => 1;

    public static float GetSafeAreaRatio() => 0.9f;

    public static int StartStore() => 0;

    public static int StartPlusStore() => 0;

    public static int GetStoreStatus() => 1;
}
