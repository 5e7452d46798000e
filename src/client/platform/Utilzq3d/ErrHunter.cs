namespace zq3d;

/// <summary>Takes the error lines of the transports.</summary>
public sealed class ErrHunter
{
    private static ErrHunter? s_instance;
    private readonly LogController _lines = new();

    private ErrHunter() { }

    public static ErrHunter getInstance() => s_instance ??= new();

    public void add(string message) => _lines.add(message);
}
