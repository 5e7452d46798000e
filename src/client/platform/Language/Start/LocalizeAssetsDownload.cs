using System.Collections;

namespace yxMobile;

/// <summary>Settles language and region before the game starts. The language follows the device; the region is asked when there is a choice.</summary>
/// <remarks>The boot scene starts it with a mode, and waits until <see cref="IsDone"/>. Both answers are stored, so a later start asks nothing.</remarks>
public sealed partial class LocalizeAssetsDownload : Behaviour
{
    public enum Mode
    {
        SelectLanguage, SelectRegion, DownloadAssets
    }

    public enum State
    {
        Init = 0, Start = 1, SelectLanguage = 2, ConfirmLanguage = 3, SelectRegion = 4, ConfirmRegion = 5, Error = 12, End = 13
    }

    public enum WindowResult
    {
        None, OK, Cancel
    }

    private static LocalizeAssetsDownload? m_instance;

    private readonly MultiKeyInput m_multiKeyInput = new();

    private Mode m_mode;
    private State m_state;
    private string m_language = "";
    private string m_regionValue = "";
    private WindowResult m_windowResult;

    /// <summary>Makes the one object on the first call; later calls only start a new mode.</summary>
    public static void Initialize(Node parent, Mode mode)
    {
        if (m_instance.Live())
        {
            m_instance.m_mode = mode;
            m_instance.ChangeState(State.Start);
        }
        else if (ZQResources.Load<Template>(Path, true)?.Copy() is { } window)
        {
            m_instance = window.Get<LocalizeAssetsDownload>()!;
            m_instance.m_mode = mode;
            window.SetParent(parent);
        }
    }

    public static bool IsDone() => m_instance.Live() && m_instance.m_state == State.End;

    public static bool IsError() => m_instance.Live() && m_instance.m_state == State.Error;

    public static void Destroy()
    {
        if (m_instance.Live())
        {
            Scene.Destroy(m_instance.Node);
        }
    }

    public void ChangeState(State state)
    {
        m_state = state;
        Run(state switch
        {
            State.Init => StateInit(),
            State.Start => StateStart(),
            State.SelectLanguage => StateSelectLanguage(),
            State.ConfirmLanguage => StateConfirmLanguage(),
            State.SelectRegion => StateSelectRegion(),
            State.ConfirmRegion => StateConfirmRegion(),
            _ => StateEnd(),
        });
    }

    protected override void Created() => ChangeState(State.Init);

    /// <summary>Nobody else takes keys during the boot; left in the queue, they would all reach the game's first screen.</summary>
    protected override void Frame()
    {
        m_multiKeyInput.postProceed();
        InputPoller.UpdateEvent();
        m_multiKeyInput.takeQueuedEvents();
    }

    protected override void Destroyed()
    {
        if (m_instance == this)
        {
            m_instance = null;
        }
    }

    private IEnumerator StateInit()
    {
        yield return null;
        LocalizeAssetResources.Initialize();
        m_language = LocalizeSettings.GetSelectedLanguage();
        m_regionValue = LocalizeSettings.GetSelectedRegion();
        ChangeState(State.Start);
    }

    private IEnumerator StateStart()
    {
        switch (m_mode)
        {
            case Mode.SelectLanguage when m_language.Length == 0:
                ChangeState(State.SelectLanguage);
                yield break;
            case Mode.SelectRegion when m_regionValue.Length == 0:
                ChangeState(State.SelectRegion);
                yield break;
            case Mode.SelectLanguage:
                LocalizeAssetResources.SetLanguage(m_language);
                break;
            case Mode.DownloadAssets:
                LocalizeAssetResources.SetLanguage(m_language);
                CacheLib.removeLocalizeCacheAll();
                break;
        }
        ChangeState(State.End);
    }

    private IEnumerator StateSelectLanguage()
    {
        yield return null;
        m_language = BootOption.GetSystemLanguage();
        ChangeState(State.ConfirmLanguage);
    }

    private IEnumerator StateConfirmLanguage()
    {
        yield return null;
        LocalizeSettings.SetSelectedLanguage(m_language);
        LocalizeAssetResources.SetLanguage(m_language);
        ChangeState(State.End);
    }

    private IEnumerator StateEnd()
    {
        if (m_instance != this)
        {
            Scene.Load("Startup"); // it was made by someone else and nobody waits for it
        }
        yield break;
    }
}
