/*
 * Runs the finder layer, which shows one of three views: the list of challenges, the challenge
 * being waited for, or a notice. requestFinder asks for the list and opens the layer, and Open
 * picks the view by the mode. The views send their requests through this class, and the recv
 * methods pass the answers to whichever view is open. What the player is signed up for is kept in
 * Game.m_finderInfo, where an id of -1 means nothing; it outlasts the views.
 */
namespace yxMobile;

/// <summary>Finds a party for a challenge. The player signs up for one, and can wait for its companions with the window closed.</summary>
public sealed class CFinderWindow() : WindowLayer<Behaviour>(GameDataSet.CTRLMODE_FINDER_WINDOW, "CTRLMODE_FINDER_WINDOW")
{
    /// <summary>What the window begins with; any other value shows the challenge that the player waits for.</summary>
    private const int Contents = 0, Notice = -2;

    /// <summary>For the list of challenges.</summary>
    private readonly AnswerWait _answer = new();

    /// <summary>
    /// Null while another view is open, so an answer meant for the list finds nobody.
    /// </summary>
    private FinderController? List => View as FinderController;

    private FinderResultController? Waiting => View as FinderResultController;

    public void cleanup() => closeLayer();

    /// <summary>Opens the window; the list is asked for at the same time.</summary>
    public void requestFinder(int mode)
    {
        if (mode == Contents)
        {
            Requests.clientFinderContentsRequest(Contents);
            AwaitContents(); // a list that is open takes what it lacks
        }

        Game.changeExclusiveLayer(this, getType(), modeChange: true, mode);
    }

    /// <summary>
    /// The notice does not close itself. It sets its flag, which is polled here and ends the layer.
    /// </summary>
    public override bool proceed(float oneFrameSpeed) => isOpenLayer() && View is not FinderMessageBox { m_isClose: true };

    /// <summary>
    /// The caller fills Game.m_finderInfo beforehand, because the waiting view is built from it.
    /// </summary>
    public void sendMatchingRequest(int mode, int id)
    {
        Requests.clientFinderMatchingRequest(mode, id);
        Game.StartFinderMatching();
    }

    public void sendMatchingCancelRequest() => Requests.clientFinderMatchingCancelRequest();

    /// <summary>The list of challenges. One that comes too late changes nothing.</summary>
    public void recvContentsFromByte(byte[] bytes, int length)
    {
        // The wait is ended last, so an empty message or a missing list leaves it running. End
        // also tells whether a wait was still on; after the time ran out the answer is ignored.
        if (length == 0 || List is not { } list || !_answer.End())
        {
            return;
        }

        var body = new BinaryAdapter(bytes, 0, length);
        if (body.readInt32() < 0)
        {
            list.setListMessage(Texts.MES_INDEX_FINDER_GET_CONTENTS_FAILURE, kurukuru: false);
        }

        int count = body.readInt16();
        // Null for a list that cannot be read, which is then treated like an empty one.
        FinderInfo[]? contents = body.ReadList(count, ReadContent);
        foreach (FinderInfo content in contents ?? [])
        {
            // Challenges that are not offered now are read but left out.
            if (content.available)
            {
                list.addList(content);
            }
        }

        // Counts what the view holds, so challenges from an earlier answer are still shown if this
        // one added none.
        if (list.GetContentsCount() > 0)
        {
            list.fixupList();
        }
        else
        {
            list.setListMessage(Texts.MES_INDEX_FINDER_NOLIST, kurukuru: false);
        }
    }

    /// <summary>Whether the player is signed up.</summary>
    public void recvMatchingResultfromByte(byte[] bytes, int length)
    {
        if (length == 0 || List is not { } list)
        {
            return;
        }

        if (new BinaryAdapter(bytes, 0, length).readInt32() < 0)
        {
            list.ShowRegistError();
        }
        else
        {
            list.CloseRegistering(isRegistered: true);
        }
    }

    public void recvMatchingCancelFromByte(byte[] bytes, int length)
    {
        if (length == 0)
        {
            return;
        }

        // Below 0 the withdrawal failed, at 0 it succeeded; a higher result changes nothing.
        int result = new BinaryAdapter(bytes, 0, length).readInt32();
        if (result < 0)
        {
            Waiting?.ShowCancelError();
        }
        else if (result == 0 && Waiting is { } waiting)
        {
            waiting.CloseCancel(isCancelled: true);
        }
        else if (result == 0)
        {
            // With the waiting view closed, nobody else would clear the sign-up; otherwise
            // CloseCancel does it.
            Game.m_finderInfo.id = -1;
        }
    }

    protected override Behaviour Open(int param)
    {
        switch (param)
        {
            case Notice:
                FinderMessageBox notice = Popups.Open<FinderMessageBox>(null, MessageBox3.Path, Sizes.WindowDepth);
                notice.SetMessage(Texts.MES_INDEX_FINDER_CAN_NOT_ENTRY);
                return notice;
            case Contents:
                // Needed before the answer comes, since recvContentsFromByte drops a list that no
                // wait is running for.
                AwaitContents();
                return OpenView<FinderController>(FinderController.Path);
            default:
                FinderResultController waiting = OpenView<FinderResultController>(FinderResultController.Path);
                waiting.setFinderInfo(Game.m_finderInfo);
                return waiting;
        }
    }

    protected override void Closed() => _answer.End();

    /// <summary>
    /// The view is looked up when the time has run out, not now, so the message is skipped if the
    /// list is gone by then.
    /// </summary>
    private void AwaitContents() =>
        _answer.Begin(late: () => List?.setListMessage(Texts.MES_INDEX_FINDER_GET_CONTENTS_FAILURE, kurukuru: false));

    /// <summary>
    /// The fields stand in this order in the message; moving a line shifts all that follow.
    /// </summary>
    private static FinderInfo ReadContent(BinaryAdapter body)
    {
        var content = new FinderInfo();
        content.id = body.readInt32();
        content.name = body.readString16S();
        content.level = body.readInt16();
        content.mapid = body.readInt32();
        content.message = body.readString16S().Replace("@n", "\n");
        content.available = body.readInt8() != 0;
        content.cleared = body.readInt8() != 0;
        return content;
    }

    private T OpenView<T>(string path) where T : WindowView
    {
        T view = Popups.Open<T>(null, path, Sizes.WindowDepth);
        view.Window.HasBack = Game.HasWayBack;
        view.Window.OnBack.Add(Back);
        // Views close themselves by running OnClose, and this is what makes that close the layer.
        view.Window.OnClose.Add(closeLayer);
        return view;
    }
}
