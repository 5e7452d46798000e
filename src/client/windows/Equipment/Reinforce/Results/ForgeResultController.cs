namespace yxMobile;

/// <summary>Waits for the answer to a request at the forge, and shows how it went. The window hides it while it waits.</summary>
public abstract class ForgeResultController : WindowView
{
    protected const int COMMAND_RESULT_OK = 0, COMMAND_RESULT_FAILED = -9;

    private const int COMMAND_RESULT_PROCESSING = 2, COMMAND_RESULT_WORLD_BUSY = -101;

    /// <summary>Seconds for which a result stays, so that a click meant for something else does not close it.</summary>
    private const float m_closeDelayTime = 2;

    private readonly AnswerWait _answer = new();
    private Action? m_resultEndCallback, m_networkErrorCallback;
    private WaitDialog? m_waitDialog;
    private CommonMessageDialog? m_messageDialog;
    private long m_baseItemId;
    private float m_closeDelayTimer;

    protected ForgeResultController(Node root, string sign) : base(root.Dialog(sign, ButtonKind.Reward))
    {
        m_icon = new(Window.Body.Row("Picture").Holding(Pivot.Centre), Sizes.Slot);
        Window.Footer.Button("Dismiss", Texts.MES_INDEX_COMMON_CLOSE_STR, ButtonKind.Yes).Cancels().OnClick.Add(OnClicked);
        root.Child("Window")!.Add(new Listener { OnClick = OnClicked });
    }

    public enum State
    {
        None, Request, ViewResult, End, ErrorEnd
    }

    protected State m_state { get; private set; }

    protected EquipThumbnail m_icon { get; }

    /// <summary>As the server has it now; null when it has left the bag.</summary>
    protected ItemDataSet? BaseItem => Game.findLinkItemDataSet(m_baseItemId);

    public void SetResultEndCallback(Action callback) => m_resultEndCallback = callback;

    public void SetNetworkErrorCallback(Action callback) => m_networkErrorCallback = callback;

    /// <summary>Each frame, by the window: this one stands still while it is hidden.</summary>
    public void Proceed()
    {
        if (m_state == State.ViewResult && Node.Active)
        {
            m_closeDelayTimer += FrameTime.RealDelta;
            if (BaseItem is { } item)
            {
                Refresh(item);
            }
        }
    }

    public void OnClicked()
    {
        if (m_closeDelayTimer > m_closeDelayTime)
        {
            End();
        }
    }

    public void NetworkError() => NetworkError(Texts.MES_INDEX_SP_02715);

    public void NetworkError(string msg)
    {
        m_state = State.ErrorEnd;
        _answer.End();
        ReleaseDialogs();
        Say(msg, () => m_networkErrorCallback?.Invoke());
    }

    public void ReleaseDialogs()
    {
        ZQUITools.DestroyGameObject(m_waitDialog);
        ZQUITools.DestroyGameObject(m_messageDialog);
        (m_waitDialog, m_messageDialog) = (null, null);
    }

    /// <summary>Its dialogs hang elsewhere, and must not outlive it.</summary>
    protected override void Release()
    {
        _answer.End();
        ReleaseDialogs();
        base.Release();
    }

    protected void Wait(ItemDataSet baseItem)
    {
        m_baseItemId = baseItem.lItemId;
        m_state = State.Request;
        _answer.Begin(late: NetworkError);
        m_waitDialog = WaitDialog.CreateWindow();
        m_waitDialog.SetMessage(Texts.MES_INDEX_SP_30506);
        Node.Active = false;
    }

    /// <summary>Takes the code of an answer. What is no result is dealt with here.</summary>
    /// <param name="showsFailure">A failure is a result of its own.</param>
    /// <returns>The item, when there is a result to show.</returns>
    protected ItemDataSet? Take(int code, bool showsFailure = false)
    {
        if (m_state != State.Request)
        {
            return null;
        }

        if (BaseItem is not { } item)
        {
            NetworkError();
            return null;
        }

        if (code == COMMAND_RESULT_PROCESSING)
        {
            _answer.Extend();
            return null;
        }

        _answer.End();
        ReleaseDialogs();
        m_state = State.ViewResult;
        if (code == COMMAND_RESULT_OK || code == COMMAND_RESULT_FAILED && showsFailure)
        {
            m_icon.setIcon(item, isDressUp: false, thumbnailDownload: false);
            Node.Active = true;
            return item;
        }

        if (code == COMMAND_RESULT_FAILED)
        {
            Say(Texts.FORGE_FAILED, End);
            return null;
        }

        Log.Warning($"result={code}{(code == COMMAND_RESULT_WORLD_BUSY ? " (the world is busy)" : "")}");
        NetworkError($"{Texts.MES_INDEX_SP_02715}({code})");
        return null;
    }

    /// <summary>The list of items may come after the answer: shows the item as it is now.</summary>
    protected virtual void Refresh(ItemDataSet item)
    {
    }

    private void End()
    {
        m_state = State.End;
        Scene.Destroy(Node);
        m_resultEndCallback?.Invoke();
    }

    private void Say(string message, Action onFinish)
    {
        m_messageDialog = CommonMessageDialog.CreateWindow(Sizes.WindowDepth);
        m_messageDialog.enableScreenMask = true;
        m_messageDialog.AddMaskClickedAction(m_messageDialog.Close);
        m_messageDialog.AddFinishAction(onFinish);
        m_messageDialog.SetMessage(message);
    }
}
