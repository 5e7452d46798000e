/*
 * Passes questions about login, migration, boot data and the start log to Host through Ask, which
 * turns a null or an exception into a plain fallback. Apart from the start log pair and the
 * constant answers near the end, each method tests IsDevelopment first and then answers without
 * reaching the host. sendStartedAppLog only hands the log over; its outcome is read afterwards
 * from getStatusAppStartLog. DesktopHost overrides only getAppVersion of the questions asked here,
 * so with it the others end in their fallbacks.
 */
using System.Globalization;

namespace wrap;

/// <summary>How the game was started, and for whom.</summary>
public static partial class JavaNativeInterface
{
    [Spare]
    public static string getLoginId() => IsDevelopment ? "" : Ask(static h => h.getConnectId());

    [Spare]
    public static string getLoginPassword() => IsDevelopment ? "" : Ask(static h => h.getConnectPw());

    [Spare]
    public static string getConnectAppId() => IsDevelopment ? "" : Ask(static h => h.getConnectAppId());

    [Spare]
    public static string getEventUrl() => IsDevelopment ? "" : Ask(static h => h.getEventPageUrl());

    /// <summary>
    /// The number is the host's own and is not AppInfo.buildSetting, which only decides here
    /// whether the host is asked; -1 means no answer.
    /// </summary>
    [Spare]
    public static int getBuildSetting() => IsDevelopment ? -1 : Ask(static h => h.getConnectionEnvironmentID(), -1);

    [Spare]
    public static string getAppVersion() => IsDevelopment ? "" : Ask(static h => h.getAppVersion());

    [Spare]
    public static string getUserAgent() => IsDevelopment ? "" : Ask(static h => h.getUserAgent());

    /// <returns>The kind of reminder that started the game.</returns>
    [Spare]
    public static int getAwakeCategoryId() => IsDevelopment ? 0 : Ask(static h => h.getAppStartMode(), 0);

    [Spare]
    public static bool getDebugLogFlag() => !IsDevelopment && Ask(static h => h.getDebugLogFlag(), false);

    [Spare]
    public static string getAppBootParam() => IsDevelopment ? "" : Ask(static h => h.getAppBootParam());

    [Spare]
    public static string getGoogleAuthToken() => IsDevelopment ? "" : Ask(static h => h.getGoogleAuthToken());

    /// <returns>1 or 0; -1 when the host does not tell.</returns>
    [Spare]
    public static int getLoginPossible() => IsDevelopment ? -1 : Ask(static h => OneOrZero(h.isFinishedLoginDataSettings()), -1);

    /// <returns>1 or 0; -1 when the host does not tell.</returns>
    [Spare]
    public static int isFinishedNativeLoginPhase() => IsDevelopment ? -1 : Ask(static h => OneOrZero(h.isFinishedNativeLoginPhase()), -1);

    [Spare]
    public static string getAppDriverSiteKey() => IsDevelopment ? "" : Ask(static h => h.getAppDriverSiteKey());

    [Spare]
    public static int getAppDriverSiteId() => IsDevelopment ? -1 : Ask(static h => h.getAppDriverSiteId(), -1);

    [Spare]
    public static string getTermUUID() => IsDevelopment ? "" : Ask(static h => h.getTermUUID());

    /// <summary>
    /// HostApp has no question for removal, so an empty id is saved over the old one. False also
    /// covers a host that cannot save.
    /// </summary>
    public static bool DeleteTermUUID() => !IsDevelopment && Ask(static h => h.saveTermUUID(""), false);

    [Spare]
    public static bool setMigrationId(string migrationId) => !IsDevelopment && Ask(h => h.saveMigrationId(migrationId), false);

    [Spare]
    public static bool setSmartphoneMigrationId(string migrationId) => !IsDevelopment && Ask(h => h.saveSmartphoneMigrationId(migrationId), false);

    [Spare]
    public static bool checkMigration(string connectAppId) => !IsDevelopment && Ask(h => h.checkMigration(connectAppId), false);

    /// <summary>
    /// A development build reports success here, while the migration setters above report false
    /// there.
    /// </summary>
    [Spare]
    public static bool saveTransferAccountData(string connectId, string connectPw) =>
        IsDevelopment || Ask(h => h.saveTransferAccountData(connectId, connectPw), false);

    /// <returns>Always false: the answer comes later, from <see cref="getStatusAppStartLog"/>.</returns>
    [Spare]
    public static bool sendStartedAppLog(string uid)
    {
        int kind = AppInfo.buildSetting == AppInfo.BUILD_TYPE.BUILD_CONNECT_REAL ? 0 : 2;
        // The answer is dropped, and Ask swallows an exception, so a failed call looks the same to
        // the caller as a good one. The invariant culture keeps the id's digits free of the
        // player's locale.
        Ask(h => h.sendStartedAppLog(kind, AppInfo.appId.ToString(CultureInfo.InvariantCulture), uid), false);
        return false;
    }

    [Spare]
    public static int getStatusAppStartLog() => Ask(static h => h.getStatusAppStartLog(), -1);

    // These reach no host any more.
    public static string getConnectId() => "";

    public static bool setAppInfoCookie(string connectSessionId) => false;

    public static string getMigrationId() => "";

    public static string getSmartphoneMigrationId() => "";

    /// <summary>
    /// Null has to stay null, so that Ask puts -1 in its place: true gives 1, false gives 0, and no
    /// answer gives -1. Were null turned into 0 here, "not finished" and "not told" would look
    /// alike.
    /// </summary>
    private static int? OneOrZero(bool? answer) => answer is { } yes ? yes ? 1 : 0 : null;
}
