namespace yxMobile;

/// <summary>Numbers in the client's tables: decimal, or hexadecimal after "0x".</summary>
public static class TableNumber
{
    public static bool TryParse(string text, out int value)
    {
        try
        {
            value = Utilzq3d.parseInt(text);
            return true;
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            value = 0;
            return false;
        }
    }
}
