namespace wrap;

/// <summary>A local date and time in six numbers.</summary>
[Spare]
public sealed class systemTime(DateTime time)
{
    public int Year = time.Year;
    public int Month = time.Month;
    public int Day = time.Day;
    public int Hour = time.Hour;
    public int Minute = time.Minute;
    public int Second = time.Second;
}
