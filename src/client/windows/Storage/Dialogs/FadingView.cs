namespace yxMobile;

/// <summary>A page or dialog inside a window that is shown again and again: it fades in, and is switched off once it has faded out.</summary>
public class FadingView : WindowView
{
    private readonly FadeTween _tween;
    private readonly int _above;

    /// <param name="above">The depth above the window in which it stands.</param>
    public FadingView(WindowFrame frame, int above = 0) : base(frame)
    {
        frame.Root.Active = false;
        frame.Root.Add(this); // nothing of it runs before it is shown
        _above = above;
        _tween = frame.Root.Add(new FadeTween { From = 0, Duration = Times.WindowClose });
        _tween.OnFinished.Add(OnFinishFade);
    }

    /// <summary>Once, when it has faded out the next time.</summary>
    public Action? Hidden { get; set; }

    /// <summary>A second click, and one that comes while it still opens, must do nothing.</summary>
    public bool IsFullyShown => IsOn && _tween is { Factor: >= 1, Direction: > 0 };

    public void Show()
    {
        if (!Node.Active)
        {
            Node.Get<Panel>()!.Depth = Node.Parent!.GetAbove<Panel>()!.Depth + _above; // known once the window is open
            _tween.Sample(0, finished: false);
            Node.Active = true;
        }

        _tween.Play(forward: true);
    }

    public void Hide() => _tween.Play(forward: false);

    /// <summary>It has faded out and is switched off.</summary>
    protected virtual void FadedOut()
    {
    }

    private void OnFinishFade()
    {
        if (_tween.Factor >= 1)
        {
            return;
        }

        Node.Active = false;
        Action? hidden = Hidden;
        Hidden = null;
        FadedOut();
        hidden?.Invoke();
    }
}
