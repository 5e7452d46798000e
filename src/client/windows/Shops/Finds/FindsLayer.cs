namespace yxMobile;

/// <summary>What a <see cref="FindsView"/> is told about a request.</summary>
public static class FindsLayer
{
    public const int NET_RESULT_OK = 1, NET_RESULT_NG = 0, NET_RESULT_TIMEOUT = -1, NET_RESULT_NOT_ENOUGH_MONEY = -3, NET_RESULT_BUSY = -101;

    /// <summary>Of the server alone: the true answer comes later.</summary>
    internal const int Processing = 2;
}

/// <summary>The logic of a <see cref="FindsView"/>: it fetches the items when the window opens, and has one request under way at a time.</summary>
public abstract class FindsLayer<TView>(int type, string typeName, string path) : WindowLayer<TView>(type, typeName) where TView : FindsView
{
    private readonly AnswerWait _wait = new();

    public void cleanup() => closeLayer();

    protected sealed override TView Open(int param)
    {
        TView view = OpenTemplate(path);
        view.Init(() => Ask(SendPurchase), closeLayer);
        if (!Ask(SendRequest))
        {
            view.NetworkResult(FindsLayer.NET_RESULT_NG);
        }

        return view;
    }

    protected override void Closed() => _wait.End();

    /// <summary>Asks for the items.</summary>
    protected abstract bool SendRequest();

    protected abstract bool SendPurchase();

    /// <summary>What the server says. The player has read a notice in place of an answer that comes too late.</summary>
    protected void TakeResult(int result)
    {
        if (result == FindsLayer.Processing)
        {
            _wait.Extend();
        }
        else if (_wait.End())
        {
            View?.NetworkResult(result);
        }
    }

    private bool Ask(Func<bool> send) => _wait.Start(send, late: () => View?.NetworkResult(FindsLayer.NET_RESULT_TIMEOUT));
}
