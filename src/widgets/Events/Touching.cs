namespace Widgets;

/// <summary>The words with which templates make things touchable.</summary>
public static class Touching
{
    /// <summary>Makes a widget a button with a touch area of its size.</summary>
    public static T Click<T>(this T widget, Action handler) where T : Widget
    {
        widget.Touch();
        widget.Node.GetOrAdd<Button>().OnClick.Add(handler);
        return widget;
    }

    /// <summary>Gives a widget a touch area of its size.</summary>
    public static T Touch<T>(this T widget) where T : Widget
    {
        widget.Node.GetOrAdd<TouchArea>().FollowsWidget = true;
        return widget;
    }
}
