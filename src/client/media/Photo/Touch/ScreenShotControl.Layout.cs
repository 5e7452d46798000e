/*
 * Builds the whole tree of widgets for the photo mode in the constructor, and sets positions again
 * in RotateSetting when the screen has been turned. The tree has a picture layer, a controls layer
 * and a dialog layer, each lifted to its own depth. The constructor makes the buttons first, then
 * the lists that belong to them, then the views for frames and stamps that take those lists, and
 * finally hides what starts closed. Register offers the constructor under Path as a template. The
 * small helpers at the end make the parts that occur several times.
 */
using System.Runtime.CompilerServices;

namespace ScreenShot;

/// <summary>Where everything stands. Three pages of buttons share the left edge; the frame, the stamps and the logo lie below all controls.</summary>
public sealed partial class ScreenShotControl
{
    public const string Path = "prefabs/orvLUMO/ScreenShot/ScreenShot";

    /// <summary>
    /// CrossDepth and LogoDepth count within the picture layer. Both stay below 6, the depth of the
    /// first stamp in StampControl, so stamps cover the cross and the logo.
    /// </summary>
    private const int ControlsDepth = 10, DialogDepth = 40, HelpDepth = 60, CrossDepth = 3, LogoDepth = 4;
    private const int Tilt = 32, Cross = 64, SignWidth = 140, SignHeight = 24, DialogAt = -190;

    /// <summary>All controls stand inside the picture's frame: so far from the edges, and beside what stands in its corners.</summary>
    private const int Inside = 40, CornerRoom = 48;

    /// <summary>The columns of buttons, from the corner that the edge widgets hold.</summary>
    private const int EdgeX = 399, EdgeY = -249, ColumnX = Inside - EdgeX, ColumnY = 139;

    /// <summary>
    /// Filled by Page in the order pose, decoration, view; m_page is an index into it. The AR page
    /// is not in it.
    /// </summary>
    private readonly List<SSWidget> m_widgets = [];
    private readonly ScreenShotListButton m_emote, m_bubbles, m_arEmote;
    private readonly Button m_button;
    private readonly Node m_dialog, m_crossPointer, m_common;
    private readonly Label m_log, m_nonDisplayPC;
    private readonly Widget m_logo;
    private readonly Sprite m_tiltL, m_tiltR;
    private readonly SSDragButton m_tiltLeft, m_tiltRight, m_centerCross;
    private readonly FrameView m_frameView;
    private readonly StampView m_stampView;
    private readonly ARWidgetView m_arWidgetView;
    private readonly Widgets.Button m_arButton;
    private readonly DialogWindow m_arDownloadDialog;

