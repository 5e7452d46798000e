/*
 * Lays a tinted field, a card and a hand over each half of the screen. The constructor builds both
 * halves once, and afterwards setText and setMode only change words and visibility, so Show may be
 * called again with another mode. It neither times nor closes itself: whoever opened it has to
 * remove it.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Shows that the left half of the screen moves the character, and the right half the camera.</summary>
public sealed class RudIzuNaviControl : Behaviour
{
    public const string Path = GuideOverlays.Folder + "RudIzuNavi";

    private const int HalfMiddle = 300, CardHeight = 130, TitleMargin = 100;

    private readonly Label _title;
    private readonly Widget _touches;
    private readonly Half _chara, _camera;

    private RudIzuNaviControl(Node root)
    {
        root.Panel();
        // Depth -10 puts it behind the tinted fields at -5.
        _touches = root.Add("Touches").Widget(-10).Fill().Touch();
        _title = root.Corner(Pivot.Top, TitleMargin).Text("Title", style: TextStyle.Number, tone: Tone.Title);
        _chara = BuildHalf(root, side: -1, new(-300, -80), new(-300, 20));
        _camera = BuildHalf(root, side: 1, new(100, -40), new(300, -40));
        // Has to be last, since it writes to the title, both halves and the touch area.
        Show(DispMode.All, "");
    }

    public enum DispMode
    {
        Chara, Camera, All
    }

    /// <summary>With the usual texts.</summary>
    public void Show(DispMode mode, string subTitle)
    {
        setText(
            Texts.MES_INDEX_RUDIZU_HELP_TITLE, subTitle,
            Texts.MES_INDEX_RUDIZU_HELP_CHARA, Texts.MES_INDEX_RUDIZU_HELP_CHARA2,
            Texts.MES_INDEX_RUDIZU_HELP_CAMERA, Texts.MES_INDEX_RUDIZU_HELP_CAMERA2);
        setMode(mode);
    }

    /// <summary>
    /// An empty subTitle hides the task line on both cards, as GuideCard does for an empty Task.
    /// </summary>
    public void setText(string title, string subTitle, string chara, string charaInfo, string camera, string cameraInfo)
    {
        _title.Text = title;
        _chara.Card.Show(chara, charaInfo);
        _camera.Card.Show(camera, cameraInfo);
        _chara.Card.Task = _camera.Card.Task = subTitle;
    }

    /// <summary>One half alone has a moving hand and lets touches through. Both together take a touch anywhere.</summary>
    public void setMode(DispMode mode)
    {
        _chara.Root.Active = mode != DispMode.Camera;
        _camera.Root.Active = mode != DispMode.Chara;
        // Chara gives the left half with its hand, All gives both halves without hands. The hand
        // of a hidden half is switched on too, but stays unseen with its root.
        _chara.Hand.Active = _camera.Hand.Active = mode != DispMode.All;
        _touches.Node.Active = mode == DispMode.All;
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new RudIzuNaviControl(root)));

    /// <param name="side">-1 is the left.</param>
    private static Half BuildHalf(Node root, int side, Vector2 handFrom, Vector2 handTo)
    {
        // Everything of a half hangs below this node, so setMode can hide it with one switch.
        Node half = root.Add(side < 0 ? "Chara" : "Camera");
        Vector2 screen = UiRoot.ScreenSize;
        Colour tint = (side < 0 ? Tones.Yes : Tones.Info) with { A = 0.25f };
        // On a screen 1280 wide the left field has its centre at -320 and is 640 wide, so it
        // reaches from -640 to 0. The size is read once, when the guide is built.
        half.Add("Background").Add(new Box { Depth = -5, Colour = tint }).At(side * screen.X / 4, 0, (int)(screen.X / 2), (int)screen.Y);
        Flow place = Flow.ColumnOn(half, "Place");
        place.Node.LocalPosition = new(side * HalfMiddle, CardHeight, 0);
        return new(half, new(place), GuideOverlays.Hand(half, handFrom, handTo));
    }

    private sealed record Half(Node Root, GuideCard Card, Node Hand);
}
