using System.Runtime.CompilerServices;

namespace yxMobile;

public sealed partial class CharacterSelectControl
{
    public const string Path = "CharaSel/CharaSelect";

    private const int PlateHeight = 48, StartWidth = 320, StartHeight = 76, ButtonHeight = 52, ExitWidth = 132, DeleteWidth = 102, ButtonY = 58;
    private const int OptionX = Sizes.ScreenEdgePage + ExitWidth + Sizes.BetweenButtons + ButtonHeight / 2;
    private const int MES_INDEX_PLAY = 3413, MES_INDEX_LOADING = 1986;

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        root.Panel().Fill();
        root.Add<FigureStage>();
        Widget land = root.Add("Land").Widget(-5).Fill();
        land.Touch();
        Node choice = root.Add("Choice"), corner = Corner(choice, "TopLeft", 0, 1), below = Corner(choice, "BottomLeft", 0, 0), middle = Corner(choice, "Bottom", 0.5f, 0);

        Node server = corner.Add("Server", Sizes.ScreenEdgePage + CharaSlotBar.Width / 2, -20 - PlateHeight / 2);
        server.Plate(CharaSlotBar.Width, PlateHeight);
        int left = Sizes.Wide - CharaSlotBar.Width / 2;
        server.Add("Sign", left + 11).Sprite("sign_server", 2).SetSize(26, 26);
        Label name = server.Text("Name", "", TextStyle.Strong, Tones.OnInk.Main, left + 32, 0, Pivot.Left).Within(170);
        Label status = server.Text("Status", "", TextStyle.Small, Tones.OnInk.Good, -left, 0, Pivot.Right);

        Button exit = below.TextButton("Exit", Text("SELECT_LEAVE"), ButtonKind.Plain, Sizes.ScreenEdgePage + ExitWidth / 2, ButtonY, ExitWidth, static () => { }, "glyph_chevron-left", ButtonHeight).Loose();
        Button delete = below.TextButton("Delete", Text("SELECT_DELETE"), ButtonKind.Plain, OptionX + ButtonHeight / 2 + Sizes.BetweenButtons + DeleteWidth / 2, ButtonY, DeleteWidth,
            static () => { }, "", ButtonHeight).Loose();
        Button option = below.IconButton("Option", "glyph_cog", ButtonKind.Plain, OptionX, ButtonY, static () => { }, ButtonHeight).Loose();
        Button start = middle.TextButton("Start", Util.getGameMessage(MES_INDEX_PLAY), ButtonKind.Yes, 0, 70, StartWidth, static () => { }, "glyph_play", StartHeight).Loose();
        Node hints = Corner(choice, "BottomRight", 1, 0).Add("Hints", -Sizes.ScreenEdgePage, 46);
        hints.Add(new KeyHintRow
        {
            Hints = [(DisplayKeyCode.KEY_UP, ""), (DisplayKeyCode.KEY_DOWN, Text("HINT_CHOOSE")), (DisplayKeyCode.KEY_SELECT, Text("HINT_CONFIRM")), (DisplayKeyCode.KEY_CLEAR, Text("HINT_BACK"))],
        });
        Corner(choice, "TopRight", 1, 1).Add("News", -Sizes.ScreenEdgePage - CharacterSelectBannerControl.Width / 2, -20 - CharacterSelectBannerControl.Height / 2).Add<CharacterSelectBannerControl>();

        Node waiting = root.Add("Waiting");
        waiting.Waiting(0, -200);
        waiting.Text("Text", Util.getGameMessage(MES_INDEX_LOADING), TextStyle.Strong, Tones.OnInk.Main, 0, -250).Outlined();
        var screen = root.Add(new CharacterSelectControl
        {
            m_slots = corner.Add("Slots"),
            m_choice = choice,
            m_waiting = waiting,
            m_serverName = name,
            m_serverStatus = status,
            m_serverLight = server.Dot("Light", Colour.Clear, 0, 0),
            m_startButton = start,
            m_deleteButton = delete,
        });
        land.Node.Add(new Listener { OnDrag = screen.Turn });
        option.OnClick.Set(screen.TapOption);
        exit.OnClick.Set(screen.TapExit);
        delete.OnClick.Set(screen.TapDelete);
        start.OnClick.Set(screen.TapStartButton);
        root.Add(new FocusScope { First = start.Node });
        waiting.Active = false;
    });

    /// <summary>A place at the screen's edge, however large the screen is.</summary>
    private static Node Corner(Node parent, string name, float x, float y)
    {
        Widget place = parent.Add(name).Widget();
        place.SetSize(2, 2);
        Node screen = parent.Parent!;
        place.Left = new(screen, x, -1);
        place.Bottom = new(screen, y, -1);
        return place.Node;
    }

    private static string Text(string label) => Util.getGameMessageFromLabel(label);
}
