/*
 * Passes events told to the node on to delegates that an owner sets, and drops those whose
 * delegate is null. The operations exist even without a delegate, so Told asks Hears and
 * TakesDrags whether wheel, keys or drags are wanted. Both look at the delegates anew on each
 * call.
 */
namespace Widgets;

/// <summary>The events of its node as delegates, for owners that are no component of it.</summary>
public sealed class Listener : Behaviour, ITouched, IDraggable
{
    /// <summary>Free for the owner: what the node stands for.</summary>
    public object? Parameter { get; set; }

    public Action<bool>? OnHover { get; set; }
    public Action<bool>? OnPress { get; set; }
    public Action<bool>? OnSelect { get; set; }
    public Action? OnClick { get; set; }
    public Action? OnDoubleClick { get; set; }
    public Action? OnDragStart { get; set; }
    public Action<Vector2>? OnDrag { get; set; }
    public Action? OnDragEnd { get; set; }
    /// <summary>
    /// While this is null and no other component of the node hears the wheel, the scroll view above
    /// gets the turn.
    /// </summary>
    public Action<float>? OnScroll { get; set; }
    public Action<KeyCode>? OnKey { get; set; }
    public Action<KeyCode>? OnNavigate { get; set; }

    /// <summary>
    /// OnDragEnd alone does not count. AtOnce stays false, so a drag starts only 10 units from the
    /// press.
    /// </summary>
    bool IDraggable.TakesDrags => OnDrag is not null || OnDragStart is not null;

    /// <summary>Events that nobody waits for here go on to others.</summary>
    internal bool Hears(string operation) => operation switch
    {
        nameof(OnScroll) => OnScroll is not null,
        nameof(OnKey) => OnKey is not null,
        nameof(OnNavigate) => OnNavigate is not null,
        _ => true,
    };

    /// <summary>
    /// Explicit, because the property already has the operation's name.
    /// </summary>
    void ITouched.OnHover(bool over) => OnHover?.Invoke(over);

    void ITouched.OnPress(bool down) => OnPress?.Invoke(down);

    void ITouched.OnSelect(bool selected) => OnSelect?.Invoke(selected);

    void ITouched.OnClick() => OnClick?.Invoke();

    void ITouched.OnDoubleClick() => OnDoubleClick?.Invoke();

    void ITouched.OnDragStart() => OnDragStart?.Invoke();

    void ITouched.OnDrag(Vector2 move) => OnDrag?.Invoke(move);

    void ITouched.OnDragEnd() => OnDragEnd?.Invoke();

    void ITouched.OnScroll(float delta) => OnScroll?.Invoke(delta);

    void ITouched.OnKey(KeyCode key) => OnKey?.Invoke(key);

    void ITouched.OnNavigate(KeyCode key) => OnNavigate?.Invoke(key);
}
