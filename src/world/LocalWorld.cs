using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Logging;

namespace World;

/// <summary>Stands in for all servers of the game, on this machine alone. Everything is in memory: the same start gives the same world.</summary>
public sealed class LocalWorld : IAsyncDisposable
{
    private readonly WebApplication _host;

    private LocalWorld(WebApplication host) => _host = host;

    public Accounts Accounts { get; } = new();

    /// <summary>Host and port, as "127.0.0.1:5080".</summary>
    public string Address { get; private set; } = "";

    /// <param name="port">0 for any that is free.</param>
    public static async Task<LocalWorld> Start(int port = 0)
    {
        WebApplicationBuilder builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        builder.WebHost.ConfigureKestrel(kestrel =>
        {
            kestrel.Listen(IPAddress.Loopback, port); // nobody else on the network can reach it
            kestrel.Limits.MaxRequestBodySize = 1 << 20;
            kestrel.AddServerHeader = false;
        });
        WebApplication host = builder.Build();
        var world = new LocalWorld(host);
        host.UseWebSockets();
        WebRequests.Map(host, world);
        await host.StartAsync().ConfigureAwait(false);
        string address = host.Services.GetRequiredService<Microsoft.AspNetCore.Hosting.Server.IServer>().Features.Get<IServerAddressesFeature>()!.Addresses.First();
        world.Address = new Uri(address).Authority;
        return world;
    }

    /// <summary>Open requests are dropped, as by a server that breaks down.</summary>
    public async ValueTask DisposeAsync()
    {
        using var now = new CancellationTokenSource(TimeSpan.Zero);
        await _host.StopAsync(now.Token).ConfigureAwait(false);
        await _host.DisposeAsync().ConfigureAwait(false);
    }
}
