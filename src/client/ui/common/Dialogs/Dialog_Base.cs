namespace yxMobile;

/// <summary>A message with buttons. A button never closes the dialog: its action does.</summary>
public partial class Dialog_Base : BaseFrameBehaviour
{
    private const int UsualWidth = 480;

    private static readonly MultiKeyInput s_keys = new();

    public Label m_messageLabel = null!;

    /// <summary>0 is yes, 1 is no.</summary>
    public List<Button> m_buttons = [];

    /// <summary>Runs backwards before the dialog goes. Without one the window's own way out is shown.</summary>
    public Tween? m_tweener;

    /// <summary>After the dialog is gone.</summary>
    public Action? m_finishAction;

    private Action? _cancel;
    private bool _closing, _yesKeyIsOff, _noKeyIsOff;

    /// <summary>Null for a dialog that lays itself out.</summary>
    public DialogFrame? Window
    {
        get;
        init
        {
            field = value!;
            (m_messageLabel, m_buttons) = (field.Message, field.Answers);
            field.Node.Add(new Listener { OnClick = Tap });
            field.TakesKeys = false;
        }
    }

    public bool enableScreenMask
    {
        get => Node.Child("Dimmer") is { Active: true };
        set => ZQUITools.SetObjActive(Node.Child("Dimmer"), value);
    }

    /// <summary>The paper below the text.</summary>
    public bool enableBackground
    {
        get => Window?.Node.Get<Widget>() is { Enabled: true };
        set
        {
            ZQUITools.SetEnabled(Window?.Node.Get<Widget>(), value);
            ZQUITools.SetObjActive(Window?.Node.Child("Shadow"), value);
        }
    }

    /// <summary>Seconds in which keys are still meant for what was there before.</summary>
    protected float KeyGuard { get; set; }

    /// <summary>It disappears without its way out.</summary>
    protected bool ClosesAtOnce { get; set; }

    public override bool CheckFocus() => !_closing && IsOn && Node.Get<FocusScope>()?.IsTop != false;

    /// <summary>On the first frame. What was set before stays.</summary>
    public virtual void onStart()
    {
    }

    /// <summary>KEY_SELECT goes on in the text, KEY_CLEAR is the way back. A focused button gets its click from the interface.</summary>
    /// <returns>False once the dialog is closing.</returns>
    public virtual bool KeyInput(MultiKeyInput keys)
    {
        if (!CheckFocus() || KeyGuard > 0)
        {
            return !_closing;
        }
        if (!_yesKeyIsOff && HasMoreToRead && !IsAtButton && keys.oneCheckKey(DisplayKeyCode.KEY_SELECT))
        {
            EventCamera.Scheme = Scheme.Controller; // the answers that follow show their focus at once
            ReadOn();
        }
        if (!_noKeyIsOff && (_cancel is not null || m_buttons.Count > 0) && keys.oneCheckBack())
        {
            GoBack();
        }
        return !_closing;
    }

    /// <summary>Shows the button too.</summary>
    /// <param name="resetLocalText">The text stays, also when the button has one of its own from the table.</param>
    public void SetButtonText(int btnNo, string text, bool resetLocalText = true)
    {
        Label? label = m_buttons[btnNo].Node.GetBelow<Label>(true);
        if (resetLocalText)
        {
            ZQUITools.SetEnabled(label?.Node.Get<ZQUILocaleText>(), false);
        }
        if (Window is not null)
        {
            Window.SetAnswer(btnNo, text);
        }
        else
        {
            m_buttons[btnNo].Node.Active = true;
            ZQUITools.SetLabel(label, text);
        }
    }

    /// <summary>The only action from now on. It closes the dialog if it should close.</summary>
    public void SetButtonAction(int btnNo, Action callback)
    {
        Button button = m_buttons[btnNo];
        button.OnClick.Set(() =>
        {
            if (CheckFocus() && !((_yesKeyIsOff && btnNo == 0 || KeyGuard > 0) && EventCamera.Scheme == Scheme.Controller))
            {
                EventCamera.Selected = button.Node;
                callback();
            }
        });
    }

    [Spare]
    public void ClearAllButtonAction() => m_buttons.ForEach(static b => b.OnClick.Clear());

    /// <summary>What KEY_CLEAR does, in place of pressing "no" or the only button.</summary>
    public void SetCancelAction(Action action) => _cancel = action;

    /// <summary>Where keys and pads begin.</summary>
    public void SetDefaultButton(int btnNo) => SetFocus(btnNo);

    /// <param name="btnNo">Limited to the buttons there are.</param>
    public void SetFocus(int btnNo)
    {
        if (m_buttons.Count == 0)
        {
            return;
        }
        Node button = m_buttons[Math.Clamp(btnNo, 0, m_buttons.Count - 1)].Node;
        if (Window is not null)
        {
            Window.Focus.First = button;
        }
        else
        {
            EventCamera.NavTarget = button;
        }
    }

    public void ButtonDisable(int btnNo) => m_buttons[btnNo].IsEnabled = false;

    public void Disable_Key_YES() => _yesKeyIsOff = true;

    public void Disable_Key_NO() => _noKeyIsOff = true;

    public void SetPosition(Vector3 position)
    {
        Node moved = Window?.Node ?? Node;
        if (moved.Get<WindowMotion>() is { } opening)
        {
            opening.Home = position;
        }
        else
        {
            moved.LocalPosition = position;
        }
    }

    /// <summary>As large as on a screen of 720 units, whatever this one has.</summary>
    [Spare]
    public void InitScale() => Node.LocalScale = new(new Vector2((UiRoot.Current?.ActiveHeight ?? 720) / 720f), 1);

    /// <summary>A second call does nothing.</summary>
    public void Close()
    {
        if (_closing)
        {
            return;
        }
        _closing = true;
        Node.Name += " (closing)"; // who opens the next one in this frame must not find this
        if (Node.Get<FocusScope>() is { } focus)
        {
            focus.Enabled = false;
        }
        if (!ClosesAtOnce && IsOn && m_tweener.Live())
        {
            m_tweener.OnFinished.Set(Vanish);
            m_tweener.Play(false);
        }
        else if (!ClosesAtOnce && Node.GetBelow<WindowMotion>() is { } opening)
        {
            opening.Close(Vanish);
        }
        else
        {
            Vanish();
        }
    }

    /// <summary>Opens a dialog. While there is no interface, it is one that nobody sees.</summary>
    protected static T Open<T>(string path, Node? parent = null, bool once = false, int addDepth = Sizes.WindowDepth) where T : Dialog_Base
    {
        Template template = Template.Find(path)!;
        return (ZQUITools.OpenPrefab(parent, template, once, true, addDepth) ?? template.Copy()).Get<T>()!;
    }

    /// <param name="follow">False for the same width whatever it says.</param>
    protected void FollowText(bool follow) => Window!.Width = follow ? 0 : UsualWidth;

    protected override void Started() => onStart();

    protected override void Frame()
    {
        Type(FrameTime.RealDelta);
        KeyGuard -= FrameTime.RealDelta;
        if (CheckFocus())
        {
            KeyInput(s_keys);
        }
    }

    private bool IsAtButton => EventCamera.NavTarget?.Get<Button>() is { } at && m_buttons.Contains(at);

    private void GoBack()
    {
        if (_cancel is not null)
        {
            _cancel();
            return;
        }
        Button? back = m_buttons.FindLast(static b => b.Node.Active);
        if (back is { IsEnabled: true })
        {
            back.OnClick.Run();
        }
    }

    private void Vanish()
    {
        Scene.Destroy(Node);
        m_finishAction?.Invoke();
    }
}
