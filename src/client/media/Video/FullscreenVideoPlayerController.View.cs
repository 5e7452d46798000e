/*
 * Builds the video player's screen in code and registers the builder under Path, so that the
 * player can be opened like any other template. Build stacks the layers from back to front:
 * curtain, picture, touch area, controls and ad. It then creates the controller with references to
 * all of them, and last wires up what needs the finished controller: the click on the picture and
 * the focus check of the keys.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>What the player sees.</summary>
public sealed partial class FullscreenVideoPlayerController
{
    public const string Path = "prefabs/orvLUMO/Video/FullscreenVideoPlayer";

    /// <summary>
    /// The controls lie one step above Depth and the ad two, so the ad covers the controls where
    /// they meet. Positions along the bar count from its middle, which makes its ends -530 and 530.
    /// </summary>
    private const int Depth = 5000, PanelWidth = 1060, PanelHeight = 84, SeekWidth = 620, VolumeWidth = 150;

    public required VideoPlayer m_video;
    public required Picture m_picture;

    /// <summary>Until the film has come.</summary>
    public required Node m_waiting;

    /// <summary>
    /// m_seekHandle is the touch area of the seek bar itself. It is disabled during a jump, so no
    /// finger can start another.
    /// </summary>
    public required TouchArea m_touchArea, m_seekHandle;

    /// <summary>Behind the controls: a click beside them takes them away, one on their ground keeps them.</summary>
    public required Listener m_hidePanelButton, m_showPanelButton;

    public required Panel m_controlPanel, m_adPanel;
    public required Button m_playButton, m_pauseButton, m_muteButton, m_unmuteButton, m_exitButton, m_adButton;
    public required Slider m_volumeBar, m_seekBar;

    /// <summary>
    /// The runtime calls this by itself when the module is loaded, so the template is known without
    /// any call from the game's code.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, Build);

    private static void Build(Node root)
    {
        root.Panel(Depth).Fill();
        // The film keeps its own shape and may leave bars at two sides; this ground fills them.
        root.Add("Ground").Add(new Box { Colour = Tones.Curtain, Depth = -2 }).Fill().Touch();
        // Has no texture yet: ShowFilm gives it the player's output and its size.
        Picture picture = root.Add("Picture").Picture(null);
        Node waiting = root.Waiting().Node;
        Widget touch = root.Add("Touch").Widget(1).Fill().Touch();

        Panel panel = root.Add("Controls").Panel(Depth + 1);
        // Anchored to the root and not to the bar, so it spans the whole screen, while its depth
        // of -1 keeps it behind the controls.
        Widget beside = panel.Node.Add("HidePanel").Widget(-1).Touch();
        beside.AnchorTo(root);
        Node bar = panel.Node.Add("Bar");
        Sprite ground = bar.InkPanel(PanelWidth, PanelHeight).Touch();
        ground.Bottom = new(root, 0, Sizes.Group);
        // Worked out from the left end, -530: the play sign sits at -480, and the seek bar has its
        // middle at -530 + 100 + 20 + 310 = -100, so it runs from -410 to 210. The mute sign at
        // 302 and the volume bar from 346 to 496 follow.
        const int Left = -PanelWidth / 2, Knob = 20;
        Button Sign(string name, string glyph, int x, DisplayKeyCode key) => Keyed(bar.IconButton(name, glyph, ButtonKind.Plain, x, 0), key);
        // Both signs share one place and one key, so one of them has to be inactive at any time.
        // Mute and unmute are paired in the same way.
        Button play = Sign("Play", "glyph_play", Left + 50, DisplayKeyCode.KEY_SELECT), pause = Sign("Pause", "glyph_pause", Left + 50, DisplayKeyCode.KEY_SELECT);
        Slider seek = bar.Slider("Seek", 0, Left + 100 + Knob + SeekWidth / 2, 0, SeekWidth);
        Button mute = Sign("Mute", "glyph_volume-high", PanelWidth / 2 - VolumeWidth - 78, DisplayKeyCode.KEY_Q);
        Button unmute = Sign("Unmute", "glyph_volume-off", PanelWidth / 2 - VolumeWidth - 78, DisplayKeyCode.KEY_Q);
        Slider volume = bar.Slider("Volume", 0, PanelWidth / 2 - VolumeWidth / 2 - 34, 0, VolumeWidth);
        seek.Node.Get<GPadSlider>()!.m_enableArrowKey = volume.Node.Get<GPadSlider>()!.m_enableArrowKey = false; // the player itself reads the arrows
        Button exit = Keyed(panel.Node.IconButton("Exit", "glyph_close", ButtonKind.Plain, 0, 0), DisplayKeyCode.KEY_CLEAR);
        Widget corner = exit.Node.Get<Widget>()!;
        (corner.Right, corner.Top) = (new(root, 1, -Sizes.Group), new(root, 1, -Sizes.Group));

        Panel ad = root.Add("Ad").Panel(Depth + 2);
        Button more = ad.Node.TextButton("More", Texts.AD_SHOW_MORE, ButtonKind.Yes, 0, 0, 300, icon: "glyph_open-in-new");
        Widget adGround = more.Node.Get<Widget>()!;
        (adGround.Left, adGround.Top) = (new(root, 0, Sizes.Group), new(root, 1, -Sizes.Group));

        // The fields are required, so the compiler rejects this initializer if a newly added one
        // is left out.
        FullscreenVideoPlayerController player = root.Add(new FullscreenVideoPlayerController
        {
            m_video = root.Add<VideoPlayer>(),
            m_picture = picture,
            m_waiting = waiting,
            m_touchArea = touch.Node.Get<TouchArea>()!,
            m_seekHandle = seek.Node.Get<TouchArea>()!,
            m_hidePanelButton = beside.Node.Add<Listener>(),
            m_showPanelButton = ground.Node.Add<Listener>(),
            m_controlPanel = panel,
            m_adPanel = ad,
            m_playButton = play,
            m_pauseButton = pause,
            m_muteButton = mute,
            m_unmuteButton = unmute,
            m_exitButton = exit,
            m_adButton = more,
            m_volumeBar = volume,
            m_seekBar = seek,
        });
        touch.Node.Add(new Listener { OnClick = player.OnTouchArea });
        // These five went through Keyed and therefore have the component fetched here. The ad's
        // button did not: it has no key and must stay out of the list.
        foreach (Button button in (Button[])[play, pause, mute, unmute, exit])
        {
            button.Node.Get<DisplayKeyToOnClick>()!.focusCheck = player;
        }
    }

    /// <summary>
    /// Lets a key stand for a click on the button's own node, and returns the same button so that
    /// the call can wrap its creation.
    /// </summary>
    private static Button Keyed(Button button, DisplayKeyCode key)
    {
        button.Node.Add(new DisplayKeyToOnClick { m_displayKeyCode = key, m_onClick = button.Node });
        return button;
    }
}
