/*
 * Builds its widgets in the constructor and receives its ad in Initialize, which starts the film.
 * Once the film runs, OnStarted reports the impression, lets Frame count towards m_closeSec and
 * starts the coroutine that brings back the parts around the film. Close only hides the panel and
 * reports it; the node goes when the ad calls Destroy, and Destroyed then lets go of the player's
 * events and the picture.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace MirelAds;

/// <summary>A plain panel to try out ads of the house: the film in a window, and a button that closes it after the time that the ad says.</summary>
[SuppressMessage("Reliability", "CA1001", Justification = "The ad owns its data and disposes of them.")]
public sealed class TestMirelAdPanel : MirelAdPanelBase
{
    public const string Path = "prefabs/orvLUMO/Ads/TestHouseAd";

    private const int Depth = 5000, FilmWidth = 640, FilmHeight = 360, IconSize = 64, Width = 720;
    private const float ShownAfter = 1;

    private readonly VideoPlayer _video;
    private readonly Panel _panel;

    /// <summary>What stands around the film. It comes a little later.</summary>
    private readonly Flow[] _frame;
    private readonly Picture _film, _icon;
    private readonly Label _title, _description;
    private readonly Button _open, _close;
    private readonly TouchArea _touchArea;
    /// <summary>
    /// Empty until Initialize, so that the other methods need no null checks.
    /// </summary>
    private MirelAdSrcData _data = new();
    private MirelAdCallback _callback = new();
    private Texture? _picture;
    private bool _isClosed, _runs;
    private float _shown;

    private TestMirelAdPanel(Node root)
    {
        _panel = root.Panel(Depth);
        _video = root.Add<VideoPlayer>();
        WindowFrame window = root.Dialog("glyph_play", ButtonKind.Plain, Width);
        _film = window.Body.Picture("Film", null, FilmWidth, FilmHeight).Aligned(Pivot.Centre);
        _touchArea = _film.Touch().Node.Get<TouchArea>()!;
        Flow line = window.Body.Row("About");
        _icon = line.Picture("Icon", null, IconSize, IconSize);
        Flow texts = line.Column("Texts", Sizes.Hair).Grow();
        _title = texts.Text("Title", tone: Tone.Title);
        _description = texts.Paragraph("Description");
        _open = window.Footer.Button("Open", "", ButtonKind.Yes);
        _close = window.Footer.IconButton("Close", "glyph_close", ButtonKind.Paper).Cancels();
        // The footer holds both buttons, so its alpha covers them too.
        _frame = [line, window.Footer];
        _film.Node.Add(new Listener { OnClick = () => Open(isClickArea: true) });
        _open.OnClick.Add(() => Open(isClickArea: false));
        _close.OnClick.Add(Close);
    }

    public override bool CheckFocus() => true;

    [Spare]
    public void Initialize(string videoFilePath, MirelAdSrcData srcData, MirelAdCallback callback)
    {
        (_data, _callback) = (srcData, callback);
        _video.Mute = !Options.isEnableBgm();
        // A setting of 40 becomes a volume of 0.4; with the music switched off it is 0.
        _video.Volume = _video.Mute ? 0 : Options.getBgmVolume() / 100f;
        _video.Url = videoFilePath;
        // Subscribed before Play, so that an early start or failure is not missed.
        _video.Started += OnStarted;
        _video.Failed += OnFailed;
        (_title.Text, _description.Text) = (srcData.m_titleText, srcData.m_descText);
        _open.SetText(srcData.m_buttonText);
        // A touch on the film opens the link only for AllTouch.
        _touchArea.Enabled = srcData.m_buttonType == MirelAdSrcData.ButtonType.AllTouch;
        // Also kept in _picture, because Destroyed has to release it.
        _icon.Texture = _picture = Decode(srcData);
        _video.Play();
    }

    public override void Destroy() => Scene.Destroy(Node);

    /// <summary>
    /// Runs when the module is initialized, so the template is registered under Path before other
    /// code here asks for it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new TestMirelAdPanel(root)));

    protected override void Started()
    {
        // Two separate conditions hide the close button: the alpha of its footer, and its own
        // SetShown.
        ShowFrame(0);
        _close.SetShown(false);
        _callback.AdFullScreenContentOpened();
    }

    protected override void Frame()
    {
        _film.Texture = _video.Output;
        _shown += _runs ? FrameTime.Delta : 0;
        // Time counts only from the film's start. With m_closeSec at 5 the button comes after 5 s
        // of frames; at 0.5 it is switched on earlier, but its footer keeps alpha 0 until
        // ShownAfter has passed.
        if (_runs && !_isClosed && _shown >= _data.m_closeSec)
        {
            _close.SetShown(true);
        }
    }

    protected override void Destroyed()
    {
        _video.Started -= OnStarted;
        _video.Failed -= OnFailed;
        Scene.Destroy(_picture);
    }

    private void OnStarted(VideoPlayer video)
    {
        _callback.AdImpressionRecorded();
        _runs = true;
        Run(ShowFrameLater());
    }

    private IEnumerator ShowFrameLater()
    {
        yield return Wait.RealSeconds(ShownAfter);
        ShowFrame(1);
    }

    private void ShowFrame(float alpha) => Array.ForEach(_frame, part => part.Widget.Alpha = alpha);

    /// <summary>
    /// Leaves the panel standing; the ad removes it through Destroy when its receiver reacts to the
    /// failure.
    /// </summary>
    private void OnFailed(VideoPlayer video, string message) => _callback.AdFullScreenContentFailed(new("VideoPlayer error: " + message));

    private void Open(bool isClickArea)
    {
        // The click is reported even when the ad has no link, in which case OpenLink does nothing.
        _callback.AdClicked();
        OpenLink(_data, MirelAdSrcData.ResourceType.OpenUrl, isClickArea);
    }

    private void Close()
    {
        if (!_isClosed)
        {
            // Set before the callback, which may destroy this panel, and so that a second press
            // does not report the closing again.
            _isClosed = true;
            _panel.Alpha = 0;
            _callback.AdFullScreenContentClosed();
        }
    }
}
