namespace yxMobile;

/// <summary>What the player answered to a dialog, and who waits for it.</summary>
public sealed partial class ZQDialogResult : Behaviour
{
    /// <summary>The caller's; the dialog never looks at it.</summary>
    public object? m_userData;

    /// <summary>The dialog goes when it closes. False for one that its owner shows again.</summary>
    public bool m_isClosedToDestroy = true;

    public bool m_isOpen = true;
    public ResultCode m_result;

    /// <summary>After <see cref="onFinished"/>.</summary>
    public FinshedCallback? onFinishedCallback;

    /// <summary>Runs when the dialog has finished.</summary>
    public delegate void FinshedCallback(ResultCode result);

    /// <summary>Run when the dialog closes, each time.</summary>
    public Callbacks onFinished { get; } = new();

    public object? UserData => m_userData;

    public bool IsClosedToDestroy
    {
        get => m_isClosedToDestroy;
        set => m_isClosedToDestroy = value;
    }

    public ResultCode Result
    {
        get => m_result;
        set => m_result = value;
    }

    public void SetUserData(object? userData) => m_userData = userData;

    /// <param name="tmp">The button that was pressed.</param>
    public void OnClickYes(Node? tmp) => Answer(ResultCode.Yes, tmp);

    [Spare]
    public void OnClickNo(Node? tmp) => Answer(ResultCode.No, tmp);

    [Spare]
    public void OnClickOk(Node? tmp) => Answer(ResultCode.Ok, tmp);

    public void OnClickCancel(Node? tmp = null) => Finish(ResultCode.Cancel);

    public void OnClickClose(Node? tmp = null) => Finish(ResultCode.Cancel);

    public void CloseDialog() => OnClickClose();

    private void Answer(ResultCode result, Node? button)
    {
        m_selectedIndex = FindButtonIndex(button);
        Finish(result);
    }

    private void Finish(ResultCode result)
    {
        (m_isOpen, m_result) = (false, result);
        onFinished.Run();
        onFinishedCallback?.Invoke(m_result);
        if (m_isClosedToDestroy)
        {
            Scene.Destroy(Node);
        }
    }

    public enum ResultCode
    {
        Cancel, Yes, No, Ok
    }
}
