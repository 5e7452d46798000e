namespace yxMobile;

/// <summary>The item that return would take. It is kept by its number: rows stand for other items as the list scrolls.</summary>
public partial class ZQUIPopupList
{
    private const float HighlightTime = 0.1f, ScrollStrength = 12;

    private int _highlighted = -1;

    /// <param name="label">A row, or anything on it.</param>
    public void Select(Node label, bool instant) => Highlight(label, instant);

    /// <summary>Scrolls as far as it must for all of a row to be seen.</summary>
    public virtual void ScrollInView(Node go) => ScrollInView(IndexOf(go));

    /// <returns>-1 when the row sticks out above the view, 1 below, else 0.</returns>
    public int CheckScrollInView(Node go) => Math.Sign(WayIntoView(IndexOf(go)));

    protected virtual void Highlight(Node label, bool instant) => Highlight(IndexOf(label), instant);

    protected virtual Vector3 GetHighlightPosition() => new(0, -_highlighted * RowHeight, 0);

    protected virtual void OnItemHover(Node go, bool isOver)
    {
        if (isOver)
        {
            Highlight(go, instant: false);
        }
    }

    /// <summary>Up and down move the highlight.</summary>
    protected virtual void OnNavigate(KeyCode key)
    {
        if (Open != this)
        {
            return;
        }
        int to = _highlighted + (key == KeyCode.Down ? 1 : key == KeyCode.Up ? -1 : 0);
        bool moves = to >= 0 && to < Items.Count && to != _highlighted;
        if (moves)
        {
            Highlight(to, instant: false);
            ScrollInView(to);
        }
        Node.Tell("OnNavigateMoveKey", moves);
    }

    protected override void LateFrame()
    {
        base.LateFrame();
        if (Open == this && mScrollBar is null)
        {
            OnChangeValue_Scrollbar(); // the wheel and drags move it all the same
        }
        if (Open == this && EventCamera.Scheme == Scheme.Controller)
        {
            EventCamera.Hovered = RowOf(_highlighted) ?? EventCamera.Hovered; // the ring shows where the keys are
        }
    }

    private static int IndexOf(Node go) => go.GetAbove<ZQUIVrItem>()?.ItemIndex ?? -1;

    private Node? RowOf(int index) => mVrWrapContent?.GetItem(index) is { } row && IndexOf(row) == index ? row : null;

    private void Highlight(int index, bool instant)
    {
        if (index < 0 || _highlighted == index || !_highlight.Live())
        {
            return;
        }
        _highlighted = index;
        mVrWrapContent!.UpdateAllItems();
        if (instant)
        {
            _highlight.Node.LocalPosition = GetHighlightPosition();
        }
        MoveTween.Begin(_highlight.Node, HighlightTime, GetHighlightPosition());
    }

    private void ScrollInView(int index)
    {
        if (WayIntoView(index) is not 0 and var way)
        {
            mScrollView!.StopSpring();
            SpringScroll.Begin(mScrollView.Node, mScrollView.Node.LocalPosition + new Vector3(0, way, 0), ScrollStrength);
        }
    }

    /// <returns>How far the rows must move up for all of an item to be seen.</returns>
    private float WayIntoView(int index)
    {
        if (index < 0 || !mScrollView.Live())
        {
            return 0;
        }
        Vector4 clip = mScrollView.Panel.ClipRegion;
        float top = RowHeight * 0.5f - index * RowHeight, bottom = top - RowHeight;
        return Math.Min(clip.Y + clip.W / 2 - top, 0) + Math.Max(clip.Y - clip.W / 2 - bottom, 0);
    }

    /// <summary>A list that the player scrolled hands the highlight to the next item that is seen. One that follows the highlight does not.</summary>
    private void OnChangeValue_Scrollbar()
    {
        if (!mScrollView.Live() || mScrollView.Node.Get<SpringScroll>() is { Enabled: true })
        {
            return;
        }
        Vector4 clip = mScrollView.Panel.ClipRegion;
        float start = RowHeight * 0.5f;
        int first = (int)MathF.Ceiling((start - clip.Y - clip.W / 2) / RowHeight - 0.5f), last = (int)MathF.Floor((start - clip.Y + clip.W / 2) / RowHeight - 0.5f);
        if (first <= last)
        {
            Highlight(Math.Max(Math.Min(Math.Clamp(_highlighted, first, last), Items.Count - 1), 0), instant: false);
        }
    }
}
