namespace yxMobile;

/// <summary>Finds a party for a challenge. The player signs up for one, and can wait for its companions with the window closed.</summary>
public sealed class CFinderWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_FINDER_WINDOW, "CTRLMODE_FINDER_WINDOW")
{
    /// <summary>What <see cref="openLayer"/> begins with; any other value shows the challenge that the player waits for.</summary>
    private const int Contents = 0, Notice = -2;

    /// <summary>For the list of challenges.</summary>
    private readonly AnswerWait _answer = new();

    private FinderController? fcon;
    private FinderResultController? fcon2;
    private FinderMessageBox? fbox;

    private bool isOpen, m_returnBtnClicked;

    public override bool isOpenLayer() => isOpen;

    public void cleanup()
    {
        exitLayer();
        m_returnBtnClicked = false;
    }

    /// <summary>Opens the window; the list is asked for at the same time.</summary>
    public void requestFinder(int mode)
    {
        if (mode == Contents)
        {
            Requests.clientFinderContentsRequest(Contents);
        }

        Game.changeExclusiveLayer(this, getType(), modeChange: true, mode);
    }

    public override bool openLayer(int param)
    {
        m_returnBtnClicked = false;
        switch (param)
        {
            case Notice:
                fbox = Open<FinderMessageBox>(MessageBox3.Path);
                fbox.SetMessage(Texts.MES_INDEX_FINDER_CAN_NOT_ENTRY);
                break;
            case Contents:
                fcon = Open<FinderController>(FinderController.Path);
                fcon.SetActiveBackButton(Game.HasWayBack);
                _answer.Begin(late: () => fcon?.setListMessage(Texts.MES_INDEX_FINDER_GET_CONTENTS_FAILURE, kurukuru: false));
                break;
            default:
                fcon2 = Open<FinderResultController>(FinderResultController.Path);
                fcon2.SetActiveBackButton(Game.HasWayBack);
                fcon2.setFinderInfo(Game.m_finderInfo);
                break;
        }

        return isOpen = true;
    }

    public override void closeLayer() => exitLayer();

    public override bool isReturnMenu() => m_returnBtnClicked;

    public override void exitLayer()
    {
        _answer.End();
        ZQUITools.DestroyGameObject(fcon);
        ZQUITools.DestroyGameObject(fcon2);
        ZQUITools.DestroyGameObject(fbox);
        (fcon, fcon2, fbox, isOpen) = (null, null, null, false);
    }

    public override bool keyEventProceed(MultiKeyInput mkeyInput) => IsWanted();

    public override bool proceed(float oneFrameSpeed) => IsWanted();

    public void sendMatchingRequest(int mode, int id)
    {
        Requests.clientFinderMatchingRequest(mode, id);
        Game.StartFinderMatching();
    }

    public void sendMatchingCancelRequest() => Requests.clientFinderMatchingCancelRequest();

    /// <summary>The list of challenges. One that comes too late changes nothing.</summary>
    public void recvContentsFromByte(byte[] bytes, int length)
    {
        if (length == 0 || fcon is not { } list || !_answer.End())
        {
            return;
        }

        var body = new BinaryAdapter(bytes, 0, length);
        if (body.readInt32() < 0)
        {
            list.setListMessage(Texts.MES_INDEX_FINDER_GET_CONTENTS_FAILURE, kurukuru: false);
        }

        int count = body.readInt16();
        FinderInfo[]? contents = body.ReadList(count, ReadContent);
        foreach (FinderInfo content in contents ?? [])
        {
            if (content.available)
            {
                list.addList(content);
            }
        }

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
        if (length == 0 || fcon is not { } list)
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

        int result = new BinaryAdapter(bytes, 0, length).readInt32();
        if (result < 0)
        {
            fcon2?.ShowCancelError();
        }
        else if (result == 0 && fcon2 is { } waiting)
        {
            waiting.CloseCancel(isCancelled: true);
        }
        else if (result == 0)
        {
            Game.m_finderInfo.id = -1;
        }
    }

    private static T Open<T>(string path) where T : Component =>
        ZQUITools.OpenPrefab(null, Template.Find(path), addDepth: Sizes.WindowDepth)?.Get<T>()
        ?? throw new InvalidOperationException($"{path} cannot be opened as {typeof(T).Name}.");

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

    /// <returns>False once the player has closed what is open.</returns>
    private bool IsWanted()
    {
        (bool isClose, bool isBack) = fcon is not null ? (fcon.isClose(), fcon.isBack())
            : fcon2 is not null ? (fcon2.isClose(), fcon2.isBack())
            : (fbox?.isClose() != false, false);
        m_returnBtnClicked |= isClose && isBack;
        return !isClose;
    }
}
