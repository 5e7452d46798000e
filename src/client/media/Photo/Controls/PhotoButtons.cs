/*
 * Builds the photo mode's buttons and keeps their on or off state in the sprite's name alone.
 * SwitchButton adds or removes the suffix and passes the name to SetSprite, which derives the
 * colours from it. ShowAndFade stands apart from these and serves messages.
 */
namespace ScreenShot;

/// <summary>The buttons of the photo mode: a picture and a word. One that is on turns to paper and has another picture, whose name ends in "_on".</summary>
public static class PhotoButtons
{
    /// <summary>
    /// Searched for anywhere in the name, and Replace removes all occurrences, so the plain name of
    /// a sprite must not contain it.
    /// </summary>
    private const string On = "_on";
    private const int Width = 176, Height = 52, IconAt = -62, Icon = 28, TextAt = -40, TextWidth = 120;

    public static void SwitchButton(Button? button, bool toOn)
    {
        // Without this test a second switch to on would append the suffix twice.
        if (button is null || (toOn && button.NormalSprite.Contains(On)))
        {
            return;
        }
        SetSprite(button, toOn ? button.NormalSprite + On : button.NormalSprite.Replace(On, ""));
    }

    public static void SetSprite(Button? button, string name)
    {
        if (button is not null)
        {
            bool isOn = name.Contains(On);
            button.NormalSprite = button.HoverSprite = button.PressedSprite = button.DisabledSprite = name;
            button.NormalColour = isOn ? Tones.OnButton.Bright : Tones.OnButton.Plain;
            button.Node.Get<Sprite>()!.Colour = isOn ? Tones.PaperButton : Tones.Plain;
            button.Node.GetBelow<Label>(true)!.Colour = button.NormalColour.Value;
            button.Refresh();
        }
    }

    /// <summary>A message over the world that fades by itself.</summary>
    /// <param name="seconds">Until it begins to fade.</param>
    public static void ShowAndFade(Label label, string text, float seconds = 3, Action? gone = null)
    {
        label.Text = text;
        label.Node.Active = true;
        label.Alpha = 1;
        FadeTween fade = FadeTween.Begin(label.Node, 1, 0);
        fade.Delay = seconds;
        // With the default delay this runs after 3 + 1 = 4 seconds.
        fade.OnFinished.Set(() =>
        {
            label.Node.Active = false;
            gone?.Invoke();
        });
    }

    internal static Button PhotoButton(this Flow column, string name, string sprite, string text)
    {
        Node node = column.Node.Add(name);
        Sprite ground = node.Sprite("button", column.Depth).Touch();
        ground.SetSize(Width, Height);
        ground.Colour = Tones.Plain;
        Node icon = node.Add("Icon", IconAt, Sizes.ButtonLip);
        icon.Sprite(sprite, column.Depth + 1).SetSize(Icon, Icon);
        node.Text("Label", text, TextStyle.Strong, Tones.OnButton.Plain, TextAt, Sizes.ButtonLip, Pivot.Left, column.Depth + 1).Within(TextWidth);
        Button button = node.Add(new Button { TweenTarget = icon });
        // Needs the ground sprite and the label made above, since it fetches both from the node. A
        // name with the suffix makes a button that starts as on.
        SetSprite(button, sprite);
        node.Reachable();
        return column.Put(button);
    }
}
