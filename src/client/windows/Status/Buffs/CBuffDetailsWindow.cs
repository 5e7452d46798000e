namespace yxMobile;

/// <summary>The window that lists what works on the own character.</summary>
public sealed class CBuffDetailsWindow() : WindowLayer<BuffDetailsWindow>(GameDataSet.CTRLMODE_BUFF_DETAILS_WINDOW, "BuffDetailsWindow")
{
    public override bool keyEventProceed(MultiKeyInput mkeyInput) => View?.KeyEventProceed() == true;

    public void recvCommandResult(int param) => View?.RecvCommandResult(param);

    public void clearBuffList(int normalListSize) => View?.ClearBuffList(normalListSize);

    /// <summary>Both kinds share one list, in which those of the character come later and stay.</summary>
    public bool setBuffDetail_Account(int index, BuffDetail buff) => setBuffDetail_Normal(index, buff);

    /// <returns>False while it is closed, and for an index outside the list.</returns>
    public bool setBuffDetail_Normal(int index, BuffDetail buff) => View?.SetBuffDetail(index, buff) == true;

    public void updateBuffList() => View?.UpdateBuffList();

    protected override BuffDetailsWindow Open(int param)
    {
        BuffDetailsWindow view = OpenTemplate(BuffDetailsWindow.Path);
        view.Window.HasBack = !Game.shortcutMoveFlag;
        view.Open(requestList: static () => Requests.clientBuffDetailsCommandNotify3(BuffDetailsWindow.BUFF_DETAILS_COMMAND_REQ_LIST, 0, 0));
        return view;
    }

    /// <summary>When a buff ends, as the server writes it: it need not be a valid date.</summary>
    public sealed record TimeLimit(int year, int month, int day, int hour, int minute, int second);
}
