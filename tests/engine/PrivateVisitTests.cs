/*
 * Checks that PrivateVisit.Open gives the browser the address itself, or on Linux a local one that
 * leads to it once. The test plays the browser and follows the steps by hand.
 */
using Engine;
using Xunit;

namespace EngineTests;

public sealed class PrivateVisitTests
{
    [Fact]
    public async Task An_address_with_a_secret_is_told_once_and_stands_nowhere()
    {
        const string Secret = "http://portal.example/?token=1";
        string shown = "";
        // The callback takes the place of the browser, and its true says that it was opened.
        Assert.True(PrivateVisit.Open(Secret, url => (shown = url).Length > 0));
        if (!OperatingSystem.IsLinux())
        {
            Assert.Equal(Secret, shown);
            return;
        }
        Assert.DoesNotContain("token", shown);
        using var idle = new System.Net.Sockets.TcpClient(); // browsers open connections before they need them
        await idle.ConnectAsync("127.0.0.1", new Uri(shown).Port, TestContext.Current.CancellationToken);
        // Redirects are not followed, so the secret address can be read from the answer itself.
        using var browser = new HttpClient(new HttpClientHandler { AllowAutoRedirect = false });
        using HttpResponseMessage answer = await browser.GetAsync(shown, TestContext.Current.CancellationToken);
        Assert.Equal(Secret, answer.Headers.Location!.OriginalString);
        // The second visit must find nobody listening.
        await Assert.ThrowsAsync<HttpRequestException>(() => browser.GetAsync(shown, TestContext.Current.CancellationToken));
    }
}
