namespace Widgets;

/// <summary>The words in which templates are written.</summary>
public static class Building
{
    /// <summary>A new node below.</summary>
    public static Node Add(this Node parent, string name, float x = 0, float y = 0) =>
        new(name, parent) { Layer = parent.Layer, LocalPosition = new(x, y, 0) };

    public static Panel Panel(this Node node, int depth = 0) => node.Add(new Panel { Depth = depth });

    public static Widget Widget(this Node node, int depth = 0) => node.Add(new Widget { Depth = depth });

    public static Sprite Sprite(this Node node, string name, int depth = 0) => node.Add(new Sprite { SpriteName = name, Depth = depth });

    public static Picture Picture(this Node node, Texture? texture, int depth = 0) => node.Add(new Picture { Texture = texture, Depth = depth });

    /// <summary>As large as its text, until it is given a size.</summary>
    public static Label Label(this Node node, int size, int depth = 0, string text = "", Pivot pivot = Pivot.Centre) =>
        node.Add(new Label { FontSize = size, Depth = depth, Pivot = pivot, Overflow = Overflow.FreeSize, Text = text });

    /// <summary>Place on the parent, and size.</summary>
    public static T At<T>(this T widget, float x, float y, int width, int height) where T : Widget
    {
        widget.Node.LocalPosition = new(x, y, 0);
        widget.SetSize(width, height);
        return widget;
    }

    /// <summary>Place on the parent, and the room for the text: it wraps, and what has no room ends in "…".</summary>
    public static Label At(this Label label, float x, float y, int width, int height)
    {
        label.Overflow = Overflow.Clamp;
        label.Ellipsis = true;
        return label.At<Label>(x, y, width, height);
    }

    /// <summary>Place on the parent, and a clip region of that size.</summary>
    public static Panel At(this Panel panel, float x, float y, int width, int height)
    {
        panel.Node.LocalPosition = new(x, y, 0);
        panel.Clips = true;
        panel.BaseClip = new(0, 0, width, height);
        return panel;
    }

    /// <summary>As large as the nearest widget or panel above, less a margin on each side. It follows when it is hung elsewhere.</summary>
    public static T Fill<T>(this T area, int margin = 0) where T : Area
    {
        area.FillMargin = margin;
        return area;
    }
}
