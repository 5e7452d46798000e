/*
 * Lists the challenges, shows the chosen one in full and signs the player up for it. CFinderWindow
 * feeds it: addList for each challenge, then fixupList to show them, or setListMessage if there
 * are none. Choose keeps the row, the details and the start button in step. A sign-up goes from
 * tapStartButton through a question to the request, and ends in CloseRegistering or
 * ShowRegistError, whichever the answer or the passing of time calls for.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The challenges that one can sign up for. While the server is asked, nothing else can be done.</summary>
public sealed class FinderController : WindowView
{
    public const string Path = "Finder/FinderWindow";

    private const int PictureWidth = 376, PictureHeight = 176, DetailWidth = 420;

    /// <summary>Seconds in which another challenge appears.</summary>
    private const float Fading = 0.2f;

    /// <summary>
    /// Holds no id twice, in the order of arrival; the index of a row is an index in here.
    /// </summary>
    private readonly List<FinderInfo> _contents = [];
    private readonly ItemList<FinderInfo> FinderList;
    private readonly Flow ContentsInfo, _nothing, _waiting;
    private readonly FinderContent _content;
    private readonly Button BtnStart;

    /// <summary>To a sign-up.</summary>
    private readonly AnswerWait _answer = new();

    private FinderController(Node root) : base(root.Window(Texts.MES_INDEX_FINDER_TITLE, WindowSize.Medium, "BT_CMN_MENUFINDER"))
    {
        (Flow left, Flow right) = Window.Body.ListAndDetail(detailWidth: DetailWidth);
        Flow list = left.Pile("Room").Grow();
        // Makes one panel for a row and hands its setString to the list, which fills the row with
        // it.
        FinderList = list.Column("ListPlace").Grow().List<FinderInfo>("List", row => new FinderPanelController(row, Choose).setString);
        FinderList.Picked += Choose;
        _waiting = list.Column("Waiting").Holding(Pivot.Centre).Grow();
        _waiting.Put(_waiting.Node.Waiting()).Aligned(Pivot.Centre);
        _waiting.Text("Message", Texts.MES_INDEX_FINDER_GET_CONTENTS, tone: Tone.Second).Aligned(Pivot.Centre);

        Flow pile = right.Pile("Pages").Grow();
        _nothing = pile.Column("Nothing").Grow();
        _nothing.SayNothingChosen(Texts.MES_INDEX_FINDER_NOSELECT_LANDSCAPE, "BT_CMN_MENUFINDER");
        ContentsInfo = pile.Column("Info").Grow();
        _content = new(ContentsInfo, PictureWidth, PictureHeight);
        // Nothing is chosen yet, so the details are hidden and the button is off until Choose
        // turns both on.
        ContentsInfo.SetShown(false);
        BtnStart = right.Row("Footer").Holding(Pivot.Right).Button("BtnStart", Texts.MES_INDEX_FINDER_SELECT, ButtonKind.Yes);
        BtnStart.IsEnabled = false;
        BtnStart.OnClick.Add(tapStartButton);
    }

    /// <summary>
    /// Opened at first use and then kept: the question, the progress and the error appear in the
    /// same dialog, one replacing the other.
    /// </summary>
    private DialogWindow m_dialogWindow => field ??= Popups.Open<DialogWindow>(Node, DialogWindow.Path, Sizes.WindowDepth);

    /// <summary>Null while nothing is chosen.</summary>
    private FinderInfo? Selected { get; set; }

    public int GetContentsCount() => _contents.Count;

    /// <param name="kurukuru">More is to come.</param>
    public void setListMessage(string str, bool kurukuru)
    {
        _waiting.SetShown(kurukuru);
        FinderList.EmptyText = str;
    }

    /// <summary>Does nothing for one that is in the list.</summary>
    public void addList(FinderInfo content)
    {
        // The known object stays, and with it the selection, which is compared by reference.
        if (!_contents.Exists(known => known.id == content.id))
        {
            _contents.Add(content);
        }
    }

    /// <summary>Shows what was added. Keys begin at the first, which is chosen unless the player has chosen another.</summary>
    public void fixupList()
    {
        _waiting.SetShown(false);
        FinderList.Show(_contents, Selected is { } chosen ? _contents.IndexOf(chosen) : -1);
        Window.Focus.First = FinderList.Node.GetBelow<ZQUIKeyNavigation>()?.Node;
        // Needs at least one challenge; CFinderWindow checks the count before it calls. If one was
        // chosen already, Choose returns at once.
        Choose(Selected ?? _contents[0]);
    }

    public void tapStartButton()
    {
        if (Selected is not { } content)
        {
            return;
        }

        m_dialogWindow.Paper.ShowNames();
        m_dialogWindow.open(answer =>
        {
            if (answer == DialogWindow.Status.ClickButtonLeft)
            {
                // Copied before the request is sent, because sending it also starts the matching.
                Game.m_finderInfo.setInfo(content);
                Game.m_finderWindow.sendMatchingRequest(0, content.id);
                // Without a callback, the dialog now just shows that the request is under way.
                m_dialogWindow.open(null, Texts.MES_INDEX_FINDER_REGISTER, isLoading: true);
                // If no answer comes in time, the error is shown as unanswered, which later sends
                // a withdrawal.
                _answer.Begin(late: () => ShowRegistError(isUnanswered: true));
            }
        }, Texts.MES_INDEX_FINDER_ASK_CHALLENGE.Replace("<TARGET_NAME>", content.name), Texts.MES_INDEX_DRAWLIB_05001, Texts.MES_INDEX_DRAWLIB_05002,
            defaultLeftButton: true, isLoading: false);
    }

    /// <summary>Closes the window.</summary>
    public void CloseRegistering(bool isRegistered)
    {
        _answer.End();
        m_dialogWindow.close();
        if (!isRegistered)
        {
            // The sign-up was noted before the answer, so a failed one has to be taken back.
            Game.m_finderInfo.id = -1;
        }

        // Runs the handlers of the close button, among them the one that closes the layer.
        Window.OnClose.Run();
    }

    /// <param name="isUnanswered">The server may have signed the player up all the same. Nobody who was told otherwise shall be taken along.</param>
    public void ShowRegistError(bool isUnanswered = false)
    {
        // Once the server has refused, the wait must not run out and report a second error.
        _answer.End();
        // The sign-up is taken back when the player leaves the error, whatever the button.
        m_dialogWindow.open(_ =>
        {
            if (isUnanswered)
            {
                Game.m_finderWindow.sendMatchingCancelRequest();
            }

            CloseRegistering(isRegistered: false);
        }, Texts.MES_INDEX_FINDER_ERROR, Texts.MES_INDEX_SP_29414, isLoading: false);
    }

    /// <summary>How many parties look for members stands beside each challenge.</summary>
    protected override void Started()
    {
        if (Game is { m_enablePartyRecruit: true })
        {
            Game.m_partyRecruitManager.recruitCountMapRequest(PartyRecruitManager.RecruitType.RECRUIT_TYPE_TOWER);
        }
    }

    /// <summary>
    /// Otherwise the wait could run out and open a dialog on a view that is gone.
    /// </summary>
    protected override void Destroyed() => _answer.End();

    /// <summary>
    /// Runs when the module is loaded, so the path is known before the window is first opened.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new FinderController(root)));

    private void Choose(FinderInfo content)
    {
        // Keys and picks both lead here. Choosing the same challenge again must not restart the
        // fade.
        if (Selected == content)
        {
            return;
        }

        Selected = content;
        FinderList.Chosen = _contents.IndexOf(content);
        _nothing.SetShown(false);
        ContentsInfo.SetShown(true);
        _content.Show(content);
        ContentsInfo.Widget.Alpha = 0;
        // Fades in from the alpha of 0 set above; without motion the duration is 0.
        FadeTween.Begin(ContentsInfo.Node, Times.Moves ? Fading : 0, 1);
        BtnStart.IsEnabled = true;
    }
}
