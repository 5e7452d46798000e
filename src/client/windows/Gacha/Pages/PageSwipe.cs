/*
 * Sums the sideways movement of a drag and, at its end, runs left for 80 or more, right for -80 or
 * less, and otherwise nothing.
 */
namespace yxMobile;

/// <summary>Turns pages by dragging them to a side.</summary>
internal sealed class PageSwipe(Action left, Action right) : Behaviour, ITouched
{
    private const float Enough = 80;

    private float _way;

    void ITouched.OnDragStart() => _way = 0;

    void ITouched.OnDrag(Vector2 move) => _way += move.X;

    void ITouched.OnDragEnd()
    {
        if (Math.Abs(_way) >= Enough)
        {
            (_way > 0 ? left : right)();
        }
    }
}
