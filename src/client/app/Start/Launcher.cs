namespace yxMobile;

/// <summary>Starts the game, once for each game scene, and passes every frame on to it. Main thread.</summary>
public sealed partial class Launcher : ISetting
{
    private static Launcher? ins_Launcher;
    private static bool m_first = true;

    public PhoneInfo? m_phoneInfo;

    private readonly MultiKeyInput m_multiKeyInput = new();
    private GameMain? m_GameMain;

    public static Launcher getInstance()
    {
        if (ins_Launcher is null)
        {
            (ins_Launcher, m_first) = (new(), true);
        }
        return ins_Launcher;
    }

    /// <summary>The next start is the first of the program, or the first after a restart.</summary>
    public static bool IsFirst() => m_first;

    public static void ClearFirst() => m_first = false;

    public static void SetFirst() => m_first = true;

    public static void SetupCamera() => ResolutionSetting.SetupCamera();

    /// <summary>The next start makes a new game.</summary>
    public void ClearGameMain()
    {
        if (m_GameMain is not null)
        {
            GameMain.clearInstance();
            m_GameMain = null;
        }
    }
}
