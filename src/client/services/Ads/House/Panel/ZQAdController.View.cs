/*
 * Builds the whole panel in the constructor and moves its banner. Register ties that constructor
 * to Path, so the panel is made from the template and only later filled with an ad by Init. The
 * layers are stacked by number: banner, controls, end screen, and the buttons for leaving on top.
 * MoveBanner runs from Frame on two counters, the first until the banner comes and the second
 * until it goes, and OnClickShow restarts the second.
 */
using System.Runtime.CompilerServices;

namespace MirelAds;

/// <summary>What the player sees.</summary>
public sealed partial class ZQAdController
{
    public const string Path = "prefabs/orvLUMO/Ads/HouseAd";

    /// <summary>
    /// BannerIcon and CardPicture are also the heights given to ShowIcon, and MostOfHeight is its
    /// limit for the width, as a multiple of the height.
    /// </summary>
    private const int Depth = 5000, BannerWidth = 760, BannerIcon = 64, CardWidth = 560, CardPicture = 176, Sign = 96, SeekWidth = 320, SeekHeight = 8, MostOfHeight = 2;

    /// <summary>Below the screen.</summary>
    private const float BannerHidden = -150;

    private readonly VideoPlayer m_videoPlayer;
    private readonly Picture _film;
    private readonly TouchArea m_touchArea;
    private readonly Panel m_controlPanel;
    private readonly Gauge m_seekBar;
    private readonly Button m_muteButton, m_unMuteButton, m_infoButton, m_skipButton, m_closeButton;
    private readonly Label m_countDownLabel;
    private readonly Node m_bannerWidget, _slide;
    private readonly Picture m_imageBanner, m_imageLast;
    private readonly Label m_name, m_lastNameLabel, m_description;
    private readonly Button m_adButton, m_lastAdButton, m_showBannerButton;

    /// <summary>One for each <see cref="TouchMaskId"/>.</summary>
    private readonly Node[] m_touchMask;
    private readonly Node m_maskAndCommunicate, m_lastWidget;
    private readonly Box m_lastBackground;
    private int _shownLeft;

    private ZQAdController(Node root)
    {
        root.Panel(Depth).Fill();
        root.Add<FocusScope>();
        root.Add("Ground").Add(new Box { Colour = Tones.Curtain, Depth = -2 }).Fill().Touch();
        m_videoPlayer = root.Add<VideoPlayer>();
        _film = root.Add("Film").Picture(null);
        Widget touch = root.Add("Touch").Widget(1).Touch();
        touch.AnchorTo(ZQUITools.FindUIRoot(true));
        // Started turns this area off and TakeTouches turns it on again, so early touches do not
        // reach TapTouchMaskFromTouch.
        m_touchArea = touch.Node.Get<TouchArea>()!;
        touch.Node.Add(new Listener { OnClick = TapTouchMaskFromTouch });

        m_maskAndCommunicate = root.Add("Signs");
        // The index of a node has to equal its TouchMaskId, because SetTouchMask compares the two.
        // A new sign therefore belongs before Max. The node for Clear gets no content, so nothing
        // lies over the film then.
        m_touchMask = new Node[(int)TouchMaskId.Max];
        for (int i = 0; i < m_touchMask.Length; i++)
        {
            m_touchMask[i] = m_maskAndCommunicate.Add($"{(TouchMaskId)i}");
        }
        m_touchMask[(int)TouchMaskId.Communicate].Waiting();
        m_touchMask[(int)TouchMaskId.Pause].Sprite("glyph_pause", 2).SetSize(Sign, Sign);
        m_touchMask[(int)TouchMaskId.Play].Sprite("glyph_play", 2).SetSize(Sign, Sign);
        // The index is still Communicate, the enum's first value, so the panel begins with the
        // waiting sign.
        SetTouchMask();

        m_bannerWidget = DepthStep.Layer(root, "Banner", 1);
        _slide = DepthStep.Layer(m_bannerWidget, "Slide", 1, 0, BannerHidden);
        Flow banner = _slide.Corner(Pivot.Bottom).Row("Bar", Sizes.Wide).On(Ground.Paper).Wide(BannerWidth);
        m_imageBanner = banner.Picture("Icon", null, BannerIcon, BannerIcon);
        m_name = banner.Text("Name", style: TextStyle.Title).Grow();
        m_adButton = banner.Button("Link", "", ButtonKind.Yes, "glyph_open-in-new");
        // Hangs on m_bannerWidget and not on _slide, so it stays in place when the banner slides
        // out. ShowLast hides both by turning off m_bannerWidget.
        m_showBannerButton = m_bannerWidget.Corner(Pivot.BottomRight).IconButton("ShowBanner", "glyph_chevron-up");

        m_controlPanel = DepthStep.Layer(root, "Controls", 2).Get<Panel>()!;
        Flow left = m_controlPanel.Node.Corner(Pivot.TopLeft).Row("Left");
        m_muteButton = left.IconButton("Mute", "glyph_volume-high");
        m_unMuteButton = left.IconButton("Unmute", "glyph_volume-off");
        m_infoButton = left.IconButton("Info", "glyph_information");
        m_seekBar = m_controlPanel.Node.Corner(Pivot.Top).Gauge("Seek", Tones.Focus, SeekHeight).Wide(SeekWidth);

        m_lastWidget = DepthStep.Layer(root, "EndScreen", 3);
        m_lastBackground = m_lastWidget.Add("Ground").Add(new Box { Depth = -1 }).Fill();
        m_lastBackground.Touch();
        m_lastBackground.Node.Add(new Listener { OnClick = TapLastTouchMask });
        Flow card = m_lastWidget.Corner(Pivot.Centre).Column("Card", Sizes.Wide).On(Ground.Paper).Holding(Pivot.Top).Wide(CardWidth);
        m_imageLast = card.Picture("Picture", null, CardPicture, CardPicture).Aligned(Pivot.Centre);
        m_lastNameLabel = card.Text("Name", style: TextStyle.Title, tone: Tone.Title).Aligned(Pivot.Centre);
        m_description = card.Paragraph("Description");
        m_lastAdButton = card.Button("Link", "", icon: "glyph_open-in-new").Aligned(Pivot.Centre);
        m_lastWidget.Active = false;

        // Lies above the end screen, so the close button can still be reached there. ShowSkip
        // changes only the skip button and the label.
        Flow right = DepthStep.Layer(root, "Leaving", 4).Corner(Pivot.TopRight).Row("Right");
        m_countDownLabel = right.Text("Left", style: TextStyle.Title);
        m_skipButton = right.Button("Skip", Texts.AD_SKIP, icon: "glyph_chevron-double-up");
        m_closeButton = right.IconButton("Close", "glyph_close").Cancels();
        ShowSkip(canSkip: false, counts: false);

        m_muteButton.OnClick.Add(() => SetAudioMute(true));
        // Unmute and not SetAudioMute(false), because the volume has to be put back as well.
        m_unMuteButton.OnClick.Add(Unmute);
        m_infoButton.OnClick.Add(OnClickInfo);
        m_adButton.OnClick.Add(OnClickBanner);
        m_lastAdButton.OnClick.Add(OnClickBanner);
        m_showBannerButton.OnClick.Add(OnClickShow);
        m_skipButton.OnClick.Add(OnClickSkipButton);
        m_closeButton.OnClick.Add(OnClickClose);
    }

