namespace yxMobile;

/// <summary>Shows what characters out of sight say, at the top of the main screen: one balloon at a time, in the order of arrival.</summary>
public sealed class BalloonUIController : Behaviour
{
    /// <summary>Right below the target's plate, over whatever the characters in sight say.</summary>
    private const float Y = 250;

    private readonly Queue<(long Key, BalloonUIView.Data Data)> _waiting = [];
    private BalloonUIView? _view;
    private long _key;

    public static BalloonUIController Create(MainScreen screen) => screen.Overlay.Add("Balloons", 0, Y).Add<BalloonUIController>();

    /// <summary>Does nothing for a key that shows or waits.</summary>
    public void Show(long key, BalloonUIView.Data data)
    {
        if (HasView(key) || _waiting.Any(waiting => waiting.Key == key))
        {
            return;
        }
        if (_view is not null)
        {
            _waiting.Enqueue((key, data));
            return;
        }
        _key = key;
        _view = BalloonUIView.Create(Node, data.isRight);
        _view.Set(data);
        _view.Show();
    }

    /// <summary>A balloon that still waits stays.</summary>
    public void Delete(long key)
    {
        if (HasView(key))
        {
            Clear();
        }
    }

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
        if (_view is null && _waiting.TryDequeue(out (long Key, BalloonUIView.Data Data) next))
        {
            Show(next.Key, next.Data);
        }
    }
}
