namespace yxMobile;

/// <summary>A tab, and the page that it opens.</summary>
public sealed class ArrowTabButton : Behaviour
{
    private Action? _open;

    public required TabHead Head { get; init; }

    /// <summary>Null when someone else shows the page.</summary>
    public Node? Content { get; init; }

    public void Open()
    {
        Show(true);
        _open?.Invoke();
    }

    public void Close() => Show(false);

    public void SetOpenCallback(Action action) => _open = action;

    public void SetClickAction(Action callback) => Node.GetOrAdd<Button>().OnClick.Set(callback);

    public void SetSmallBadge(bool show) => Head.News.Active = show;

    private void Show(bool open)
    {
        ZQUITools.SetObjActive(Content, open);
        Head.Show(open);
    }
}
