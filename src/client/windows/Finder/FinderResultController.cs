/*
 * Shows the challenge that the player is signed up for, with a running clock, and lets the player
 * withdraw. setFinderInfo has to come first, as the clock stands still without a challenge. The
 * button leads through a question to the request and a progress box. The answer arrives by way of
 * CFinderWindow and ends in CloseCancel or ShowCancelError; a wait that runs out counts as an
 * error.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The challenge that the player waits for, and for how long. The window can be closed meanwhile; only the button ends the wait.</summary>
public sealed class FinderResultController : WindowView
{
    public const string Path = "Finder/FinderResultWindow";

    /// <summary>Seconds that the clock shows at most.</summary>
    private const long MATCHING_TIME_LIMIT = 359999;

    private const int PictureWidth = 500, PictureHeight = 234;

    private readonly FinderContent _content;
    private readonly Label _clock;
    /// <summary>
    /// A copy, so the view keeps its challenge when Game.m_finderInfo is cleared or changed.
    /// </summary>
    private readonly FinderInfo fi = new();

    /// <summary>To a withdrawal.</summary>
    private readonly AnswerWait _answer = new();
    private MessageBox2? m_mbDefault;
    private MessageBox4? m_mbCancel;
    /// <summary>
    /// The second that the clock shows; -1 makes the first call write the text.
    /// </summary>
    private long _shown = -1;

    private FinderResultController(Node root) : base(root.Window(Texts.MES_INDEX_FINDER_TITLE, WindowSize.Medium, "BT_CMN_MENUFINDER"))
    {
        Flow both = Window.Body.Row("Both", Sizes.Group).Grow();
        _content = new(both.Column("Parts").On(Ground.Paper).Grow(), PictureWidth, PictureHeight);
        Flow matching = both.Column("Matching", Sizes.Wide).Padded(0, Sizes.Base).Holding(Pivot.Centre).Wide(260);
        matching.Put(matching.Node.Waiting()).Aligned(Pivot.Centre);
        matching.Text("MatchingLabel", Texts.MES_INDEX_FINDER_MATCHING.Trim(), tone: Tone.Title).Aligned(Pivot.Centre);
        _clock = matching.Text("Clock", style: TextStyle.Number).Aligned(Pivot.Centre);
        matching.Paragraph("Wait", Texts.MES_INDEX_FINDER_WAIT_MATCHING, tone: Tone.Second).Aligned(Pivot.Centre);
        Window.Footer.Button("BtnCancel", Texts.MES_INDEX_FINDER_CANCEL).OnClick.Add(tapCancelButton);
    }

    /// <returns>Hours, minutes and seconds, with two digits each.</returns>
    public static string ClockText(long milliseconds)
    {
        // 3725000 milliseconds are 3725 seconds and give 01'02"05. A negative time shows zero, and
        // the limit is 99'59"59, the most that two digits of hours hold.
        long seconds = Math.Clamp(milliseconds / 1000, 0, MATCHING_TIME_LIMIT);
        return $"{seconds / 3600:00}'{seconds % 3600 / 60:00}\"{seconds % 60:00}";
    }

    public void setFinderInfo(FinderInfo f)
    {
        fi.setInfo(f);
        _content.Show(fi);
        ShowClock();
    }

    public void tapCancelButton()
    {
        m_mbDefault = Popups.Open<MessageBox2>(Node, MessageBox2.Path, Sizes.WindowDepth);
        m_mbDefault.Init();
        m_mbDefault.Show(Texts.MES_INDEX_DRAWLIB_05001, Texts.MES_INDEX_DRAWLIB_05002, Texts.MES_INDEX_FINDER_CANCEL_DIALOG);
        // The question is released for either answer; the withdrawal is sent after a yes.
        m_mbDefault.m_callback = answer =>
        {
            m_mbDefault.Release();
            if (answer == MessageBox2.RESULT.YES)
            {
                Game.m_finderWindow.sendMatchingCancelRequest();
                ShowCancel();
            }
        };
    }

    public void ShowCancelError()
    {
        // Comes from the server or from the wait itself. Ending the wait keeps a refusal from
        // being reported twice.
        _answer.End();
        if (m_mbCancel is { } box)
        {
            box.ShowKuruKuru(false);
            box.SetParam(Texts.MES_INDEX_SP_29414, Texts.MES_INDEX_FINDER_CANCEL_ERROR);
            // Leaving the error closes the window but keeps the sign-up, since the withdrawal did
            // not succeed.
            box.m_callback = () => CloseCancel(isCancelled: false);
        }
    }

    /// <summary>Closes the window.</summary>
    public void CloseCancel(bool isCancelled)
    {
        _answer.End();
        m_mbCancel?.Release();
        m_mbCancel = null;
        if (isCancelled)
        {
            Game.m_finderInfo.id = -1;
        }

        // Closes the layer through the handler that CFinderWindow added.
        Window.OnClose.Run();
    }

    protected override void Frame()
    {
        // The id is -1 until setFinderInfo has run.
        if (fi.id >= 0)
        {
            ShowClock();
        }
    }

    /// <summary>
    /// A wait that outlived the view would call ShowCancelError on it.
    /// </summary>
    protected override void Destroyed() => _answer.End();

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new FinderResultController(root)));

    private void ShowCancel()
    {
        // This box stays until CloseCancel releases it; ShowCancelError turns it into the error
        // instead of opening another.
        m_mbCancel = Popups.Open<MessageBox4>(Node, MessageBox4.Path, Sizes.WindowDepth);
        m_mbCancel.Init();
        m_mbCancel.Paper.Say(Texts.MES_INDEX_FINDER_CANCELLING); // without a button
        m_mbCancel.ShowKuruKuru(true);
        _answer.Begin(late: ShowCancelError);
    }

    private void ShowClock()
    {
        // Despite its name, the field is used as the moment when the matching began, so the clock
        // goes on while the window is closed.
        long passed = JavaSystem.currentTimeMillisStatic() - Game.m_finderMatchingElapsedTime;
        // Called each frame, but the text is built anew just when the second changes.
        if (passed / 1000 != _shown)
        {
            _shown = passed / 1000;
            _clock.Text = ClockText(passed);
        }
    }
}
