namespace yxMobile;

/// <summary>Measures how long something takes, for the debug log.</summary>
public sealed partial class EzPerfTime
{
    public void start(string label) => NotBuilt.Yet();

    public void diff(string label) => NotBuilt.Yet();

    public void diffFromStart(string label) => NotBuilt.Yet();
}
