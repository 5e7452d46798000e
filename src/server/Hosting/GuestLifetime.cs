using Microsoft.Extensions.Hosting;

namespace Server;

/// <summary>The program around the world decides when it ends: by default the web host would take the signals that end a program.</summary>
internal sealed class GuestLifetime : IHostLifetime
{
    public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

    public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
}
