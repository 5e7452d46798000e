namespace Kit;

/// <summary>Buttons in the look of the game.</summary>
public static class Buttons
{
    /// <summary>From this height on it is the one large button of its screen.</summary>
    private const int LargeFrom = 72;

    /// <summary>A button with a text and, before it, an icon. Below 48 units of height it is the small kind, for use inside windows only.</summary>
    public static Button TextButton(this Node parent, string name, string text, ButtonKind kind, float x, float y, int width,
        Action? click = null, string icon = "", int height = Sizes.Button, int depth = 5)
    {
        bool small = height < Sizes.TouchLeast, large = height >= LargeFrom;
        (Button button, Node face) = Ground(parent, name, kind, x, y, width, height, click, small ? "button_small" : "button", depth);
        Label label = face.Text("Label", text, small ? TextStyle.Small : large ? TextStyle.Title with { Weight = 700 } : TextStyle.Button,
            Tones.OnButton.Bright, depth: depth + 1);
        if (icon.Length > 0)
        {
            int size = small ? 20 : large ? 36 : 28;
            face.Add("Icon").Sprite(icon, depth + 1).SetSize(size, size);
            Arrange(face, label);
        }
        return button;
    }

    /// <summary>Another text on a text button; its icon stays beside it.</summary>
    public static void SetText(this Button button, string text)
    {
        Node face = button.Node.Child("Face")!;
        Label label = face.Child("Label")!.Get<Label>()!;
        if (label.Text != text)
        {
            label.Text = text;
            Arrange(face, label);
        }
    }

    /// <summary>A smaller second line on a large text button, for a price; empty for none.</summary>
    public static void SetDetail(this Button button, string text)
    {
        Node face = button.Node.Child("Face")!;
        Label label = face.Child("Label")!.Get<Label>()!;
        Label detail = face.Child("Detail")?.Get<Label>() ?? face.Text("Detail", "", TextStyle.Small, label.Colour, depth: label.Depth);
        detail.Text = text;
        label.Node.LocalPosition = label.Node.LocalPosition with { Y = text.Length > 0 ? TextStyle.Small.Line / 2f : 0 };
        detail.Node.LocalPosition = new(0, -TextStyle.Title.Line / 2f, 0);
    }

    /// <summary>Another icon on a button that has one.</summary>
    public static void SetIcon(this Button button, string icon) => button.IconOf().SpriteName = icon;

    /// <summary>A square button with nothing but an icon.</summary>
    public static Button IconButton(this Node parent, string name, string icon, ButtonKind kind, float x, float y, Action? click = null,
        int size = Sizes.TouchLeast, int depth = 5)
    {
        (Button button, Node face) = Ground(parent, name, kind, x, y, size, size, click, size < Sizes.TouchLeast ? "button_small" : "button", depth);
        int glyph = size >= LargeFrom ? size * 3 / 5 : size > Sizes.TouchLeast ? 30 : 26;
        face.Add("Icon").Sprite(icon, depth + 1).SetSize(glyph, glyph);
        if (icon is "glyph_close" or "glyph_arrow-left")
        {
            button.Node.Sounds(CSEManager.JoyConSE.Cancel);
        }
        return button;
    }

    /// <summary>The picture on a button that has one.</summary>
    public static Sprite IconOf(this Button button) => button.Node.Child("Face")!.GetBelow<Sprite>(true)!;

    /// <summary>Lies on the ground behind it: for buttons that stand alone over the world.</summary>
    public static Button Loose(this Button button)
    {
        Widget ground = button.Node.Get<Widget>()!;
        button.Node.Add("Shadow").Sprite("shadow_small", ground.Depth - 1).SetSize(ground.Width, ground.Height);
        return button;
    }

    /// <summary>Of a button's text with the icon before it.</summary>
    internal static float FaceWidth(Label label) => label.PrintedSize.X + (label.Node.Parent!.Child("Icon")?.Get<Widget>()!.Width * 5 / 4 ?? 0);

    private static void Arrange(Node face, Label label)
    {
        if (face.Child("Icon") is { } icon)
        {
            int size = icon.Get<Widget>()!.Width;
            float wide = FaceWidth(label);
            icon.LocalPosition = new((size - wide) / 2, 0, 0);
            label.Node.LocalPosition = new((wide - label.PrintedSize.X) / 2, 0, 0);
        }
    }

    private static (Button Button, Node Face) Ground(Node parent, string name, ButtonKind kind, float x, float y, int width, int height,
        Action? click, string picture, int depth)
    {
        Node node = parent.Add(name, x, y);
        node.Sprite(picture, depth).Touch().SetSize(width, height);
        Node face = node.Add("Face", 0, Sizes.ButtonLip);
        Button button = node.Add<Button>();
        if (click is not null)
        {
            button.OnClick.Add(click);
        }
        button.Duration = Times.Press;
        node.Reachable();
        node.Add(new ButtonSkin { Face = face, Picture = picture, Kind = kind });
        return (button, face);
    }
}