    private ScreenShotControl(Node root)
    {
        root.GetOrAdd<Panel>();
        root.Add<FocusScope>();
        // Pages and commons are separate containers: an edit hides the pages as a whole, while the
        // close button under commons stays.
        Node picture = Layer("Picture", 1), controls = Layer("Controls", ControlsDepth), pages = controls.Add("Pages"), commons = controls.Add("Commons");
        Node arPages = controls.Add("ArPages");
        m_common = commons.Add("Common");
        Lift(m_common, 1);

        m_logo = picture.Add("Logo").Widget(LogoDepth);
        m_logo.Node.Add("Sign").Sprite("ss_sign", LogoDepth).SetSize(SignWidth, SignHeight);
        Node stamps = picture.Add("Stamps");
        m_centerCross = Held(picture, "CenterCross", "glyph_crosshairs-gps", CrossDepth, SSDragButton.ButtonIds.CenterCross).At(0, 0, Cross, Cross).Node.Get<SSDragButton>()!;
        m_crossPointer = m_centerCross.Node;
        m_tiltL = Held(controls, "TiltLeft", "ss_katamuki_l", 1, SSDragButton.ButtonIds.TiltLeft);
        m_tiltR = Held(controls, "TiltRight", "ss_katamuki_r", 1, SSDragButton.ButtonIds.TiltRight);
        // The sign measures only 32, so each tilt button gets a ground of full button size beneath
        // it, and a touch area that is at least as large.
        foreach (Sprite tilt in (Sprite[])[m_tiltL, m_tiltR])
        {
            Sprite ground = tilt.Node.Add("Ground").Sprite("button", 0);
            ground.SetSize(Sizes.Button, Sizes.Button);
            ground.Colour = Tones.Plain;
            tilt.Node.Get<TouchArea>()!.Least = new(Sizes.Button);
        }
        (m_tiltLeft, m_tiltRight) = (m_tiltL.Node.Get<SSDragButton>()!, m_tiltR.Node.Get<SSDragButton>()!);

        // The order of these calls is the order in which the player turns the pages.
        Flow pose = Page("Pose"), decoration = Page("Decoration"), view = Page("View");
        // These two stay local, since only the lists made further down need them.
        Widgets.Button frame = decoration.PhotoButton("Frame", "ss_frame", Texts.PHOTO_FRAME);
        Widgets.Button stamp = decoration.PhotoButton("Stamp", "ss_stamp", Texts.PHOTO_STAMP);
        // Both corners belong to the common node, so the shutter and the page buttons are the same
        // on all three pages.
        Flow right = m_common.Corner(Pivot.Right, Inside), bottomLeft = m_common.Corner(Pivot.BottomLeft, Inside);
        m_button = new()
        {
            emote = pose.PhotoButton("Emote", "ss_emote", Texts.MES_INDEX_SCREENSHOT_EMOTE),
            bubbles = pose.PhotoButton("Bubbles", "ss_bubbles", Texts.PHOTO_BALLOON),
            pause = pose.PhotoButton("Pause", "ss_teishi", Texts.PHOTO_PAUSE),
            blink = pose.PhotoButton("Blink", "ss_blink", Texts.PHOTO_EYES),
            logo = decoration.PhotoButton("LogoPosition", "ss_logo", Texts.PHOTO_LOGO),
            characterDisplay = view.PhotoButton("CharacterDisplay", "ss_display_on", Texts.PHOTO_PEOPLE),
            cameraReset = view.PhotoButton("CameraReset", "ss_reset", Texts.PHOTO_RESET),
            help = view.PhotoButton("Help", "ss_help", Texts.PHOTO_HELP),
            close = CloseButton(m_common, "Close"),
            shutter = right.IconButton("Shutter", "glyph_camera", ButtonKind.Yes, Sizes.Button),
        };
        m_arButton = view.PhotoButton("Ar", "ss_ar", Texts.PHOTO_AR);
        Flow turn = bottomLeft.Row("Turn", Sizes.Small);
        // An empty piece, 48 wide, ahead of the buttons keeps them beside what stands in the
        // frame's corner.
        turn.Row("FrameCorner").Wide(CornerRoom);
        Turns(turn.IconButton("BackPage", "glyph_chevron-left", size: Sizes.Button), OnClickBackPage);
        Turns(turn.IconButton("NextPage", "glyph_chevron-right", size: Sizes.Button), OnClickNextPage);

        m_emote = ScreenShotListButton.Create(root, m_button.emote, Texts.MES_INDEX_SCREENSHOT_EMOTE);
        m_bubbles = ScreenShotListButton.Create(root, m_button.bubbles, Texts.PHOTO_BALLOON, Texts.PHOTO_BALLOON_STOP);
        // The last widget is the view page, so the three pages must exist by now.
        m_nonDisplayPC = Message(m_widgets[^1].Node, "Display", 300); // it goes with its page, and is never in the picture
        m_log = Message(controls, "Log", -250);

        // Made without Page, so that turning pages cannot reach it; RotateSetting has to add it by
        // hand.
        Flow arColumn = EdgeColumn(arPages, "ArPage", out SSWidget arWidget);
        Lift(arWidget.Node, 1);
        Flow arRight = arWidget.Node.Corner(Pivot.Right, Inside);
        Widgets.Button arEmote = arColumn.PhotoButton("ArEmote", "ss_emote", Texts.MES_INDEX_SCREENSHOT_EMOTE);
        Widgets.Button arFrame = arColumn.PhotoButton("ArFrame", "ss_frame", Texts.PHOTO_FRAME);
        Widgets.Button arStamp = arColumn.PhotoButton("ArStamp", "ss_stamp", Texts.PHOTO_STAMP);
        // The view sits on the page's own node, so switching that node off hides the whole AR
        // page.
        m_arWidgetView = arWidget.Node.Add(new ARWidgetView
        {
            Widget = arWidget,
            CharacterPlaceButton = arColumn.PhotoButton("ArPlace", "ss_place", Texts.PHOTO_PLACE),
            PauseEmoteButton = arColumn.PhotoButton("ArPause", "ss_teishi", Texts.PHOTO_PAUSE),
            BlinkButton = arColumn.PhotoButton("ArBlink", "ss_blink", Texts.PHOTO_EYES),
            ChangeSizeButton = arColumn.PhotoButton("ArSize", "ss_size", Texts.PHOTO_SIZE),
            LogoPositionButton = arColumn.PhotoButton("ArLogo", "ss_logo", Texts.PHOTO_LOGO),
            Message = arWidget.Node.Text("Message", Texts.PHOTO_PLACE_HINT, TextStyle.Strong, Tones.OnInk.Main, 0, 250).Outlined(),
            Slider = arWidget.Node.Slider("Size", 0, 0, -250, 360),
            m_closeButton = CloseButton(arWidget.Node, "ArClose"),
            m_shutterButton = arRight.IconButton("ArShutter", "glyph_camera", ButtonKind.Yes, Sizes.Button),
        });
        m_arEmote = ScreenShotListButton.Create(root, arEmote, Texts.MES_INDEX_SCREENSHOT_EMOTE);

        SSWidget loading = controls.Add("Loading").Add<SSWidget>();
        loading.Node.Waiting();
        // The eight pieces of the frame, four corners and four sides, go into the picture layer,
        // and the two lists into the root.
        m_frameView = root.Add(new FrameView
        {
            m_list = ScreenShotListButton.Create(root, frame, Texts.PHOTO_FRAME, Texts.PHOTO_FRAME_DELETE),
            m_listAR = ScreenShotListButton.Create(root, arFrame, Texts.PHOTO_FRAME, Texts.PHOTO_FRAME_DELETE),
            m_hideDispObj = [pages, right.Node, bottomLeft.Node], // all but the way out
            m_loadingWidget = loading,
            m_loadingIndicator = loading.Node,
            m_logLabel = m_log,
            m_upRight = FrameTexture.Create(picture, "FrameTopRight"),
            m_downRight = FrameTexture.Create(picture, "FrameBottomRight"),
            m_upLeft = FrameTexture.Create(picture, "FrameTopLeft"),
            m_downLeft = FrameTexture.Create(picture, "FrameBottomLeft"),
            m_top = FrameTexture.Create(picture, "FrameTop"),
            m_down = FrameTexture.Create(picture, "FrameBottom"),
            m_left = FrameTexture.Create(picture, "FrameLeft"),
            m_right = FrameTexture.Create(picture, "FrameRight"),
        });

        // Stands beside the page containers, not in them, because those are hidden while this
        // panel is open.
        SSWidget edit = controls.Add("Edit").Add<SSWidget>();
        Lift(edit.Node, 1);
        Flow answers = edit.Node.Corner(Pivot.Bottom).Row("Answers", Sizes.BetweenButtons);
        // In AR mode the whole of arPages is hidden during an edit. The message label is the one
        // that the frame view uses as well.
        m_stampView = root.Add(new StampView
        {
            m_list = ScreenShotListButton.Create(root, stamp, Texts.PHOTO_STAMP, Texts.PHOTO_STAMP_DELETE),
            m_listAR = ScreenShotListButton.Create(root, arStamp, Texts.PHOTO_STAMP, Texts.PHOTO_STAMP_DELETE),
            m_edit = edit,
            m_state = answers.Button("Cancel", Texts.PHOTO_CANCEL).Cancels(),
            m_apply = answers.Button("Apply", Texts.PHOTO_APPLY, ButtonKind.Yes),
            m_hideDispObj = [pages, right.Node, bottomLeft.Node], // all but the way out
            m_hideDispObjAR = arPages,
            m_logLabel = m_log,
            m_parent = stamps,
        });

        m_button.close.Cancels(); // after the lists and the edit of a stamp: what is open takes the key first
        m_arWidgetView.m_closeButton.Cancels();

        m_dialog = Layer("Dialog", DialogDepth);
        // Much larger than the screen, so that the touch area covers it in both orientations.
        m_dialog.Widget().Touch().SetSize(4000, 2000); // nothing behind it can be pressed
        Node sheet = m_dialog.Add("Question", 0, DialogAt);
        Lift(sheet, 1);
        DialogFrame question = sheet.LooseQuestion("glyph_camera", ButtonKind.Yes, ButtonKind.Yes, ButtonKind.Plain);
        question.Say(Texts.PHOTO_QUESTION);
        question.SetAnswer(0, Texts.PHOTO_TAKE);
        question.SetAnswer(1, Texts.PHOTO_CANCEL);
        question.Answers[0].OnClick.Add(OnClickYes);
        question.Answers[1].OnClick.Add(OnClickNo);
        m_dialog.Active = false;
        // The dialog's template must be registered before this constructor runs; without it the
        // lookup gives null and this line throws.
        m_arDownloadDialog = Template.Find(DialogWindow.Path)!.Open(root).Get<DialogWindow>()!;
        m_arDownloadDialog.Node.Add(new DepthStep { By = DialogDepth });
        m_arDownloadDialog.Node.Active = edit.Node.Active = loading.Node.Active = false;
        // Comes last because it touches the pages, the tilt buttons and the lists, which must all
        // exist. It also closes the lists of m_frameControl and m_stampControl, so these have to
        // be set before the constructor's body gets here.
        UpdatePage();

        // Inside the constructor this local function hides the Layer type whose flags the other
        // methods set.
        Node Layer(string name, int depth)
        {
            Node layer = root.Add(name);
            Lift(layer, depth);
            return layer;
        }

        static Label Message(Node parent, string name, int y) => parent.Text(name, "", TextStyle.Strong, Tones.OnInk.Main, 0, y).Outlined();

        Flow Page(string name)
        {
            Flow column = EdgeColumn(pages, name, out SSWidget page);
            m_widgets.Add(page);
            return column;
        }
    }

