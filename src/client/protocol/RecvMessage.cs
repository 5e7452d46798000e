namespace yxMobile;

/// <summary>Takes received messages and hands them to those who asked for them.</summary>
public sealed partial class RecvMessage
{
    public void initialize(IRMQ rmq) => NotBuilt.Yet();

    /// <summary>The largest message, in bytes.</summary>
    public void setTempRecvDataSize(int size) => NotBuilt.Yet();

    /// <summary>Every frame, within its time budget.</summary>
    public void proceed() => NotBuilt.Yet();
}
