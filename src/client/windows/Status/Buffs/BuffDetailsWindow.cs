/*
 * Shows the buff list, keeps it fresh and handles the wait for the first answer. Open sends a
 * request and starts the wait; an answer is then taken in as ClearBuffList, which sets the size,
 * SetBuffDetail for the entries, and UpdateBuffList, which draws them. Until that last call the
 * rows on screen stay as they were. Frame repeats the request and moves the focus to the first
 * row, and KeyEventProceed tells the layer when to close.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Lists the own buffs with their effects and the time that is left. It asks for the list again twice a minute.</summary>
public sealed class BuffDetailsWindow : WindowView
{
    public const string Path = "BuffDetails/BuffDetailsWindow";
    public const int BUFF_DETAILS_COMMAND_REQ_LIST = 0, BUFF_DETAILS_COMMAND_RESULT_DELETE_NG = 1;

    /// <summary>Seconds of real time.</summary>
    private const float m_SendInterval = 30;

    /// <summary>What a row has beside its effect text: paddings, icon, time and scroll bar.</summary>
    private const int RowBesideEffect = 410;

    private readonly ItemList<BuffDetail> _list;

    /// <summary>For the first list.</summary>
    private readonly AnswerWait _answer = new();
    private BuffDetail[] _buffs = [];
    private Action? _requestList;
    private Dialog_Wait? _waitDialog;
    private Dialog_confirm? _errorDialog;
    private float _sinceRequest;
    private bool _errorSeen;

    /// <summary>The keys wait on the close button until there is a row to go to.</summary>
    private bool _rowsHadFocus;

    private BuffDetailsWindow(Node root) : base(root.Window(Texts.HUD_BUFFS_TITLE, WindowSize.Medium, "BUFF_ICON_GUARD1"))
    {
        _list = Window.Body.List<BuffDetail>("Buffs", static row =>
        {
            var item = BuffDetailsListItem.Long(row, WindowSize.Medium.Width - RowBesideEffect);
            return buff => item.SetData(buff.iconIndex, buff.name, buff.effectInfo, buff.getLimitInfoTextAll());
        });
        Window.Footer.Hints((DisplayKeyCode.KEY_CLEAR, Texts.HUD_CLOSE));
    }

    public void Open(Action requestList)
    {
        // Kept for the repeats in Frame and RecvCommandResult, which send the same request.
        _requestList = requestList;
        _waitDialog = Dialog_Wait.CreateWindow(Node);
        _waitDialog.SetMessageText(Texts.MES_INDEX_SP_00101);
        SendRequestCommand();
        _answer.Begin(() => OpenErrorDialog(Texts.MES_INDEX_SP_00109));
    }

    /// <returns>False once the player has read of an error: the window closes.</returns>
    public bool KeyEventProceed() => !_errorSeen;

    /// <summary>
    /// A negative size gives an empty list. Places that SetBuffDetail does not fill are still
    /// drawn, as empty rows.
    /// </summary>
    public void ClearBuffList(int buffListSize) => _buffs = [.. Enumerable.Repeat(BuffDetail.Empty, Math.Max(buffListSize, 0))];

    public bool SetBuffDetail(int index, BuffDetail buff)
    {
        // The cast turns a negative index into a huge number, so one comparison covers both ends.
        if ((uint)index >= _buffs.Length)
        {
            return false;
        }
        _buffs[index] = buff;
        return true;
    }

    public void UpdateBuffList()
    {
        // Ends the wait for the first list, and with it the wait dialog. Later lists find no wait
        // to end.
        if (_answer.End())
        {
            ClearWait();
        }
        _list.EmptyText = Texts.HUD_BUFFS_NONE;
        _list.Show(_buffs);
        // Lets Frame set the focus again, since the rows have been shown anew.
        _rowsHadFocus = false;
    }

    public void RecvCommandResult(int param)
    {
        // The refusal opens the error dialog only while the first list is awaited. In other cases
        // the result leads to a new request, which brings the list up to date.
        if (param == BUFF_DETAILS_COMMAND_RESULT_DELETE_NG && _answer.End())
        {
            OpenErrorDialog(Texts.MES_INDEX_SP_00115);
        }
        else
        {
            SendRequestCommand();
        }
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new BuffDetailsWindow(root)));

    protected override void Frame()
    {
        // Tried again on later frames until the window has the focus and a row exists that can
        // take it.
        if (!_rowsHadFocus && _buffs.Length > 0 && CheckFocus() && _list.Rows.Node.GetBelow<ZQUIKeyNavigation>() is { } first)
        {
            _rowsHadFocus = true;
            Window.Focus.First = first.Node;
            first.SetFocus();
        }
        // Adds the frame's time and compares in one step. SendRequestCommand sets the sum back to
        // 0, so a request sent for another reason also delays the next repeat.
        if ((_sinceRequest += FrameTime.RealDelta) >= m_SendInterval)
        {
            SendRequestCommand();
        }
    }

    protected override void Destroyed()
    {
        // Ends the wait so that its callback does not open a dialog for a window that is gone. The
        // error dialog is created without this window's node and is removed here by hand.
        _answer.End();
        Scene.Destroy(_errorDialog?.Node);
    }

    private void SendRequestCommand()
    {
        _sinceRequest = 0;
        _requestList?.Invoke();
    }

    private void ClearWait()
    {
        Scene.Destroy(_waitDialog?.Node);
        _waitDialog = null;
    }

    private void OpenErrorDialog(string text)
    {
        // The wait dialog goes first, so that the two do not stand over each other.
        ClearWait();
        _errorDialog = Dialog_confirm.CreateWindow()!;
        _errorDialog.SetMessageText(text);
        _errorDialog.SetButtonText(0, Texts.MES_INDEX_SP_00114);
        _errorDialog.SetButtonAction(0, () =>
        {
            _errorDialog.Close();
            // Closes nothing by itself: KeyEventProceed returns false from now on.
            _errorSeen = true;
        });
    }
}
