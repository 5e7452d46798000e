namespace wrap;

/// <summary>What the program around the game can do for it. Null means that it cannot.</summary>
/// <remarks>This one can do nothing. <see cref="JavaNativeInterface"/> is the only caller.</remarks>
public class HostApp
{
    // The device.
    public virtual int? getLanguage() => null;

    public virtual string? getNativeLanguage() => null;

    public virtual string? getNativeCountry() => null;

    public virtual string? getAndroidId() => null;

    public virtual bool? isConnected() => null;

    public virtual bool? setClipboard(string text) => null;

    /// <summary>Bytes.</summary>
    public virtual long? totalMemory() => null;

    public virtual long? freeMemory() => null;

    // How the game was started.
    public virtual string? getConnectId() => null;

    public virtual string? getConnectPw() => null;

    public virtual string? getConnectAppId() => null;

    public virtual string? getEventPageUrl() => null;

    public virtual int? getConnectionEnvironmentID() => null;

    public virtual string? getAppVersion() => null;

    public virtual string? getUserAgent() => null;

    public virtual int? getAppStartMode() => null;

    public virtual bool? getDebugLogFlag() => null;

    public virtual string? getAppBootParam() => null;

    // Accounts.
    public virtual string? getGoogleAuthToken() => null;

    public virtual bool? isFinishedLoginDataSettings() => null;

    public virtual bool? isFinishedNativeLoginPhase() => null;

    public virtual string? getAppDriverSiteKey() => null;

    public virtual int? getAppDriverSiteId() => null;

    public virtual string? getTermUUID() => null;

    public virtual bool? saveTermUUID(string id) => null;

    public virtual bool? saveMigrationId(string id) => null;

    public virtual bool? saveSmartphoneMigrationId(string id) => null;

    public virtual bool? checkMigration(string connectAppId) => null;

    public virtual bool? saveTransferAccountData(string connectId, string connectPw) => null;

    // Pages.
    public virtual bool? onBrowser(int index, int characterId, int maxCharacterLevel) => null;

    public virtual bool? startBrowserURL(string url, int jumpId, int maxCharacterLevel) => null;

    public virtual bool? openInfomationDialog(int type) => null;

    /// <summary>A page above the game.</summary>
    public virtual bool? startPopup(string url, string appVer, bool hitClose) => null;

    /// <returns>0 none, 1 and 2 showing, 3 closed, 4 a link was chosen, -1 failed.</returns>
    public virtual int? getStatusPopup() => null;

    public virtual string? getPopUpUrl() => null;

    public virtual bool? closeWebDialog() => null;

    public virtual bool? startMail(string title, string body) => null;

    public virtual bool? contact(string url) => null;

    public virtual bool? startActivityAppli() => null;

    public virtual bool? sendStartedAppLog(int kind, string appId, string uid) => null;

    public virtual int? getStatusAppStartLog() => null;

    public virtual bool? ReleaseBrowser() => null;

    // Reminders and pictures.
    public virtual bool? setLocalNotify(string id, int category, int seconds, string text) => null;

    /// <param name="id">"-1" for all.</param>
    public virtual bool? clearLocalNotify(string id) => null;

    /// <param name="importance">4 is high.</param>
    public virtual bool? registerNotificationChannel(string id, string name, int importance, string description) => null;

    /// <returns>The id under which it can be called off.</returns>
    public virtual int? sendNotification(string channelId, string title, string text, long seconds) => null;

    /// <returns>1: still to come. 2: the player can see it. Else there is none.</returns>
    public virtual int? getNotificationStatus(int id) => null;

    public virtual bool? cancelNotification(int id) => null;

    /// <summary>The reminders of the server stay.</summary>
    public virtual bool? cancelAllNotifications() => null;

    /// <param name="fileName">Raw pixels, four bytes each, the bottom row first.</param>
    public virtual bool? savePicture(string fileName, int width, int height) => null;
}
