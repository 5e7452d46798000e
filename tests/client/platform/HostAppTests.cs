/*
 * Checks what the game gets from the app around it through JavaNativeInterface, and the reminders
 * and pictures that go with it. A plain HostApp answers nothing, Broken throws from the calls it
 * overrides, and Popups answers and notes what it was asked. The host, the build setting and the
 * list of reminders are static, so Dispose puts them back or empties them.
 */
using wrap;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class HostAppTests : IDisposable
{
    private readonly HostApp _before = JavaNativeInterface.Host;
    private readonly AppInfo.BUILD_TYPE _build = AppInfo.buildSetting;

    /// <summary>
    /// The host is asked only in a build such as this one; under BUILD_KILN_DEV the calls would
    /// never reach it.
    /// </summary>
    public HostAppTests() => AppInfo.buildSetting = AppInfo.BUILD_TYPE.BUILD_CONNECT_DEV;

    public void Dispose()
    {
        (JavaNativeInterface.Host, AppInfo.buildSetting) = (_before, _build);
        LocalNotify.setLocalNotifyData([]);
    }

    [Fact]
    public void A_host_that_can_do_nothing_or_fails_has_plain_answers()
    {
        // An exception in the host must not reach the caller: it gives the same plain answers as a
        // host without any.
        foreach (HostApp host in new HostApp[] { new(), new Broken() })
        {
            JavaNativeInterface.Host = host;
            Assert.Equal((-1, "", false),
                (JavaNativeInterface.getLoginPossible(), JavaNativeInterface.getAndroidId(), JavaNativeInterface.startBrowserURL("http://a", 1, 2)));
            // Memory is the exception: a host without an answer gives the fixed number, one that
            // throws gives 0.
            Assert.Equal(host is Broken ? 0 : 12582912, JavaNativeInterface.getTotalMemorySize());
            Assert.False(JavaNativeInterface.startPopup("http://a", "1"));
            // startPopup failed just before, so there is no popup whose state could be asked.
            Assert.Equal(0, JavaNativeInterface.getStatusPopup());
        }
    }

    [Fact]
    public void A_development_build_asks_nobody()
    {
        JavaNativeInterface.Host = new Broken();
        AppInfo.buildSetting = AppInfo.BUILD_TYPE.BUILD_KILN_DEV;
        // Broken throws from this very call, so true shows that the host was left out. In the
        // connect build the same call gave false.
        Assert.True(JavaNativeInterface.startBrowserURL("http://a", 1, 2));
        Assert.False(JavaNativeInterface.setMigrationId("1"));
    }

    [Fact]
    public void A_popup_is_asked_only_while_it_is_there()
    {
        var host = new Popups();
        JavaNativeInterface.Host = host;
        Assert.Equal(0, JavaNativeInterface.getStatusPopup());
        Assert.True(JavaNativeInterface.startPopup("http://a", "1"));
        Assert.Equal(4, JavaNativeInterface.getStatusPopup());
        JavaNativeInterface.initStatusPopup();
        // Of the three questions only the one between startPopup and initStatusPopup reached the
        // host.
        Assert.Equal((0, 1), (JavaNativeInterface.getStatusPopup(), host.Asked));
    }

    [Fact]
    public void Reminders_lose_the_time_that_has_passed()
    {
        using var clock = new ClockAt(DateTimeOffset.UnixEpoch.AddDays(9));
        var host = new Popups();
        JavaNativeInterface.Host = host;
        // The seconds count from this moment, so the clock must be fixed before.
        LocalNotify.setLocalNotifyData([Entry("1", "3600"), Entry("2", "600"), Entry("3", "601"), Entry("x", "9999"), Entry("4", "9999")]);
        clock.Pass(600);
        // After 600 seconds, 3600 has become 3000 and 601 has become 1, while 600 has nothing left
        // and is dropped. The id "x" is no number and ends the list, so "4" behind it is not set
        // either.
        Assert.Equal(2, LocalNotify.setLocalNotifyAll());
        LocalNotify.clearAll();
        // Clearing takes back just the reminders that were really set.
        Assert.Equal(["1 in 3000", "3 in 1", "not 1", "not 3"], host.Reminders);

        static Dictionary<string, string> Entry(string id, string seconds) => new() { ["id"] = id, ["category"] = "0", ["sec"] = seconds, ["text"] = "text" };
    }

    [Fact]
    public void A_picture_is_stored_only_when_all_its_pixels_are_there()
    {
        string file = Path.GetTempFileName();
        // Four pixels of four bytes need 16, so this file is one byte short. The second call names
        // a file that does not exist.
        File.WriteAllBytes(file, new byte[15]);
        Assert.False(wrap.ScreenShot.savePicture(file, 2, 2));
        Assert.False(wrap.ScreenShot.savePicture(file + "x", 2, 2));
        File.Delete(file);
    }

    /// <summary>
    /// Throws only from the calls overridden here; the others behave as in a plain host.
    /// </summary>
    private sealed class Broken : HostApp
    {
        public override string getAndroidId() => throw new InvalidOperationException();

        public override bool? isFinishedLoginDataSettings() => throw new InvalidOperationException();

        public override bool? startBrowserURL(string url, int jumpId, int maxCharacterLevel) => throw new InvalidOperationException();

        public override bool? startPopup(string url, string appVer, bool hitClose) => throw new InvalidOperationException();

        public override long? totalMemory() => throw new InvalidOperationException();
    }

    private sealed class Popups : HostApp
    {
        /// <summary>
        /// Counts the questions that really reach the host, which the returned state alone would
        /// not show.
        /// </summary>
        public int Asked;
        public readonly List<string> Reminders = [];

        public override bool? startPopup(string url, string appVer, bool hitClose) => true;

        public override int? getStatusPopup()
        {
            Asked++;
            return 4;
        }

        public override bool? setLocalNotify(string id, int category, int seconds, string text)
        {
            Reminders.Add($"{id} in {seconds}");
            return true;
        }

        public override bool? clearLocalNotify(string id)
        {
            Reminders.Add($"not {id}");
            return true;
        }
    }
}
