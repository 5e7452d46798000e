namespace tbx;

/// <summary>For transports, web requests and ads.</summary>
public sealed class TbxMainThreadDispatcher : MainThreadDispatcher<TbxMainThreadDispatcher>
{
    protected override string NodeName => "TbxMainThreadDispacher";
}
