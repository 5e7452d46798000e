/*
 * Checks how the game reads its packaged tables: build settings and version, locales, server
 * addresses and page addresses. OwnBuiltIn puts a test's own tables in place for the length of a
 * using block, and what was loaded remains afterwards. All results are static and shared by the
 * whole run, so the constructor clears the ids and Dispose restores the rest and loads the real
 * tables again. Within a test, later steps build on what earlier loads left behind.
 */
using util;
using Xunit;
using yxMobile;
using zq3d;

namespace ClientTests;

public sealed class ConfigurationTests : IDisposable
{
    private readonly (int App, int Site, AppInfo.BUILD_TYPE Build, string Version) _before = (AppInfo.appId, AppInfo.siteId,
        AppInfo.buildSetting, AppInfo.appVersion);
    private readonly (int Level, int Wanted) _log = (Utilzq3d.logLevel, ISetting.LOGLEVEL);
    private readonly (string Full, string Shown) _locale = (BootOption.m_orgLocale, BootOption.m_locale);
    private readonly ORV_url.ACCESS_TYPE _access = ORV_url.getCurrentAccessType();

    /// <summary>
    /// With both ids at 0, a test can tell which of them its own rows have set.
    /// </summary>
    public ConfigurationTests() => AppInfo.appId = AppInfo.siteId = 0; // a game that ran before has read its own

    public void Dispose()
    {
        (AppInfo.appId, AppInfo.siteId, AppInfo.buildSetting, AppInfo.appVersion) = _before;
        (Utilzq3d.logLevel, ISetting.LOGLEVEL) = _log;
        Util.DEBUG_MENU = false;
        (BootOption.m_orgLocale, BootOption.m_locale) = _locale;
        // The order counts: first the server and the kind of access are put back, then the tables
        // are loaded with them.
        ORV_url.LocalServer = "";
        ORV_url.setCurrentAccessType(_access);
        ORV_url.loadAccessUrl(_access, true);
        ORV_url.loadUrlList();
    }

    [Fact]
    public void Settings_are_taken_row_by_row_until_one_is_wrong()
    {
        // Only rows whose first field is exactly "*" count, so the comment, the empty line and the
        // site id behind a space are passed over. Of two rows for one setting the later wins,
        // hence app id 8, and an unknown name is no error.
        using (new OwnBuiltIn(("Config/config.csv",
            "BUILD_SETTING,a comment\n*,BUILD_SETTING,CONNECT_REAL\n\n*,CONNECT_APP_ID_ANDROID,7\n*,CONNECT_APP_ID_ANDROID,8\n" +
            "*,LOGLEVEL,LOG_ALL\n*,DEBUG_MENU,on\n *,CONNECT_SITE_ID_ANDROID,5\n*,UNKNOWN,x\n"), ("AppVer/ver_info.csv", "1.2.0345\n")))
        {
            Assert.True(AppInfo.bootAppConfig());
        }
        Assert.Equal((AppInfo.BUILD_TYPE.BUILD_CONNECT_REAL, 8, 0, false), (AppInfo.buildSetting, AppInfo.appId, AppInfo.siteId, Util.DEBUG_MENU));
        // The version is split at its last dot, and only that dot is escaped.
        Assert.Equal(("1.2", "0345", "1.2%2e0345"), (AppInfo.appVersionMajor, AppInfo.appVersionMinor, AppInfo.appVersionEscape));
        Assert.Equal(Utilzq3d.LOG_ALL, Utilzq3d.logLevel);
        using (new OwnBuiltIn(("Config/config.csv", "*,BUILD_SETTING,CONNECT_NOP\n*,CONNECT_APP_ID_ANDROID,many\n*,CONNECT_SITE_ID_ANDROID,5\n")))
        {
            Assert.False(AppInfo.bootAppConfig());
        }
        // Reading stopped before the site id, which is still 0. The app id 8 is left from the
        // first table, as a failed load does not clear it.
        Assert.Equal((AppInfo.BUILD_TYPE.BUILD_KILN_DEV, 8, 0), (AppInfo.buildSetting, AppInfo.appId, AppInfo.siteId));
        using (new OwnBuiltIn(("Config/config.csv", "*,BUILD_SETTING,CONNECT_DEV\n*,DEBUG_MENU\n")))
        {
            Assert.False(AppInfo.bootAppConfig());
        }
        // The first row was good, but a load that fails later on still leaves BUILD_KILN_DEV.
        Assert.Equal(AppInfo.BUILD_TYPE.BUILD_KILN_DEV, AppInfo.buildSetting);
    }

    /// <summary>
    /// The result is in lower case with a hyphen. A script in the locale settles it and the country
    /// "x" is ignored; otherwise the country decides. Japanese is kept in the full form, but its
    /// shown form is empty.
    /// </summary>
    [Theory]
    [InlineData("zh_Hant", "x", "zh-tw", "zh-tw")]
    [InlineData("zh", "TW", "zh-tw", "zh-tw")]
    [InlineData("zh", "cn", "zh-cn", "zh-cn")]
    [InlineData("JA", "", "ja", "")]
    public void Locales_are_written_in_one_way(string locale, string country, string full, string shown)
    {
        BootOption.setLocale(locale, country);
        Assert.Equal((full, shown), (BootOption.getOrgLocale(), BootOption.m_locale));
    }

