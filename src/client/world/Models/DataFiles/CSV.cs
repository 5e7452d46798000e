namespace zq3d;

/// <summary>One table of a data file. A row or column that it does not have is an error of the caller.</summary>
public sealed class CSV
{
    private int m_name;

    /// <summary>Value codes by row; null for an empty row.</summary>
    private ushort[]?[] m_values = [];

    private SharedData m_sd = new();

    /// <param name="offset">Of the table's entry in the directory.</param>
    /// <exception cref="ArgumentOutOfRangeException">The table runs past the end of the bytes.</exception>
    public bool create(byte[] bytes, int offset, SharedData sd)
    {
        m_sd = sd;
        m_name = IBN.Word(bytes, offset);
        int at = IBN.Word(bytes, offset + 2);
        m_values = new ushort[IBN.Word(bytes, offset + 4)][];
        for (int row = 0; row < m_values.Length; row++)
        {
            int cells = IBN.Word(bytes, at);
            m_values[row] = IBN.Table(bytes, at + 2, cells, 2, IBN.Word);
            at += 2 + cells * 2;
        }
        return true;
    }

    [Spare]
    public string? getName() => m_sd.TextAt(m_name);

    /// <returns>How many columns the row has.</returns>
    [Spare]
    public int getColmunCount(int row) => m_values[row]?.Length ?? 0;

    [Spare]
    public int getInt(int row, int column, int def) => m_sd.getInt(Cell(row, column), def);

    [Spare]
    public float getFloat(int row, int column, int def) => m_sd.getFloat(Cell(row, column), def);

    [Spare]
    public string? getRefText(int row, int column, string? def) => m_sd.getRefText(Cell(row, column), def);

    [Spare]
    public string? getText(int row, int column, string? def) => getRefText(row, column, def);

    private int Cell(int row, int column) => (m_values[row] ?? [])[column];
}