    /// <summary>The screen may have been turned.</summary>
    public void RotateSetting()
    {
        // TiltFromEdge is measured to the button's middle, hence half a button on top of the inner
        // margin.
        const int PortraitWidth = 480, TiltFromEdge = Inside + Sizes.Button / 2, TiltFromSide = 222, TiltFromMiddle = 78;
        // The safe area must have been set before the first call.
        Node area = m_safeArea!;
        bool portrait = LayoutObject.VirtualScrWidth == PortraitWidth;
        // In portrait the two buttons stand at the bottom, 78 to the left and right of the middle.
        // In landscape they stand at the top, 222 in from either side: the left one has side -1,
        // so x is +222 from the left edge, and with a size of 32 it spans 206 to 238.
        foreach ((Sprite tilt, int side) in ((Sprite, int)[])[(m_tiltL, -1), (m_tiltR, 1)])
        {
            (float across, int x, float up, int y) = portrait
                ? (0.5f, side * TiltFromMiddle, 0, TiltFromEdge)
                : (side < 0 ? 0 : 1, -side * TiltFromSide, 1, -TiltFromEdge);
            (tilt.Left, tilt.Right) = (new(area, across, x - Tilt / 2), new(area, across, x + Tilt / 2));
            (tilt.Bottom, tilt.Top) = (new(area, up, y - Tilt / 2), new(area, up, y + Tilt / 2));
        }
        // The AR page is moved along even while hidden, so it stands right when the mode changes.
        foreach (SSWidget page in m_widgets.Append(m_arWidgetView.Widget))
        {
            if (portrait)
            {
                page.UpdateVerticalPosition();
            }
            else
            {
                page.UpdateHorizontalPosition();
            }
        }
        if (portrait)
        {
            m_frameControl.UpdateVerticalPosition();
            // Moves the edit panel only; each stamp notices the turn in its own Frame.
            m_stampControl.UpdateVerticalPosition();
        }
        else
        {
            m_frameControl.UpdateHorizontalPosition();
            m_stampControl.UpdateHorizontalPosition();
        }
    }