    [Fact]
    public void Addresses_are_filled_from_their_own_table()
    {
        AppInfo.appId = 42;
        ORV_url.setCurrentAccessType(ORV_url.ACCESS_TYPE.CONNECT_DEV);
        // The list names one table for each kind of access. Neither the unknown file of KILN_DEV
        // nor the rows "3" and "GAME", a number for a name and a missing value, make the load
        // fail.
        using (new OwnBuiltIn(("AccessUrl/access_csv_list.csv", "*,CONNECT_DEV,dev.csv\n*,NONE,x.csv\n*,KILN_DEV,missing.csv\n"),
            ("AccessUrl/dev.csv", "*,R_CENTRAL_API_HOST,http://127.0.0.1:1\n*,STARTING,[R_CENTRAL_API_HOST]/a?id=[appId]&l=[lang]&h=[R_NFT_API_HOST]\n*,3,x\n*,GAME\n*,OTHER_MYPAGE,a\n*,GAMESERVER_PLACE_TYPE,local\n")))
        {
            Assert.True(ORV_url.loadAccessUrl(ORV_url.ACCESS_TYPE.CONNECT_DEV, true));
        }
        // Placeholders are filled from other rows, the app id and the language. R_NFT_API_HOST has
        // no row, so its placeholder stays as written.
        Assert.Equal("http://127.0.0.1:1/a?id=42&l=en&h=[R_NFT_API_HOST]", ORV_url.getAccessWithLanguage(ORV_url.ACCESS_INDEX.STARTING, "en"));
        Assert.Equal("", ORV_url.getAccess(ORV_url.ACCESS_INDEX.R_REGION_SITE_HOST));
        Assert.Equal("http://127.0.0.1:1/42", ORV_url.replaceUrlHostAndLanguage("[R_CENTRAL_API_HOST]/[appId]", "ja"));
        Assert.True(ORV_url.replaceAccess("OTHER_MYPAGE", "b"));
        // True means that something changed: the same value a second time gives false, and so does
        // a number in place of a name.
        Assert.False(ORV_url.replaceAccess("OTHER_MYPAGE", "b"));
        Assert.False(ORV_url.replaceAccess("16", "c"));
        Assert.False(ORV_url.replaceAccess("R_CENTRAL_API_HOST", "https://portal")); // the game server is here
        // Without force the loaded table is kept, and with it the replaced "b"; the test's own
        // tables are already gone by now.
        Assert.True(ORV_url.loadAccessUrl(ORV_url.ACCESS_TYPE.CONNECT_DEV, false));
        Assert.Equal("b", ORV_url.getAccess(ORV_url.ACCESS_INDEX.OTHER_MYPAGE));
        ORV_url.setCurrentAccessType(ORV_url.ACCESS_TYPE.KILN_DEV);
        // The table of this kind was missing, so its addresses are empty. A missing list, by
        // contrast, throws below.
        Assert.Equal("", ORV_url.getAccess(ORV_url.ACCESS_INDEX.STARTING));
        using (new OwnBuiltIn())
        {
            Assert.Throws<InvalidDataException>(() => ORV_url.loadAccessUrl(ORV_url.ACCESS_TYPE.CONNECT_DEV, true));
        }
    }

    [Fact]
    public void Pages_are_found_by_their_names_and_wrong_rows_are_told()
    {
        // The address is the eighth field, behind five empty ones. The short row makes the load
        // return false, yet the good row before it is kept.
        using (new OwnBuiltIn(("ORV_url.csv", "*,MEMBER_REGIST_SITE_URL,,,,,,http://a\n*,SHORT,\n")))
        {
            Assert.False(ORV_url.loadUrlList());
        }
        Assert.Equal("http://a", ORV_url.getUrl(ORV_url.URL_INDEX_MEMBER_REGIST_SITE));
        Assert.Null(ORV_url.getUrl(-1));
        Assert.Null(ORV_url.getUrl(49));
    }

    [Fact]
    public void The_packaged_tables_are_good()
    {
        Assert.True(AppInfo.bootAppConfig());
        ORV_url.LocalServer = "127.0.0.1:4711";
        Assert.True(ORV_url.loadUrlList());
        Assert.StartsWith("http://127.0.0.1:4711/site/", ORV_url.getUrl(ORV_url.URL_INDEX_TOP_SITE));
        Assert.True(ORV_url.loadAccessUrl(ORV_url.ACCESS_TYPE.CONNECT_DEV, true));
        // One load served every kind of access, so switching between them needs no other.
        foreach (ORV_url.ACCESS_TYPE type in Enum.GetValues<ORV_url.ACCESS_TYPE>())
        {
            ORV_url.setCurrentAccessType(type);
            Assert.StartsWith("http://127.0.0.1:4711/", ORV_url.getAccess(ORV_url.ACCESS_INDEX.INITIAL_INFORMATION));
        }
        ORV_url.LocalServer = "127.0.0.1:4712"; // another copy of the game has taken the servers over
        // No table is loaded again here: setting LocalServer alone must be enough for both
        // lookups.
        Assert.StartsWith("http://127.0.0.1:4712/site/", ORV_url.getUrl(ORV_url.URL_INDEX_TOP_SITE));
        Assert.StartsWith("http://127.0.0.1:4712/", ORV_url.getAccess(ORV_url.ACCESS_INDEX.INITIAL_INFORMATION));
    }
}
