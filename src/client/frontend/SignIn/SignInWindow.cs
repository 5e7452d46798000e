/*
 * Builds the node tree of the sign-in template, which is registered when the module loads. Build
 * makes the two sign-in buttons, the waiting sign and the logo, and Corners adds the key hints and
 * two tool buttons. AccountAuthControlMirel is given the nodes for choice and waiting, and answers
 * the clicks on both ways in.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The first screen: the game's name over the living landscape, and two ways in.</summary>
internal static class SignInWindow
{
    /// <summary>From the left edge of the screen, however wide it is.</summary>
    private const int ButtonWidth = 336, ButtonX = 252, LogoX = 135;

    [ModuleInitializer]
    internal static void Register() => Template.Add("AccountAuthMirel", Build);

    private static void Build(Node root)
    {
        root.Panel().Fill();
        Node left = Beside(root, 0);
        Node choice = left.Add("Choice");
        // The control needs the guest button when it is made, and the buttons need the control for
        // their clicks. So both start with an empty action and get the real one once the control
        // exists.
        Button guest = choice.TextButton("Guest", Text("SIGN_IN_GUEST"), ButtonKind.Yes, ButtonX, -77, ButtonWidth, static () => { },
            "glyph_compass-rose", 68).Loose();
        Button login = choice.TextButton("Login", Text("SIGN_IN_LOGIN"), ButtonKind.Plain, ButtonX, -162, ButtonWidth, static () => { },
            "glyph_login", 58).Loose();
        choice.Text("Hint", Text("SIGN_IN_HINT"), TextStyle.Small, Tones.OnInk.Main, ButtonX, -214).Outlined();
        Node waiting = left.Add("Waiting", ButtonX, -112);
        waiting.Waiting();
        AccountAuthControlMirel view = root.Add(new AccountAuthControlMirel { m_choice = choice, m_waiting = waiting, m_guest = guest });
        guest.OnClick.Set(view.OnClickGuest);
        login.OnClick.Set(view.OnClickLogin);
        Node logo = left.Add("Logo", LogoX, 185);
        Logo.Show(logo);
        Label subtitle = logo.Text("Subtitle", Texts.SIGN_IN_SUBTITLE, TextStyle.Title, Tones.OnInk.Main, 72, -49, Pivot.Left).Outlined(3);
        subtitle.Spacing = new(2, subtitle.Spacing.Y);
        Corners(root, choice);
        root.Add(new FocusScope { First = guest.Node });
        waiting.Active = false;
    }

    /// <summary>A place at half the height of the screen's side.</summary>
    private static Node Beside(Node root, float side)
    {
        // The offset of -1 is half the size of 2, so the middle of the widget lies on the anchored
        // point: with side 0, on the left edge at half the height.
        Widget place = root.Add("Side").Widget();
        place.SetSize(2, 2);
        place.Left = new(root, side, -1);
        place.Bottom = new(root, 0.5f, -1);
        return place.Node;
    }

    private static void Corners(Node root, Node choice)
    {
        Widget hints = root.Add("Hints").Widget();
        hints.SetSize(2, 2);
        hints.Right = new(root, 1, -Sizes.ScreenEdgeField);
        hints.Bottom = new(root, 0, Sizes.ScreenEdgeField + Sizes.Hair);
        hints.Node.Add(new KeyHintRow { Hints = [(DisplayKeyCode.KEY_SELECT, Text("HINT_CONFIRM")), (DisplayKeyCode.KEY_CLEAR, Text("HINT_BACK"))] });
        Tool("Option", "glyph_cog", 0, root.Add<OptionsOpener>().Open);
        // No question is passed along, so another language chosen here restarts the game at once.
        Tool("Language", "glyph_translate", 1, static () => LanguageWindow.Open());

        void Tool(string name, string icon, int fromRight, Action click)
        {
            // The tool is a child of choice but anchored to root: it belongs to the choice, yet
            // keeps to the screen's corner. Place 0 is next to the edge, and place 1 lies
            // TouchLeast + Base further left.
            Widget ground = choice.IconButton(name, icon, ButtonKind.Plain, 0, 0, click).Loose().Node.Get<Widget>()!;
            ground.Right = new(root, 1, -Sizes.ScreenEdgeField - fromRight * (Sizes.TouchLeast + Sizes.Base));
            ground.Top = new(root, 1, -Sizes.ScreenEdgeField);
        }
    }

    private static string Text(string label) => Util.getGameMessageFromLabel(label);
}
