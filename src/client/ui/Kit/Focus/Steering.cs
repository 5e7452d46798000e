namespace Kit;

/// <summary>The way of keys and pads through a window. All controls of the kit have it.</summary>
public static class Steering
{
    /// <summary>Lets arrow keys and pads reach a control; its neighbours are found by their place unless they are set.</summary>
    public static ZQUIKeyNavigation Steered(this Node control)
    {
        ZQUIKeyNavigation way = control.GetOrAdd<ZQUIKeyNavigation>();
        way.m_scrollInView = true;
        return way;
    }
}
