using System.Globalization;

namespace wrap;

/// <summary>What a desktop can do. Popups above the game are not among it, and the browser opens only when the player asks.</summary>
public sealed class DesktopHost : HostApp
{
    /// <summary>What the server asks for, and what the game sends by itself.</summary>
    private readonly Reminders _reminders = new(), _notifications = new();

    public override int? getLanguage() => BootOption.GetSystemLocaleCode();

    public override string? getNativeLanguage() => Device.Language.Split('-')[0];

    [Spare]
    public override string? getNativeCountry() => Device.Language.Split('-') is [_, var country] ? country : null;

    public override bool? isConnected() => NetState.isReachable;

    [Spare]
    public override bool? setClipboard(string text)
    {
        Device.Clipboard = text;
        return true;
    }

    public override string? getAppVersion() => AppInfo.appVersion;

    /// <summary>The folders of the portal are for Japanese and English only, so the language stands beside them.</summary>
    public override bool? onBrowser(int index, int characterId, int maxCharacterLevel) =>
        OpenWebUtil.OpenNewTab(Util.addUrlParam(BrowserControllerSW.GetPageOf(index, characterId, ""), "lang=" + BootOption.getAppliLanguage()));

    public override bool? startBrowserURL(string url, int jumpId, int maxCharacterLevel) => OpenWebUtil.OpenNewTab(url);

    [Spare]
    public override bool? contact(string url) => OpenWebUtil.OpenNewTab(url);

    public override bool? setLocalNotify(string id, int category, int seconds, string text) => _reminders.Set(id, TimeSpan.FromSeconds(seconds), text);

    public override bool? clearLocalNotify(string id)
    {
        _reminders.Clear(id);
        return true;
    }

    /// <summary>Ids are stored beyond the end of the program, so none comes back soon.</summary>
    public override int? sendNotification(string channelId, string title, string text, long seconds)
    {
        int id = System.Random.Shared.Next();
        return _notifications.Set(Name(id), TimeSpan.FromSeconds(seconds), text, title) ? id : null;
    }

    /// <summary>A desktop does not tell whether one that was shown is still there.</summary>
    public override int? getNotificationStatus(int id) => _notifications.IsWaiting(Name(id)) ? 1 : 0;

    public override bool? cancelNotification(int id)
    {
        _notifications.Clear(Name(id));
        return true;
    }

    public override bool? cancelAllNotifications()
    {
        _notifications.Clear(Reminders.All);
        return true;
    }

    /// <summary>Into the player's own pictures. The file with the pixels goes.</summary>
    public override bool? savePicture(string fileName, int width, int height)
    {
        byte[] pixels = File.ReadAllBytes(fileName);
        File.Delete(fileName);
        if (width <= 0 || height <= 0 || pixels.Length != (long)width * height * 4)
        {
            return false;
        }
        string folder = Environment.GetFolderPath(Environment.SpecialFolder.MyPictures, Environment.SpecialFolderOption.Create);
        string name = JavaSystem.Source.GetLocalNow().ToString("'Screenshot' yyyy-MM-dd HH.mm.ss.fff", CultureInfo.InvariantCulture);
        PngFile.Write(Path.Combine(folder.Length > 0 ? folder : App.DataFolder, name + ".png"), width, height, pixels);
        return true;
    }

    private static string Name(int id) => id.ToString(CultureInfo.InvariantCulture);
}
