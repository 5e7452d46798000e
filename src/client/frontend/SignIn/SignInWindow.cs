using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The first screen: the game's name over the living landscape, and two ways in.</summary>
internal static class SignInWindow
{
    private const int ButtonWidth = 336, ButtonX = -388;

#pragma warning disable CA2255 // windows are known by their path before anyone opens them
    [ModuleInitializer]
#pragma warning restore CA2255
    internal static void Register() => Template.Add("AccountAuthMirel", Build);

    private static void Build(Node root)
    {
        root.Panel().Fill();
        AccountAuthControlMirel view = root.Add(new AccountAuthControlMirel
        {
            m_guest = root.TextButton("Guest", Text("SIGN_IN_GUEST"), ButtonKind.Yes, ButtonX, -77, ButtonWidth, static () => { }, "glyph_compass-rose", 68).Loose(),
            m_login = root.TextButton("Login", Text("SIGN_IN_LOGIN"), ButtonKind.Plain, ButtonX, -162, ButtonWidth, static () => { }, "glyph_login", 58).Loose(),
        });
        view.m_guest.OnClick.Set(view.OnClickGuest);
        view.m_login.OnClick.Set(view.OnClickLogin);
        root.Text("Hint", Text("SIGN_IN_HINT"), TextStyle.Small, Tones.OnInk.Main, ButtonX, -214).Outlined();
        Logo(root.Add("Logo", -505, 185));
        Corners(root);
        root.Add<FocusRing>();
    }

    private static void Logo(Node logo)
    {
        logo.Add("Emblem").Sprite("emblem", 2).SetSize(114, 114);
        Label name = logo.Text("Name", "Fernhollow", TextStyle.Logo, Colour.White, 66, 16, Pivot.Left).Outlined(5);
        name.Gradient = (Tones.PaperLight, Colour.Hex("FFC65C"));
        logo.Text("Online", "Online", TextStyle.Number, Tones.OnInk.Title, 70 + name.PrintedSize.X + Sizes.Small, -2, Pivot.Left).Outlined(3);
        Label subtitle = logo.Text("Subtitle", Text("SIGN_IN_SUBTITLE"), TextStyle.Title, Tones.OnInk.Main, 72, -49, Pivot.Left).Outlined(3);
        subtitle.Spacing = new(2, subtitle.Spacing.Y);
    }

    private static void Corners(Node root)
    {
        Label version = root.Text("Version", $"Ver. {AppInfo.appVersion}", TextStyle.Small, Tones.OnInk.Main, 0, 0, Pivot.BottomLeft).Outlined();
        version.Left = new(root, 0, Sizes.ScreenEdgeField);
        version.Bottom = new(root, 0, Sizes.Base);
    }

    private static string Text(string label) => Util.getGameMessageFromLabel(label);
}