    /// <summary>
    /// Runs when the module is loaded, so the template is known without a call from elsewhere.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new ZQAdController(root)));

    /// <summary>The banner comes back for a while.</summary>
    public void OnClickShow()
    {
        m_frameOutCounter = BannerStays;
        SlideBanner(shown: true);
    }

    private void MoveBanner()
    {
        // Only one counter runs at a time. ChangeState sets the first to 3; when it runs out,
        // OnClickShow slides the banner in and sets the second to 5, so the banner leaves about 8
        // seconds after the start. Both use frame time, so pausing the film does not hold them.
        if (m_frameInCounter > 0)
        {
            m_frameInCounter -= FrameTime.Delta;
            if (m_frameInCounter <= 0)
            {
                OnClickShow();
            }
        }
        else if (m_frameOutCounter > 0)
        {
            m_frameOutCounter -= FrameTime.Delta;
            if (m_frameOutCounter <= 0)
            {
                SlideBanner(shown: false);
            }
        }
    }

    private void SlideBanner(bool shown)
    {
        // The button is shown exactly when the banner is not, as it is the way to bring it back.
        MoveTween.Begin(_slide, Times.Page, new(0, shown ? 0 : BannerHidden, 0)).Curve = Times.EaseOut;
        m_showBannerButton.SetShown(!shown);
    }

    /// <param name="counts">Shows the seconds that are left instead.</param>
    private void ShowSkip(bool canSkip, bool counts)
    {
        m_skipButton.SetShown(canSkip);
        m_countDownLabel.SetShown(counts);
    }

    /// <summary>In its own shape.</summary>
    private static void ShowIcon(Picture picture, Texture? icon, int height)
    {
        picture.Texture = icon;
        picture.SetShown(icon is not null);
        // Keeps the icon's proportions up to twice the height. At height 64, an icon of 100 by 200
        // becomes 32 wide, and one of 300 by 100 would be 192 but is held at 128. Without an icon
        // the width is 0, so it takes no room in the row.
        picture.Wide(icon is null ? 0 : Math.Min(height * icon.Width / icon.Height, MostOfHeight * height));
    }
}
