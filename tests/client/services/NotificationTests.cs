/*
 * Checks that the game leaves at most one reminder with the system, and that it keeps track of its
 * id across restarts. Machine stands in for the host: it hands out ids, notes the seconds to wait
 * and lists what was cancelled. Start plays a restart by clearing the scene and initializing the
 * manager again, while the data folder and the machine stay as they were.
 */
using Engine;
using wrap;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>The reminder to come back, on a machine that notes what it is asked to show.</summary>
public sealed class NotificationTests : IDisposable
{
    private readonly OwnDataFolder _data = new();
    /// <summary>
    /// Read before the constructor body replaces the static host, so that Dispose can put it back.
    /// </summary>
    private readonly HostApp _before = JavaNativeInterface.Host;
    private readonly Machine _machine = new();

    public NotificationTests() => JavaNativeInterface.Host = _machine;

    public void Dispose()
    {
        JavaNativeInterface.Host = _before;
        Scene.Clear();
        _data.Dispose();
    }

    [Fact]
    public void There_is_one_reminder_at_most_also_after_a_restart()
    {
        Start();
        AppNotificationManager.RescheduleAppReboot();
        Assert.Empty(_machine.Shown); // in which language?
        LocalizeSettings.SetSelectedLanguage("ja");
        AppNotificationManager.RescheduleAppReboot();
        AppNotificationManager.RescheduleAppReboot();
        Road.Frames(1);
        // 604800 seconds are 7 days of 86400. The second call has replaced the reminder of the
        // first instead of adding one.
        Assert.Equal(604800, Assert.Single(_machine.Shown).Value);
        Start();
        AppNotificationManager.RescheduleAppReboot();
        // The machine still holds the reminder from before the restart, so a single entry means
        // that the manager still knew the old id and cancelled it.
        Assert.Single(_machine.Shown);
        AppNotificationManager.OnNotificationApplicationPause(pause: false);
        Assert.Empty(_machine.Shown);
    }

    /// <summary>Its id may belong to another program's by now.</summary>
    [Fact]
    public void One_that_is_gone_is_forgotten_and_a_damaged_file_too()
    {
        string file = Path.Combine(App.DataFolder, "NotificationManager");
        // Two keys but one value, so they do not pair up. Neither reading this nor clearing "a"
        // may throw or cancel the 7, as CalledOff has to be empty at the end.
        File.WriteAllText(file, """{"keys":["notification_id_a","notification_id_b"],"values":["7"]}""");
        Start();
        NotificationManager.ClearLocalNotification("a");
        NotificationManager.AddLocalSchedule("a", "text", 5);
        int id = Assert.Single(_machine.Shown).Key;
        // Takes the reminder away without telling the manager. Its status is now 0, so clearing
        // must drop the id from the file but not cancel it.
        _machine.Shown.Clear();
        NotificationManager.ClearLocalNotification("a");
        Road.Frames(1);
        Assert.Empty(_machine.CalledOff);
        Assert.DoesNotContain($"{id}", File.ReadAllText(file), StringComparison.Ordinal);
    }

    private static void Start()
    {
        Scene.Clear();
        NotificationManager.Initialize();
    }

    private sealed class Machine : HostApp
    {
        /// <summary>
        /// The first id is 101, which cannot be mistaken for the 7 in the damaged file.
        /// </summary>
        private int _last = 100;

        /// <summary>Seconds by id.</summary>
        public Dictionary<int, long> Shown { get; } = [];

        public List<int> CalledOff { get; } = [];

        public override int? sendNotification(string channelId, string title, string text, long seconds)
        {
            Shown[++_last] = seconds;
            return _last;
        }

        public override int? getNotificationStatus(int id) => Shown.ContainsKey(id) ? 1 : 0;

        /// <summary>
        /// Notes the id even if nothing is shown under it, so an unneeded call is visible to the
        /// test.
        /// </summary>
        public override bool? cancelNotification(int id)
        {
            CalledOff.Add(id);
            return Shown.Remove(id);
        }

        public override bool? cancelAllNotifications()
        {
            Shown.Clear();
            return true;
        }
    }
}