    /// <summary>
    /// Runs when the assembly's module is initialised, so the template is known without an explicit
    /// call. As the constructor is private, this is how a control comes into being.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new ScreenShotControl(root)));

    /// <summary>Over the panel around it, whatever depth the view is opened at.</summary>
    private static void Lift(Node node, int by)
    {
        node.Panel(by);
        node.Add(new DepthStep { By = by });
    }

    private static Widgets.Button CloseButton(Node parent, string name)
    {
        Flow row = parent.Corner(Pivot.TopRight, Inside).Row("Top", Sizes.Small);
        Widgets.Button close = row.IconButton(name, "glyph_close", size: Sizes.Button);
        // Here the empty piece comes after the button, as the corner to keep free is on the right.
        row.Row("FrameCorner").Wide(CornerRoom);
        return close;
    }

    private static void Turns(Widgets.Button button, Action handler)
    {
        button.Node.Add<SSPageButton>();
        button.OnClick.Add(handler);
    }

    private static Sprite Held(Node parent, string name, string sprite, int depth, SSDragButton.ButtonIds id)
    {
        Sprite button = parent.Add(name).Sprite(sprite, depth).Touch();
        button.SetSize(Tilt, Tilt);
        // Callers fetch this component from the node right after the call, so it has to be added
        // here.
        button.Node.Add(new SSDragButton());
        return button;
    }

    /// <summary>A column that hangs on the left edge widget of a panel.</summary>
    private static Flow EdgeColumn(Node parent, string name, out SSWidget widget)
    {
        Node page = parent.Add(name);
        Widget edge = page.Add("Left").Widget();
        // Hardly larger than the point from which the column hangs: the panel moves its left and its upper side alone.
        edge.Left = new(parent, 0, EdgeX);
        // Left and right are both measured from the parent's left side, and bottom and top both
        // from its upper side, so the widget keeps its minimum size however large the parent is.
        edge.Right = new(parent, 0, EdgeX + edge.MinWidth);
        edge.Bottom = new(parent, 1, EdgeY - edge.MinHeight);
        edge.Top = new(parent, 1, EdgeY);
        // The edge is handed over as the left widget, which the SSWidget needs for its horizontal
        // and vertical positions.
        widget = page.Add(new SSWidget { left = edge });
        Flow column = Flow.ColumnOn(edge.Node, "Buttons", Sizes.Base);
        column.Widget.Pivot = Pivot.TopLeft;
        // Leads back from the edge to the corner: 399 - 359 leaves the column about 40 from the
        // left, which is Inside, and -249 + 139 puts its top about 110 below the upper side.
        column.Node.LocalPosition = new(ColumnX, ColumnY, 0);
        return column;
    }
}
