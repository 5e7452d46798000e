namespace debugTools;

/// <summary>Measures spans of time for the debug menu. Times are seconds.</summary>
public sealed partial class Timer
{
    public static Timer Global { get; } = new();

    public void Start() => NotBuilt.Yet();

    public float Stop() => NotBuilt.Yet<float>();

    public void Start(string name) => NotBuilt.Yet();

    public float Stop(string name) => NotBuilt.Yet<float>();
}
