namespace yxMobile;

/// <summary>The game servers and how full they are.</summary>
public sealed partial class ServerStateGetter
{
    public int parseDataWithEscpaed(string json) => NotBuilt.Yet<int>();
}
