/*
 * Schedules a reminder when the game is paused and clears it on return. A pause goes through
 * RescheduleAppReboot, which gets the text in the chosen language from GetRebootMessage; a return
 * cancels all notifications of the game, not just the reminder. The texts come from a built-in
 * JSON asset that is read when first needed and then kept.
 */
using System.Text.Json;

namespace yxMobile;

/// <summary>Reminds players to come back when they have left the game in the background for a week.</summary>
public static class AppNotificationManager
{
    private const string LOCAL_MESSAGE_ID_REBOOT = "reboot", LOCAL_MESSAGE_DATA_PATH = "Notification/AppNotificationMessage";
    /// <summary>
    /// Seven days: 7 * 24 * 3600 = 604800.
    /// </summary>
    private const long LOCAL_MESSAGE_REBOOT_SECONDS_SPAN = 604800;

    private static bool ms_isInitialized;
    private static AppNotificationMessageData? ms_localMessageData;

    public static void Initialize() => ms_isInitialized = true;

    public static void OnNotificationApplicationPause(bool pause)
    {
        if (pause)
        {
            RescheduleAppReboot();
        }
        else
        {
            CancelNotificationAll();
        }
    }

    public static void RescheduleAppReboot()
    {
        // Nothing is scheduled when the language, the asset or the entry for the language is
        // missing. AddLocalSchedule replaces an earlier one of the same name, so repeated pauses
        // leave a single reminder.
        if (GetRebootMessage() is { Length: > 0 } message)
        {
            NotificationManager.AddLocalSchedule(LOCAL_MESSAGE_ID_REBOOT, message, LOCAL_MESSAGE_REBOOT_SECONDS_SPAN);
        }
    }

    /// <returns>Empty before the player has chosen a language.</returns>
    public static string GetRebootMessage()
    {
        LoadLocalMessageData();
        return GetLanguageIndex() is >= 0 and var language ? ms_localMessageData?.rebootMessages?.ElementAtOrDefault(language) ?? "" : "";
    }

    /// <returns>-1 before the player has chosen one.</returns>
    public static int GetLanguageIndex() => LocalizeSettings.GetSelectedLanguage() switch { "" => -1, "ja" => 1, "zh-tw" => 2, _ => 0 };

    [Spare]
    public static void CancelScheduleAppReboot()
    {
        if (ms_isInitialized)
        {
            NotificationManager.ClearLocalNotification(LOCAL_MESSAGE_ID_REBOOT);
        }
    }

    public static void CancelNotificationAll() => NotificationManager.ClearNotificationAll();

    /// <summary>
    /// A missing asset leaves the field null, so the next call looks for it again.
    /// </summary>
    private static void LoadLocalMessageData() =>
        ms_localMessageData ??= BuiltIn.Load<TextAsset>(LOCAL_MESSAGE_DATA_PATH)?.Text is { } text
            ? JsonSerializer.Deserialize<AppNotificationMessageData>(text)
            : null;
}
