using System.Runtime.CompilerServices;

namespace Widgets;

/// <summary>Tells events to all components of a node. The arguments travel in boxes that are used again, so that dragging costs no memory.</summary>
internal static class Told
{
    private static readonly List<Component> s_components = [];
    private static readonly object s_yes = true, s_no = false, s_move = Vector2.Zero, s_delta = 0f;

    public static void Hover(Node? node, bool over) => node?.Tell(nameof(ITouched.OnHover), over ? s_yes : s_no);

    public static void Press(Node? node, bool down) => node?.Tell(nameof(ITouched.OnPress), down ? s_yes : s_no);

    public static void Select(Node? node, bool selected) => node?.Tell(nameof(ITouched.OnSelect), selected ? s_yes : s_no);

    public static void Drag(Node? node, Vector2 move)
    {
        Unsafe.Unbox<Vector2>(s_move) = move;
        node?.Tell(nameof(ITouched.OnDrag), s_move);
    }

    public static void Scroll(Node? node, float delta)
    {
        Unsafe.Unbox<float>(s_delta) = delta;
        node?.Tell(nameof(ITouched.OnScroll), s_delta);
    }

    /// <summary>One of the node's components has an operation for this event.</summary>
    public static bool Hears(Node node, string operation) =>
        Any(node, operation, static (c, name) => c is Listener listener ? listener.Hears(name) : c.Knows(name));

    /// <summary>Arrow keys can go on from the node. A control of the field display has that switched off most of the time.</summary>
    public static bool Navigates(Node node) => Any(node, nameof(ITouched.OnNavigate), static (c, name) =>
        c is not Behaviour { Enabled: false } && (c is Listener listener ? listener.Hears(name) : c.Knows(name)));

    /// <summary>One of the node's components wants to be dragged now.</summary>
    /// <param name="far">The hand has really moved, it does not only tremble.</param>
    public static bool TakesDrags(Node node, bool far) => Any(node, far, static (component, far) =>
        component is IDraggable draggable ? draggable.TakesDrags && (far || draggable.AtOnce)
        : far && (component.Knows(nameof(ITouched.OnDrag)) || component.Knows(nameof(ITouched.OnDragStart))));

    private static bool Any<T>(Node node, T argument, Func<Component, T, bool> test)
    {
        s_components.Clear();
        node.Collect(s_components);
        foreach (Component component in s_components)
        {
            if (test(component, argument))
            {
                return true;
            }
        }
        return false;
    }
}
