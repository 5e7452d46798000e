/*
 * Checks that the two readers of CsvLoad, readCsv and readCsvT, split the same table into the same
 * records. Each reader gets a CsvLoad of its own, because reading moves on through the table.
 */
using System.Text;
using Engine;
using util;
using Xunit;

namespace ClientTests;

public sealed class CsvLoadTests
{
    /// <summary>
    /// Only a quote at the start of a field opens a quoted one. Such a field loses its first and
    /// last character, whatever the last is, so "abc gives ab; then doubled quotes become one.
    /// </summary>
    [Theory]
    [InlineData("a,,b", "a||b")]
    [InlineData("a,", "a|")]
    [InlineData(",", "|")]
    [InlineData(" a , b", " a | b")]
    [InlineData("\"a,b\",c", "a,b|c")]
    [InlineData("\"a\"\"b\"", "a\"b")]
    [InlineData("a\"\"b\"c,d", "a\"\"b\"c|d")]
    [InlineData("\"a\"x,b", "a\"|b")]
    [InlineData("\"abc", "ab")]
    [InlineData("\"\",\"\"\"\"", "|\"")]
    public void Fields_follow_the_quotes(string line, string expected)
    {
        foreach (CsvLoad.CsvData? record in new[] { Read(line).readCsv(), Read(line).readCsvT() })
        {
            Assert.Equal(expected, string.Join('|', record!.m_datas!));
        }
    }

    [Fact]
    public void Each_kind_of_line_end_ends_a_line_also_after_kana()
    {
        // The pair \r\n ends one line, so the lone \r after it leaves an empty line.
        const string Table = "あ\nb\r\n\rc";
        string[] expected = ["あ", "b", "(empty)", "c"];
        CsvLoad bytes = Read(Table);
        CsvLoad text = Read(Table);
        Assert.Equal(expected, All(bytes.readCsv));
        Assert.Equal(expected, All(text.readCsvT));
        Assert.Null(new CsvLoad().readCsv());
    }

    private static CsvLoad Read(string table)
    {
        var csv = new CsvLoad();
        csv.Set(new TextAsset("table", Encoding.UTF8.GetBytes(table)));
        return csv;
    }

    /// <summary>
    /// A null record is the end of the table, while a record with null fields is an empty line.
    /// </summary>
    private static List<string> All(Func<CsvLoad.CsvData?> next)
    {
        List<string> all = [];
        while (next() is { } record)
        {
            all.Add(record.m_datas is { } fields ? string.Join('|', fields) : "(empty)");
        }
        return all;
    }
}
