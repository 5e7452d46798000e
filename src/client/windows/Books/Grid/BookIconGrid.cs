namespace yxMobile;

/// <summary>Steps from icon to icon in a grid whose last row may be short. Every direction goes round.</summary>
public static class BookIconGrid
{
    public const int Columns = 4, Rows = 4;

    public static int Up(int index, int count)
    {
        if (index >= Columns)
        {
            return index - Columns;
        }
        int last = (count - 1) / Columns * Columns + index;
        return Math.Max(last < count ? last : last - Columns, 0);
    }

    public static int Down(int index, int count) => index + Columns < count ? index + Columns : index % Columns;

    public static int Left(int index, int count) => index % Columns > 0 ? index - 1 : Math.Min(index + Columns - 1, count - 1);

    public static int Right(int index, int count) => index % Columns < Columns - 1 && index + 1 < count ? index + 1 : index - index % Columns;
}
