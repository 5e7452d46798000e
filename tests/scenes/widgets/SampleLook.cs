using Kit;

namespace Scenes.Widgets;

/// <summary>Fonts, a ground and the game's pictures, for scenes that show the widgets alone.</summary>
internal static class SampleLook
{
    public static readonly Colour Ink = Colour.Hex("10142E"), Ground = Colour.Hex("4E5CAA"), OnInk = Colour.Hex("FFF8EA"), Title = Colour.Hex("FFE3A6"),
        Gold = Colour.Hex("FFC65C");

    public static Font? Normal => Fonts.Medium;

    public static Font? Strong => Fonts.Bold;

    public static Font? Heavy => Fonts.Black;

    /// <summary>The interface's roots over one colour.</summary>
    /// <returns>The node that takes the widgets.</returns>
    public static Node Open()
    {
        Skin.Wear("ja");
        UiRoot root = UiRoot.Open();
        Camera camera = root.Node.Child("Camera")!.Get<Camera>()!;
        camera.Clear = ClearMode.Colour;
        camera.Background = Ground;
        Node page = root.Node.Add("Page");
        page.Panel().Fill();
        return page;
    }

    /// <summary>A line of text from its upper left corner, counted from the upper left of the page.</summary>
    public static Label Write(this Node page, float x, float y, int size, string text, Font? font = null, Colour? colour = null)
    {
        Label label = page.Add(text.Length > 20 ? text[..20] : text, x - 640, 360 - y).Label(size, 1, text, Pivot.TopLeft);
        label.Font = font;
        label.Colour = colour ?? OnInk;
        return label;
    }
}
