namespace Scenes.Widgets;

/// <summary>The player's hand in a scene: everything goes through the injected input, so it takes the same way as a real one.</summary>
internal static class Hand
{
    /// <summary>The middle of a widget on the screen, and from there units to the right and up.</summary>
    public static Vector2 On(Node node, float x = 0, float y = 0)
    {
        Widget widget = node.Get<Widget>()!;
        Vector3 centre = (widget.Corners[0] + widget.Corners[2]) / 2 + new Vector3(x, y, 0);
        Vector3 place = EventCamera.Find(node.Layer)!.Node.Get<Camera>()!.WorldToScreen(centre);
        return new(place.X, place.Y);
    }

    public static void Point(Vector2 at) => RawInput.InjectMouse(at.X, at.Y);

    public static void Hold(Vector2 at)
    {
        Point(at);
        RawInput.InjectKey(KeyCode.Mouse0, true);
    }

    public static void LetGo() => RawInput.InjectKey(KeyCode.Mouse0, false);

    /// <summary>Down and up within one frame.</summary>
    public static void Click(Vector2 at)
    {
        Hold(at);
        LetGo();
        Host.Frame(1 / 60.0);
    }

    /// <summary>Moves with the button held, a frame for each bit of the way.</summary>
    public static void Drag(Vector2 from, Vector2 to, int frames = 8)
    {
        Hold(from);
        Host.Frame(1 / 60.0);
        for (int i = 1; i <= frames; i++)
        {
            Point(Vector2.Lerp(from, to, i / (float)frames));
            Host.Frame(1 / 60.0);
        }
        LetGo();
    }

    public static void Type(string text)
    {
        foreach (System.Text.Rune rune in text.EnumerateRunes())
        {
            RawInput.InjectText(rune.ToString());
        }
    }
}
