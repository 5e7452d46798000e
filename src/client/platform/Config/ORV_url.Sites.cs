/*
 * Loads the portal pages from a CSV file into a table and hands out their addresses by number.
 * loadUrlList must have run before getUrl can find anything, and LocalServer should be set before
 * that, because AtLocalServer applies it while loading. Later changes of LocalServer reach the
 * loaded rows through MoveSites.
 */
namespace yxMobile;

/// <summary>Older pages of the portal: shops, my page, diary, mail, boards.</summary>
public static partial class ORV_url
{
    private const string SiteFile = "ORV_url.csv";
    private const int SiteColumns = 8;
    private const int AddressColumn = 7;

    /// <summary>
    /// Null until a load finds a good row; afterwards a place is null when the file has no row for
    /// its name.
    /// </summary>
    private static UrlData?[]? ms_urlTable;

    /// <returns>False when the file is missing or a row of it is wrong. The good rows count all the same.</returns>
    public static bool loadUrlList()
    {
        var csv = new CsvLoad();
        if (!csv.load(SiteFile))
        {
            return false;
        }
        List<UrlData> rows = [];
        int errors = 0;
        while (csv.readCsv() is { } record)
        {
            /// <summary>
            /// Skips headings and notes, and also empty lines, whose m_datas is null; none of these
            /// count as errors.
            /// </summary>
            if (record.m_datas is not ["*", ..] fields)
            {
                continue;
            }
            /// <summary>
            /// The address is the eighth field, so a row of seven would fail at fields[7].
            /// </summary>
            if (fields.Length < SiteColumns)
            {
                errors++;
                continue;
            }
            rows.Add(new() { m_id = fields[1], m_connect = AtLocalServer(fields[AddressColumn]) });
        }
        // Without a good row the former table stays in use.
        if (rows.Count > 0)
        {
            ms_urlTable = new UrlData?[ms_urlIdList.Length];
            foreach (UrlData row in rows)
            {
                int index = Array.IndexOf(ms_urlIdList, row.m_id);
                if (index < 0)
                {
                    errors++;
                }
                else
                {
                    // When a name comes twice, the later row wins.
                    ms_urlTable[index] = row;
                }
            }
        }
        return errors == 0;
    }

    /// <returns>The page for this edition of the portal; null when there is none.</returns>
    public static string? getUrl(int urlIndex)
    {
        if (ms_urlTable is null || urlIndex < 0 || urlIndex >= ms_urlTable.Length || ms_urlTable[urlIndex] is not { } row)
        {
            return null;
        }
        // ZQ is also the answer for an unknown edition.
        return BootOption.isAppPlatformTypeCONNECT() ? row.m_connect
            : BootOption.isAppPlatformTypeTREL() ? row.m_trel
            : BootOption.isAppPlatformTypeKETO() ? row.m_kztb
            : row.m_zq;
    }

    [Spare]
    public static string? makeOtherMypageUrl(string encUid)
    {
        string? url = getUrl(URL_INDEX_MYPAGE_SITE_OTHER_BASE_URL);
        return url is null || encUid.Length == 0 ? url : Util.addUrlParam(url, "sid=" + encUid);
    }

    private static string AtLocalServer(string url) =>
        LocalServer.Length > 0 && Uri.TryCreate(url, UriKind.Absolute, out Uri? page) && page.Host == ThisMachine
            ? $"{page.Scheme}://{LocalServer}{page.PathAndQuery}{page.Fragment}" : url;

    private static void MoveSites(string from, string to)
    {
        foreach (UrlData? row in ms_urlTable ?? [])
        {
            row?.m_connect = row.m_connect.Replace($"//{from}/", $"//{to}/", StringComparison.Ordinal);
        }
    }

    /// <summary>A page, with its address in each edition of the portal.</summary>
    public sealed class UrlData
    {
        public string m_id = "";
        public string m_zq = "";
        public string m_kztb = "";
        public string m_trel = "";
        public string m_connect = "";
    }
}
