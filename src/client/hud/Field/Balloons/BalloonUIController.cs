namespace yxMobile;

/// <summary>
/// Shows what characters out of sight say, at the side of the screen behind which they stand: one balloon at a time, in the order of arrival.
/// </summary>
public sealed class BalloonUIController : Behaviour
{
    /// <summary>Between the party's gauges and the chat, and at the other side left of the buttons.</summary>
    private const float Y = -16, FromLeft = 24, FromRight = 152;

    private readonly List<(long Key, BalloonUIView.Data Data)> _waiting = [];
    private BalloonUIView? _view;
    private long _key;

    /// <summary>False while something covers the field: the balloon that shows stands still, and the others wait.</summary>
    public bool Runs { set => Node.Active = value; }

    public static BalloonUIController Create(MainScreen screen) => screen.Overlay.Add("Balloons", 0, Y).Add<BalloonUIController>();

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
    [Spare]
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
    }

    private static bool StandsRight(Vector3 place) =>
        Camera.Main is { Node: var eye } && Vector3.Dot(place.Mirrored() - eye.Position, eye.Right) > 0;

    private void ShowNext()
    {
        if (_view is not null || _waiting is not [(long key, BalloonUIView.Data data), ..])
        {
            return;
        }
        _waiting.RemoveAt(0);
        _key = key;
        bool isRight = data.isRight || StandsRight(data.place);
        float edge = UiRoot.ScreenSize.X / 2 / Node.Parent!.LocalScale.X;
        _view = BalloonUIView.Create(Node, isRight, isRight ? edge - FromRight : FromLeft - edge);
        _view.Set(data);
        _view.Show();
    }
}
