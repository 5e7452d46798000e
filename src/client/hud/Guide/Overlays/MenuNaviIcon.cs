using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>A large icon with its name that springs up in the middle of the screen.</summary>
public sealed class MenuNaviIcon : Behaviour
{
    public const string Path = GuideOverlays.Folder + "MenuNaviIcon";

    private const int IconSize = 112;
    private const float ShowTime = 1.2f, FromScale = 0.6f;

    private readonly Sprite _icon, _name;

    private MenuNaviIcon(Node root)
    {
        root.Panel();
        Node sign = root.Add("Sign");
        _icon = sign.Add("Icon").Sprite("", 1).At(0, Sizes.Group, IconSize, IconSize);
        _name = sign.Add("Name", 0, -IconSize / 2).Sprite("", 1);
        sign.Add(new ScaleTween { From = new(FromScale, FromScale, 1), To = Vector3.One, Duration = ShowTime, Curve = Times.Overshoot })
            .OnFinished.Add(() => finishEvent?.Invoke());
    }

    /// <summary>When its animation is over.</summary>
    public Action? finishEvent { get; set; }

    public string iconSpriteName
    {
        set => _icon.SpriteName = value;
    }

    public static MenuNaviIcon? CreateIcon() => GuideOverlays.Open(Path)?.Get<MenuNaviIcon>();

    /// <summary>The atlas holds it in the player's language.</summary>
    public void SetNameSprite(string spriteName)
    {
        _name.SpriteName = spriteName;
        _name.SizeToPicture();
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new MenuNaviIcon(root)));
}
