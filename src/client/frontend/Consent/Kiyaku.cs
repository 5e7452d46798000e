namespace yxMobile;

/// <summary>Asks for the consent to new terms of use. Half a second after it was given it loads the game scene again, unless its owner takes it away.</summary>
public sealed partial class Kiyaku : Behaviour
{
    public const string Template = "AccountAuth/Kiyaku";

    private const int No = 0, Agree = 1, Yes = 2, Terms = 3, Policy = 4;
    private const float Small = 0.1f, GrowTime = 0.1f, Farewell = 0.5f;

    public required Node m_mainWindow;

    /// <summary>Says that nobody plays without the consent.</summary>
    public required Node m_subWindow;

    public required Node m_loading;
    public required Label m_title;
    public required Label m_message;
    public required ScrollView m_scrollView;
    public required ScrollBar m_scrollBar;
    public required Toggle m_toggleAgree;
    public required Button m_btnYes;

    /// <summary>Mark the control that the keys are on, in the order of the constants above.</summary>
    public required Node[] m_cursor;

    private readonly MultiKeyInput m_multiKeyInput = new();
    private int m_index = Terms;

    /// <summary>1 while the other window is open.</summary>
    private int m_scene;

    private int m_version;
    private string updateTitle = "", updateMessage = "";

    /// <summary>Seconds until the scene is loaded; 0 when it is not.</summary>
    private float m_time;

    public void SetMessage(int ver, string title, string message) => (m_version, updateTitle, updateMessage) = (ver, title, message);

    public void TapTerms() => OpenPage(Terms, ORV_url.ACCESS_INDEX.WEB_TERMS);

    public void TapPolicy() => OpenPage(Policy, ORV_url.ACCESS_INDEX.WEB_POLICY);

    public void ToggleChange()
    {
        m_index = Agree;
        m_btnYes.IsEnabled = m_toggleAgree.Value;
    }

    public void TapNoButton()
    {
        m_index = No;
        Sound(CSEManager.JoyConSE.Select);
        m_toggleAgree.Value = false;
        m_index = No;
        m_mainWindow.Active = false;
        Grow(m_subWindow);
        m_scene = 1;
    }

    public void TapOKButton()
    {
        Sound(CSEManager.JoyConSE.Select);
        m_subWindow.Active = false;
        Grow(m_mainWindow);
        m_scene = 0;
    }

    public void TapYesButton()
    {
        m_index = Yes;
        if (!m_toggleAgree.Value)
        {
            Sound(CSEManager.JoyConSE.Cancel);
            return;
        }
        RecordStore.saveUserPolicyAcceptedVersion(m_version);
        Game.setUserPolicyAgree(true);
        Sound(CSEManager.JoyConSE.Select);
        m_time = Farewell;
        m_mainWindow.Active = false;
        m_loading.Active = true;
    }

    protected override void Created()
    {
        m_mainWindow.LocalScale = m_subWindow.LocalScale = new(Small, Small, 1);
        m_mainWindow.Active = true;
        m_subWindow.Active = m_loading.Active = false;
    }

    protected override void Started()
    {
        m_multiKeyInput.cleanup();
        EventCamera.Hovered = EventCamera.NavTarget = null; // the keys are read here
        Grow(m_mainWindow);
        m_btnYes.IsEnabled = false;
        Log.Info($"kiyaku ver:{m_version}");
        m_title.Text = updateTitle;
        m_message.Text = updateMessage;
        m_scrollView.Reset();
    }

    protected override void Frame()
    {
        m_multiKeyInput.takeQueuedEvents();
        if (m_time > 0)
        {
            m_time -= FrameTime.Delta;
            if (m_time <= 0)
            {
                Scene.Load(GameLoop.SceneName);
            }
        }
        else if (!FocusScope.IsAbove(Node)) // else a dialog has the keys
        {
            if (m_scene == 0)
            {
                FollowKeys();
            }
            else if (Pressed(DisplayKeyCode.KEY_SELECT))
            {
                TapOKButton();
            }
        }
        for (int i = 0; i < m_cursor.Length; i++)
        {
            m_cursor[i].Active = i == m_index;
        }
    }

    private void FollowKeys()
    {
        if (InputPoller.getAnalogRY() is var stick and not 0)
        {
            m_scrollBar.Value -= stick * FrameTime.Delta;
        }
        if (Pressed(DisplayKeyCode.KEY_SELECT))
        {
            Act();
        }
        else if (m_index <= Yes)
        {
            if (Pressed(DisplayKeyCode.KEY_UP))
            {
                Move(Policy);
            }
            else if (Pressed(DisplayKeyCode.KEY_LEFT))
            {
                Move(Math.Max(m_index - 1, No));
            }
            else if (Pressed(DisplayKeyCode.KEY_RIGHT))
            {
                Move(m_index == No ? Agree : m_toggleAgree.Value ? Yes : m_index);
            }
        }
        else if (Pressed(DisplayKeyCode.KEY_DOWN))
        {
            Move(m_index == Terms ? Policy : Agree);
        }
        else if (Pressed(DisplayKeyCode.KEY_UP))
        {
            Move(Terms);
        }
    }

    private void Act()
    {
        switch (m_index)
        {
            case No:
                TapNoButton();
                break;
            case Agree:
                m_toggleAgree.Value = !m_toggleAgree.Value;
                Sound(CSEManager.JoyConSE.Select);
                break;
            case Yes:
                EventCamera.Scheme = Scheme.Controller; // the next screen shows its focus at once
                TapYesButton();
                break;
            case Terms:
                TapTerms();
                break;
            case Policy:
                TapPolicy();
                break;
        }
    }

    private bool Pressed(DisplayKeyCode key) => m_multiKeyInput.oneCheckKey(key);

    private void Move(int index)
    {
        if (m_index != index)
        {
            m_index = index;
            Sound(CSEManager.JoyConSE.Cursor);
        }
    }

    private void OpenPage(int index, ORV_url.ACCESS_INDEX page)
    {
        m_index = index;
        Sound(CSEManager.JoyConSE.Select);
        OpenWebUtil.OpenNewTab(ORV_url.getAccessWithLanguage(page, BootOption.m_appliLanguage == "ja" ? "ja" : "en"));
    }

    private static void Grow(Node window)
    {
        window.Active = true;
        window.LocalScale = new(Small, Small, 1);
        ScaleTween.Begin(window, GrowTime, Vector3.One);
    }

    private void Sound(CSEManager.JoyConSE sound) => Sounds.PlaySEJoyCon(sound);
}
