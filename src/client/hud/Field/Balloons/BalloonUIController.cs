namespace yxMobile;

/// <summary>
/// Shows what characters out of sight say: one balloon at a time, in the order of arrival. The player's own lines stand at the right, all
/// others at the left.
/// </summary>
public sealed class BalloonUIController : Behaviour
{
    /// <summary>Between the party's gauges and the chat, or beside the chat while that is enlarged.</summary>
    private const float FromLeft = 24, LeftY = -16, FromLeftOfLargeChat = FromLeft + LeftLogFlame.Width + Sizes.Base;

    /// <summary>Left of the buttons, below the one that names whom the player can talk to.</summary>
    private const float FromRight = 152, RightY = -112;

    private readonly List<(long Key, BalloonUIView.Data Data)> _waiting = [];
    private BalloonUIView? _view;
    private long _key;
    private bool _isRight;

    public static BalloonUIController Create(MainScreen screen) => screen.Overlay.Add("Balloons").Add<BalloonUIController>();

    /// <summary>Does nothing for a key that shows or waits.</summary>
    public void Show(long key, BalloonUIView.Data data)
    {
        if (!HasOrAwaits(key))
        {
            _waiting.Add((key, data));
            ShowNext();
        }
    }

    /// <summary>Also one that still waits, or it would show an old line in place of the next one.</summary>
    public void Delete(long key)
    {
        _waiting.RemoveAll(waiting => waiting.Key == key);
        if (HasView(key))
        {
            Clear();
        }
    }

    [Spare]
    public void SetVisible(long key, bool visible)
    {
        if (HasView(key))
        {
            SetVisibleAll(visible);
        }
    }

    /// <summary>Hidden balloons run on.</summary>
    public void SetVisibleAll(bool visible) => _view?.SetVisible(visible);

    public bool HasView(long key) => _view is not null && _key == key;

    public bool HasOrAwaits(long key)
    {
        bool found = HasView(key);
        foreach ((long waiting, _) in _waiting)
        {
            found |= waiting == key;
        }
        return found;
    }

    /// <summary>Those that wait stay.</summary>
    public void Clear()
    {
        _view?.Remove();
        _view = null;
    }

    protected override void Frame()
    {
        if (_view?.IsPlaying() == false)
        {
            Clear();
        }
        ShowNext();
        _view?.Node.LocalPosition = new(Place(), 0);
    }

    private void ShowNext()
    {
        if (_view is not null || _waiting is not [(long key, BalloonUIView.Data data), ..])
        {
            return;
        }
        _waiting.RemoveAt(0);
        _key = key;
        _isRight = data.isRight;
        _view = BalloonUIView.Create(Node, _isRight, Place());
        _view.Set(data);
        _view.Show();
    }

    /// <summary>The chat can be enlarged, and the window changed, while a balloon shows.</summary>
    private Vector2 Place()
    {
        float edge = UiRoot.ScreenSize.X / 2 / Node.Parent!.LocalScale.X;
        float fromLeft = MainScreen.Instance?.CenterMessage?.Growth > 0 ? FromLeftOfLargeChat : FromLeft;
        return _isRight ? new(edge - FromRight, RightY) : new(fromLeft - edge, LeftY);
    }
}
